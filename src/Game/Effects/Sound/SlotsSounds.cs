namespace Brightwin;

/// <summary>The clips of the whole game.</summary>
public class SlotsSounds : MonoSingleton<SlotsSounds>
{
    public SoundEffectsRewards rewards = new();
    public SoundEffectsReels reels = new();
    public SoundEffectsWins wins = new();
    public SoundEffectsUIControls controls = new();

    public class SoundEffectsUIControls
    {
        public Waveform? autoSpinStart, autoSpinStop;
    }

    public class SoundEffectsRewards
    {
        public Waveform? getStar, getWild, freeSpinsStartSound;
    }

    public class SoundEffectsWins
    {
        public List<Waveform> tinyWinSound = [], smallWinSound = [], midWinSound = [], bigWinSound = [];
        public Waveform? flashingWinSound;
    }

    public class SoundEffectsReels
    {
        public Waveform? nudge;
        public SoundSequence scatterStop = new(), bonusStop = new();

        /// <summary>Holds the tension while a reel spins longer.</summary>
        public void PlaySpinLongerLoop() { }

        public void StopSpinLongerLoop() { }
    }

    /// <summary>Clips that follow each other from reel to reel.</summary>
    public class SoundSequence
    {
        public void PlayNext(string cappedID, int reelNumber) { }
    }
}
