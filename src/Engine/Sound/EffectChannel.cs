using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Plays any number of short sounds at once, but of each cap only so many.</summary>
public sealed class EffectChannel
{
    /// <summary>As a volume or pitch: that of the channel.</summary>
    public const float OfChannel = float.MaxValue;

    const float SecondsTogether = 0.3f;

    readonly List<Effect> playing = [];

    /// <summary>Whether effects are played at all.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>How many effects of one cap sound at once, where their group says nothing else.</summary>
    public int CapAmount { get; set; } = 3;

    /// <summary>The frame in which it has begun its latest sound.</summary>
    public long LatestFrame { get; private set; }

    /// <summary>What is known of single effects and of groups.</summary>
    public EffectStore Stored { get; set; } = new();

    public float Pitch { get; set; } = 1;

    public float Volume
    {
        get;
        set
        {
            field = value;
            foreach (var effect in playing)
                if (effect.FollowsVolume) effect.Voice.Volume = value * effect.Loudness;
        }
    } = 1;

    internal ChannelLevel Level { get; } = new();

    /// <summary>Plays a sound; null when there is none or effects are off.</summary>
    /// <param name="position">Where in the world it comes from; zero = from the middle.</param>
    /// <param name="ended">Called when the sound has ended, whatever the reason.</param>
    public Voice? Play(
        Waveform? clip, bool loop = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel, Vector3 position = default,
        Action? ended = null, Ducking ducking = default)
    {
        // it would be heard with all others as soon as the speaker goes on
        if (World.Current.Speaker.Paused && !loop && ended is null) return null;
        if (Start(clip, volume, pitch, PanOf(position), loop, delay, ducking) is not { } effect) return null;
        effect.Ended = ended;
        return effect.Voice;
    }

    /// <summary>Plays a sound, unless as many of that cap play as may.</summary>
    /// <param name="pan">From -1, left, to 1, right; counts where no position is given.</param>
    public Voice? PlayCapped(Waveform? clip, string cap, float volume = OfChannel, float pitch = OfChannel, Vector3 position = default, float pan = 0)
    {
        if (clip is null || cap == "" || World.Current.Speaker.Paused) return null;
        if (CountOf(cap) >= (Stored.CapOf(clip) ?? CapAmount))
        {
            World.Current.Speaker.Recording?.Tell($"drops {clip.Name} for {cap}");
            return null;
        }
        if (Start(clip, volume, pitch, position == default ? pan : PanOf(position)) is not { } effect) return null;
        effect.Cap = cap;
        return effect.Voice;
    }

    /// <summary>Repeats a sound until it is stopped, its object is destroyed, or so many seconds have passed; 0 = no end.</summary>
    public Voice? PlayLoop(
        Waveform? clip, SceneObject? on, float volume = OfChannel, float pitch = OfChannel, float longest = 0, Action? ended = null, Ducking ducking = default)
    {
        if (Start(clip, volume, pitch, loop: true, ducking: ducking) is not { } effect) return null;
        effect.On = on;
        effect.Ended = ended;
        if (longest > 0) effect.Left = longest;
        return effect.Voice;
    }

    /// <summary>The voice of that clip, if it has begun in the present frame.</summary>
    public Voice? BegunNow(Waveform clip)
    {
        if (LatestFrame != World.Current.Frame) return null;
        foreach (var effect in playing)
            if (effect.Frame == LatestFrame && effect.Voice.Sound == clip && effect.Voice.IsPlaying) return effect.Voice;
        return null;
    }

    /// <summary>Whether that clip has begun less than so many seconds ago, and still plays.</summary>
    public bool HasJustBegun(Waveform clip, float seconds) => CountBegun(clip, seconds) > 0;

    public void StopAll()
    {
        foreach (var effect in playing) effect.Voice.Stop();
    }

    /// <summary>Lets whatever had begun before that frame die away, but for loops.</summary>
    public void FadeOlder(long frame, float seconds)
    {
        foreach (var effect in playing)
            if (effect.Frame < frame && !effect.Voice.Loop) effect.Voice.FadeOut(seconds);
    }

