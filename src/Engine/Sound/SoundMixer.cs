namespace Brightwin.Engine;

/// <summary>The sounds of a game in two channels, music and effects, with the songs of each scene.</summary>
[FromContent(nameof(capAmount), nameof(stored), nameof(Volume))]
public sealed class SoundMixer : Component
{
    static readonly PerGame<SoundMixer?> latest = new((SoundMixer?)null);

    SoundConnection? connection;

    /// <summary>How many effects of one cap sound at once, where their group says nothing else.</summary>
    public int capAmount
    {
        get => Effects.CapAmount;
        set => Effects.CapAmount = value;
    }

    /// <summary>What is special about single effects and groups of them.</summary>
    public EffectStore stored
    {
        get => Effects.Stored;
        set => Effects.Stored = value;
    }

    /// <summary>Seconds in which one song gives way to the next.</summary>
    public float crossDuration;

    /// <summary>The songs of scenes and other places.</summary>
    public List<SoundConnection> connections = [];

    /// <summary>The mixer of this game, or null while it has none.</summary>
    public static SoundMixer? Current => latest.Value == null ? null : latest.Value;

    public MusicChannel Music { get; } = new();

    public EffectChannel Effects { get; } = new();

    /// <summary>Loudness of music and effects together.</summary>
    public float Volume
    {
        get => Music.Level.Overall;
        set => Music.Level.Overall = Effects.Level.Overall = value;
    }

    /// <summary>The place whose songs play now, or null.</summary>
    public SoundConnection? CurrentConnection => Music.CurrentSong is { } song && connection?.songs.Contains(song) == true ? connection : null;

    /// <summary>Lets a new scene leave the music alone, even if it has songs of its own.</summary>
    public bool IgnoreLevelLoad { get; set; }

    protected override void OnCreate()
    {
        latest.Value = this;
        Music.CrossDuration = crossDuration;
        Object.Keep();
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnUpdate()
    {
        Effects.Update(Time.RealDelta);
        Music.Update(Time.RealDelta, Effects.StrongestDucking(DuckingSetting.DuckMusic));
    }

    protected override void OnDestroy()
    {
        World.Current.Scenes.Loaded -= OnSceneLoaded;
        Music.CrossDuration = 0;
        Music.Stop();
        Effects.StopAll();
    }

    void OnSceneLoaded(LoadedScene scene)
    {
        if (!IgnoreLevelLoad) PlayConnection(scene.Name);
    }

    /// <summary>Place of a scene's songs in the list, or -1.</summary>
    public int IndexOfConnection(string levelName) => connections.FindIndex(one => one.levelName == levelName);

    /// <summary>Plays the songs of a place in turn, for ever. Without any, all stays as it is.</summary>
    /// <param name="sync">Goes on in the first song where the present one is.</param>
    public void PlayConnection(string levelName, bool sync = false, int track = 0)
    {
        if (IndexOfConnection(levelName) is not (>= 0 and var index) || connections[index].songs.Count == 0) return;

        var position = sync ? Music.Position : 0;
        connection = connections[index];
        PlayTrack(connection.songs, track).Position = position;
    }

    /// <summary>Takes the place of the songs that the same scene has had.</summary>
    public void ReplaceConnection(SoundConnection replacement)
    {
        var index = IndexOfConnection(replacement.levelName);
        if (index < 0) connections.Add(replacement);
        else connections[index] = replacement;
    }

    Voice PlayTrack(List<Waveform> songs, int track)
    {
        var alone = songs.Count == 1;
        return Music.Play(songs[track % songs.Count], loop: alone, ended: alone ? null : () => PlayTrack(songs, track + 1));
    }
}

/// <summary>The songs that belong to a scene or another place.</summary>
public sealed class SoundConnection
{
    public string levelName = "";

    public List<Waveform> songs = [];
}
