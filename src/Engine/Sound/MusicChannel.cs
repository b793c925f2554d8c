namespace Brightwin.Engine;

/// <summary>Plays one song at a time; each fades into the next.</summary>
public sealed class MusicChannel
{
    readonly List<Song> songs = [];
    Song? current;

    /// <summary>Seconds in which one song gives way to the next; 0 = a cut.</summary>
    public float CrossDuration { get; set; }

    public float Volume
    {
        get;
        set
        {
            field = value;
            foreach (var song in songs) song.Voice.Volume = song.Level * value;
        }
    } = 1;

    internal ChannelLevel Level { get; } = new();

    /// <summary>The song that plays now, or null.</summary>
    public Waveform? CurrentSong => current is { Voice.IsPlaying: true } ? current.Voice.Sound : null;

    /// <summary>Seconds that the present song has played.</summary>
    public float Position => CurrentSong is null ? 0 : current!.Voice.Position;

    /// <summary>Begins a song; the one before it fades out meanwhile.</summary>
    /// <param name="ended">Called when the song has run out, not when another one takes its place.</param>
    /// <param name="cut">Changes at once, whatever <see cref="CrossDuration"/> says.</param>
    public Voice Play(Waveform clip, bool loop, Action? ended = null, bool cut = false)
    {
        var seconds = cut ? 0 : CrossDuration;
        // out of silence a song begins at its full level
        var fadesIn = seconds > 0 && CurrentSong is not null;
        Leave(seconds);
        var level = fadesIn ? 0f : 1;
        var voice = new Voice(clip) { Volume = level * Volume, Loop = loop, IsMusic = true };
        Level.ApplyTo(voice);
        World.Current.Speaker.Play(voice);
        if (ended is not null) voice.Ended = _ => ended();
        current = new(voice) { Level = level, Change = fadesIn ? 1 / seconds : 0 };
        songs.Add(current);
        return voice;
    }

    public void Stop() => Leave(CrossDuration);

    /// <summary>Moves the fades on.</summary>
    /// <param name="behind">What pushes the music back just now.</param>
    public void Update(float seconds, Ducking? behind = null)
    {
        Level.Move(behind, seconds);
        for (var i = songs.Count - 1; i >= 0; i--)
        {
            var song = songs[i];
            if (song.Change != 0)
            {
                song.Level = Math.Clamp(song.Level + song.Change * seconds, 0, 1);
                song.Voice.Volume = song.Level * Volume;
                if (song is { Change: < 0, Level: 0 }) song.Voice.Stop();
            }
            Level.ApplyTo(song.Voice);
            if (!song.Voice.IsPlaying) songs.RemoveAt(i);
        }
    }

    void Leave(float seconds)
    {
        if (current is null) return;
        current.Voice.Ended = null;
        if (seconds > 0) current.Change = -1 / seconds;
        else current.Voice.Stop();
        current = null;
    }

    sealed class Song(Voice voice)
    {
        public readonly Voice Voice = voice;

        /// <summary>How far it has faded in, and by how much that changes each second.</summary>
        public float Level, Change;
    }
}