    /// <summary>Ends the loops whose time has come, forgets what has ended, and lets the others step back behind what ducks them.</summary>
    public void Update(float seconds)
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var effect = playing[i];
            if (effect.Voice.IsPlaying && !effect.IsOver(seconds)) continue;
            effect.Voice.Stop();
            playing.RemoveAt(i);
            effect.Ended?.Invoke();
        }

        Level.Move(StrongestDucking(DuckingSetting.DuckEffects), seconds);
        foreach (var effect in playing) Level.ApplyTo(effect.Voice, effect.IsDucked);
    }

    /// <summary>What pushes effects or music back the furthest just now.</summary>
    internal Ducking? StrongestDucking(DuckingSetting of)
    {
        Ducking? strongest = null;
        foreach (var effect in playing)
            if ((effect.Ducking.Setting & of) != 0 && effect.Voice.IsHeard && !(strongest?.Volume <= effect.Ducking.Volume)) strongest = effect.Ducking;
        return strongest;
    }

    int CountOf(string cap)
    {
        var count = 0;
        foreach (var effect in playing)
            if (effect.Cap == cap && effect.Voice.IsPlaying) count++;
        return count;
    }

    /// <summary>How many of them have begun a moment ago.</summary>
    int CountBegun(Waveform clip, float seconds)
    {
        var count = 0;
        foreach (var effect in playing)
            if (effect.Voice.Sound == clip && effect.Voice.IsPlaying && effect.Voice.Position < seconds) count++;
        return count;
    }

    static float PanOf(Vector3 position) =>
        position == default || Camera.Main is not { } camera ? 0 : Math.Clamp(camera.WorldToViewport(position).X * 2 - 1, -1, 1);

    Effect? Start(Waveform? clip, float volume, float pitch, float pan = 0, bool loop = false, float delay = 0, Ducking ducking = default)
    {
        if (clip is null || !IsOn) return null;

        var (loudness, height) = (1f, pitch == OfChannel ? Pitch : pitch);
        if (Stored.EffectOf(clip) is { } stored)
        {
            loudness = stored.baseVolume + Vary(stored.volumeVariation);
            height += Vary(stored.pitchVariation);
        }
        // together they would be as loud as a win
        if (Stored.CapOf(clip) == EffectStore.AnyNumber) loudness /= 1 + CountBegun(clip, SecondsTogether);
        var follows = volume == OfChannel;
        var effect = new Effect
        {
            Frame = World.Current.Frame,
            Voice = new(clip) { Volume = (follows ? Volume : volume) * loudness, Pitch = height, Pan = pan, Loop = loop, Delay = delay },
            FollowsVolume = follows,
            Loudness = loudness,
            Ducking = ducking.Setting == DuckingSetting.DoNotDuck ? Stored.DuckingOf(clip) : ducking,
        };
        Level.ApplyTo(effect.Voice, effect.IsDucked);
        World.Current.Speaker.Play(effect.Voice);
        playing.Add(effect);
        LatestFrame = effect.Frame;
        return effect;
    }

    static float Vary(float most) => most == 0 ? 0 : Chance.Range(-most, most);

    sealed class Effect
    {
        public required Voice Voice { get; init; }

        public required long Frame { get; init; }

        public required bool FollowsVolume { get; init; }

        /// <summary>How loud the clip is beside others.</summary>
        public required float Loudness { get; init; }

        public required Ducking Ducking { get; init; }

        /// <summary>What a loop hangs on, the seconds it has left, and whom it tells of its end.</summary>
        public SceneObject? On;
        public float Left = float.PositiveInfinity;
        public Action? Ended;

        public string Cap = "";

        public bool IsDucked => (Ducking.Setting & DuckingSetting.DuckEffects) == 0;

        public bool IsOver(float seconds) => On is { Destroyed: true } || (Left -= seconds) <= 0;
    }
}
