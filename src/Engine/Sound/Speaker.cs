using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brightwin.Engine;

/// <summary>
/// Mixes all sounds of a game. With a sound card it plays them in real time; a silent one only counts their time,
/// which is the game's, so that a run without a screen is the same every time.
/// </summary>
public sealed unsafe class Speaker : IDisposable
{
    internal const int Rate = 44100;

    readonly Lock mixing = new();
    readonly List<Voice> voices = [];
    readonly List<Voice> ended = [], fading = [];
    readonly Limiter limiter = new();
    float[] mixed = [];
    Fade pausing = new();
    SDL_AudioStream* stream;
    GCHandle self;
    bool wantsCard, hasSystem;

    Speaker() { }

    /// <summary>Whether time is counted by <see cref="Update"/> instead of a sound card.</summary>
    public bool IsSilent => stream == null;

    /// <summary>Loudness of everything, 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Stops all sounds where they are, as while the game is minimised.</summary>
    public bool Paused { get; set; }

    /// <summary>Null where nobody wants to hear later what is silent now.</summary>
    internal SoundRecording? Recording { get; private init; }

    public int Playing
    {
        get
        {
            lock (mixing) return voices.Count;
        }
    }

    /// <summary>The names of those effects that go on until somebody stops them.</summary>
    public IReadOnlyList<string> Loops
    {
        get
        {
            lock (mixing) return [.. voices.Where(static voice => voice is { Loop: true, IsMusic: false, IsPlaying: true, IsLeaving: false }).Select(static voice => voice.Sound.Name)];
        }
    }

    /// <summary>A speaker that makes no sound and moves with the game's time.</summary>
    /// <param name="recording">Gets all that is silent here.</param>
    public static Speaker Silent(SoundRecording? recording = null) => new() { Recording = recording };

    /// <summary>Opens the sound card; without one, the game goes on silently.</summary>
    public static Speaker Open()
    {
        var speaker = new Speaker { wantsCard = true };
        speaker.Connect();
        return speaker;
    }

    /// <summary>Opens the sound card if there was none until now, as when headphones are plugged in.</summary>
    internal void Connect()
    {
        if (wantsCard && IsSilent && !Start()) Log.Info($"No sound: {SDL_GetError()}");
    }

    public Voice Play(Waveform sound, float volume = 1, float pitch = 1, float pan = 0, bool loop = false, float delay = 0) =>
        Play(new(sound) { Volume = volume, Pitch = pitch, Pan = pan, Loop = loop, Delay = delay });

    internal Voice Play(Voice voice)
    {
        voice.Sound.Begin();
        Recording?.Tell($"plays {voice.Sound.Name}");
        lock (mixing) voices.Add(voice);
        return voice;
    }

    public void StopAll()
    {
        lock (mixing)
        {
            foreach (var voice in voices) voice.Stop();
        }
    }

    /// <summary>Once a frame: counts time when silent, and reports the sounds that have run out.</summary>
    public void Update(float seconds)
    {
        lock (mixing)
        {
            if (IsSilent && !Paused) Skip(seconds);
            foreach (var voice in voices) voice.Leave(seconds);

            for (var i = 0; i < voices.Count; i++)
                if (!voices[i].IsPlaying) ended.Add(voices[i]);
            if (ended.Count > 0) voices.RemoveAll(static voice => !voice.IsPlaying);
            fading.AddRange(ended);
            fading.RemoveAll(static voice => !voice.IsFading);
        }

        // outside the lock: what they call may play the next sound
        for (var i = 0; i < ended.Count; i++)
        {
            var voice = ended[i];
            Recording?.Tell($"{(voice.RanOut ? "ended" : "stopped")} {voice.Sound.Name}");
            if (!voice.RanOut) continue;
            try
            {
                voice.Ended?.Invoke(voice);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"After the sound '{voice.Sound.Name}'");
            }
        }
        ended.Clear();
    }

    void Skip(float seconds)
    {
        if (Recording is not null) Recording.Mix(voices.Concat(fading), seconds, Volume);
        else foreach (var voice in voices) voice.Skip(seconds);
    }

    /// <summary>The next pairs of left and right samples, from -1 to 1.</summary>
    public void Mix(Span<float> pairs)
    {
        pairs.Clear();
        var level = Paused ? 0 : 1;
        pausing.To(level, level);
        if (pausing.IsOver) return;

        lock (mixing)
        {
            foreach (var voice in voices) voice.Mix(pairs, Rate, Volume);
            foreach (var voice in fading) voice.Mix(pairs, Rate, Volume);
        }
        limiter.Apply(pairs);
        for (var i = 0; i < pairs.Length; i += 2)
        {
            var (left, right) = pausing.Next();
            (pairs[i], pairs[i + 1]) = (pairs[i] * left, pairs[i + 1] * right);
        }
    }

    public void Dispose()
    {
        Close();
        wantsCard = false;
        // until then it tells of new cards
        if (hasSystem) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        hasSystem = false;
    }

    void Close()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated) self.Free();
    }

    bool Start()
    {
        // without a card, asking the lowest layer for one only fills the terminal with complaints
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd")) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"u8);
        if (!hasSystem && !(hasSystem = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))) return false;

        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(self));
        if (stream != null && SDL_ResumeAudioStreamDevice(stream)) return true;

        // a stream that stands still would move no sound, and none would ever end
        Close();
        return false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint data, SDL_AudioStream* stream, int wanted, int total)
    {
        if (wanted <= 0 || GCHandle.FromIntPtr(data).Target is not Speaker speaker) return;

        var count = (wanted / sizeof(float) + 1) & ~1;
        if (speaker.mixed.Length < count) speaker.mixed = new float[count * 2];
        speaker.Mix(speaker.mixed.AsSpan(0, count));
        fixed (float* first = speaker.mixed) SDL_PutAudioStreamData(stream, (nint)first, count * sizeof(float));
    }
}
