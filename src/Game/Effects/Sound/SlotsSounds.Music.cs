namespace Brightwin;

/// <summary>Songs that the game plays by name.</summary>
public sealed partial class SlotsSounds
{
    public sealed class Music
    {
        public List<SoundMusic> tracks = [];

        /// <summary>Plays a track, however its name is capitalised. False when there is none.</summary>
        public bool PlayByName(string name)
        {
            var track = tracks.Find(one => one.name.Equals(name, StringComparison.OrdinalIgnoreCase));
            if (track is null && SlotsSoundManager.debug) Log.Error($"SlotsSounds: Did not find music track '{name}'");
            track?.Play();
            return track is not null;
        }

        public void Stop() => SlotsSoundManager.StopMusic();
    }

    public sealed class SoundMusic
    {
        public string name = "";
        public Waveform music;
        public float volume = 1;

        public void Play()
        {
            if (SlotsSoundManager.debug) Log.Info("playing " + music.Name);
            SlotsSoundManager.SetVolume(volume);
            SlotsSoundManager.Play(music, true);
        }
    }
}
