namespace Brightwin;

public sealed partial class SlotsSounds
{
    /// <summary>Sounds that follow each other, each from the side of its reel.</summary>
    public sealed class SoundSequence
    {
        public List<Waveform> sounds = [];

        /// <summary>Draws one each time instead of going on.</summary>
        public bool random;

        int currentIndex = BeforeFirst;

        /// <summary>Plays the next sound; the last one comes again and again.</summary>
        /// <param name="reelNumber">From 0; below it the sound comes from the middle.</param>
        public Voice? PlayNext(string cappedID, int reelNumber, float volume = EffectChannel.OfChannel)
        {
            if (sounds.Count == 0) return null;
            currentIndex = random ? Chance.Range(0, sounds.Count) : Math.Min(currentIndex + 1, sounds.Count - 1);
            return SlotsSoundManager.PlayCappedSFX(sounds[currentIndex], cappedID, volume, pan: reelNumber < 0 ? 0 : GetStereoPanFromReelNumber(reelNumber));
        }

        public void Reset() => currentIndex = BeforeFirst;

        /// <summary>Takes other sounds, from their first one on.</summary>
        public void Replace(List<Waveform> others)
        {
            Reset();
            sounds = others;
        }

        /// <summary>From -1 for the first reel to 1 for the last; a single reel stands in the middle.</summary>
        public static float GetStereoPanFromReelNumber(int reelNumber)
        {
            var last = SlotMachine.Current.numberOfReels - 1;
            return last <= 0 ? 0 : Math.Min(reelNumber, last) / (float)last * 2 - 1;
        }
    }
}
