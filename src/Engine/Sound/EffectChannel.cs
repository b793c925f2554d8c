namespace Brightwin.Engine;

/// <summary>Plays any number of short sounds at once, but of each cap only so many.</summary>
public sealed class EffectChannel
{
    /// <summary>As a volume or pitch: that of the channel.</summary>
    public const float OfChannel = float.MaxValue;

    readonly List<Effect> playing = [];

    /// <summary>Whether effects are played at all.</summary>
    public bool IsOn { get; set; } = true;

    public float Pitch { get; set; } = 1;

    public float Volume
    {
        get;
        set
        {
            field = value;
            foreach (var effect in playing)
                if (effect.FollowsVolume) effect.Voice.Volume = value;
        }
    } = 1;

    /// <summary>Plays a sound; null when there is none or effects are off.</summary>
    /// <param name="ended">Called when the sound has ended, whatever the reason.</param>
    public Voice? Play(Waveform? clip, bool loop = false, float delay = 0, float volume = OfChannel, float pitch = OfChannel, Action? ended = null)
    {
        if (Start(clip, "", volume, pitch, 0, loop, delay) is not { } effect) return null;
        effect.Ended = ended;
        return effect.Voice;
    }

    /// <summary>The same, unless as many sounds of that cap play as may.</summary>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public Voice? PlayCapped(Waveform? clip, string cap, int most, float volume = OfChannel, float pitch = OfChannel, float pan = 0) =>
        cap == "" || World.Current.Speaker.Paused || CountOf(cap) >= most ? null : Start(clip, cap, volume, pitch, pan)?.Voice;

    /// <summary>Repeats a sound until it is stopped, its object is destroyed, or so many seconds have passed; 0 = no end.</summary>
    public Voice? PlayLoop(Waveform? clip, SceneObject? on, float volume = OfChannel, float pitch = OfChannel, float longest = 0, Action? ended = null)
    {
        if (Start(clip, "", volume, pitch, loop: true) is not { } effect) return null;
        effect.On = on;
        effect.Ended = ended;
        if (longest > 0) effect.Left = longest;
        return effect.Voice;
    }

    public void StopAll()
    {
        foreach (var effect in playing) effect.Voice.Stop();
        playing.Clear();
    }

    /// <summary>Ends the loops whose time has come and forgets what has ended.</summary>
    public void Update(float seconds)
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var effect = playing[i];
            if (effect.Voice.IsPlaying && !effect.IsOver(seconds)) continue;
            effect.Voice.Stop();
            playing.RemoveAt(i);
            effect.Ended?.Invoke();
            // the listener may have stopped all others
            i = Math.Min(i, playing.Count);
        }
    }

    int CountOf(string cap)
    {
        var count = 0;
        foreach (var effect in playing)
            if (effect.Cap == cap && effect.Voice.IsPlaying) count++;
        return count;
    }

    Effect? Start(Waveform? clip, string cap, float volume, float pitch, float pan = 0, bool loop = false, float delay = 0)
    {
        if (clip is null || !IsOn) return null;

        var follows = volume == OfChannel;
        var voice = World.Current.Speaker.Play(clip, follows ? Volume : volume, pitch == OfChannel ? Pitch : pitch, pan, loop, delay);
        var effect = new Effect(voice, cap, follows);
        playing.Add(effect);
        return effect;
    }

    sealed class Effect(Voice voice, string cap, bool followsVolume)
    {
        public readonly Voice Voice = voice;
        public readonly string Cap = cap;
        public readonly bool FollowsVolume = followsVolume;

        /// <summary>What a loop hangs on, the seconds it has left, and whom it tells of its end.</summary>
        public SceneObject? On;
        public float Left = float.PositiveInfinity;
        public Action? Ended;

        public bool IsOver(float seconds) => On is { Destroyed: true } || (Left -= seconds) <= 0;
    }
}
