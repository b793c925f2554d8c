namespace Brightwin;

public sealed partial class SlotsSounds
{
    /// <summary>Songs that belong to no place and are asked for by name.</summary>
    public sealed class Music
    {
        public List<SoundMusic> tracks = [];

        /// <summary>Plays the song of that name, whatever its case; false when there is none.</summary>
        public bool PlayByName(string name)
        {
            if (tracks.Find(track => track.name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } found)
            {
                found.Play();
                return true;
            }
            if (SlotsSoundManager.debug) Log.Error($"SlotsSounds: Did not find music track '{name}'");
            return false;
        }

        public void Stop() => SlotsSoundManager.StopMusic();
    }

    public sealed class SoundMusic
    {
        public string name = "";
        public Waveform music;

        /// <summary>Loudness of all sound from this song on.</summary>
        public float volume = 1;

        public void Play()
        {
            if (SlotsSoundManager.debug) Log.Info("playing " + music.Name);
            SlotsSoundManager.SetVolume(volume);
            SlotsSoundManager.Play(music, loop: true);
        }
    }
}
