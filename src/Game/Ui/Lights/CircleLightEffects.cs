using System.Collections;

namespace Brightwin;

/// <summary>The ways in which light runs around a ring.</summary>
public enum CircleLightEffectsMode { RoundSingle, RoundTwo, RoundThree, RoundCross, EvenSkip }

/// <summary>Plays a list of chases over a ring of lights, each a panel that is lit by its alpha.</summary>
public sealed class CircleLightEffects : Component
{
    /// <summary>As the laps of a command it ends a list; a list of that command alone plays for ever.</summary>
    public const int Endless = -1;

    public Panel[] lights = [];

    /// <summary>Shown whenever the lights are reset.</summary>
    public SceneObject[] lightParts = [];

    /// <summary>Seconds of one flash of a chase, and from one flash to the next.</summary>
    public float RoundSingleFlashDuration = 0.5f, RoundSingleFlashGap = 0.05f;

    /// <summary>Twice the seconds of a fade between even and odd lights, and the seconds that each half is held.</summary>
    public float EvenSkipFlashDuration = 0.1f, EvenSkipFlashGap = 0.1f;

    readonly List<EffectsActionCommand> actionList = [];
    Fade[] fades = [];

    /// <summary>A mode and how many laps of it are played.</summary>
    public sealed record EffectsActionCommand(CircleLightEffectsMode mode, int repeat);

    enum FadeKind { None, In, Out, Flash }

    readonly record struct Fade(FadeKind Kind, float Began, float Seconds);

    public bool IsRepeat { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Plays these commands in place of whatever runs.</summary>
    public void AddActions(bool repeat, params EffectsActionCommand[]? actions)
    {
        Stop();
        actionList.Clear();
        foreach (var action in actions ?? [])
        {
            actionList.Add(action);
            if (action.repeat == Endless) break;
        }
        if (actionList is [{ repeat: Endless } only])
        {
            actionList[0] = only with { repeat = 1 };
            repeat = true;
        }
        Play(repeat);
    }

    /// <summary>Puts one more command behind those that are playing.</summary>
    public void AddActionToExistingPlaying(EffectsActionCommand action)
    {
        if (IsPlaying) actionList.Add(action);
    }

    /// <summary>Starts the present list.</summary>
    public void Play(bool repeat)
    {
        IsRepeat = repeat;
        if (actionList.Count > 0 && Object.Active) StartRoutine(PlayList());
    }

    /// <summary>Plays one mode until it is stopped.</summary>
    public void Chase(CircleLightEffectsMode mode) => AddActions(repeat: true, new EffectsActionCommand(mode, 1));

    public void Stop()
    {
        StopAllRoutines();
        IsPlaying = false;
        ResetEffects();
    }

    public void ResetEffects()
    {
        fades = new Fade[lights.Length];
        foreach (var light in lights) light.alpha = 0;
        foreach (var part in lightParts) part.SetActive(true);
    }

    protected override void OnEnable()
    {
        IsRepeat = false;
        Stop();
    }

    protected override void OnDisable() => Stop();

    protected override void OnUpdate()
    {
        for (var i = 0; i < fades.Length; i++)
        {
            var fade = fades[i];
            if (fade.Kind == FadeKind.None) continue;

            var part = fade.Seconds > 0 ? Math.Min((Time.Now - fade.Began) / fade.Seconds, 1) : 1;
            lights[i].alpha = Brightness(fade.Kind, part);
            if (part >= 1) fades[i] = default;
        }
    }

    static float Brightness(FadeKind kind, float part) => kind switch
    {
        FadeKind.In => Ease.QuadOut.At(part),
        FadeKind.Out => 1 - Ease.QuadOut.At(part),
        _ => part < 0.5f ? Brightness(FadeKind.In, part * 2) : Brightness(FadeKind.Out, part * 2 - 1),
    };

    IEnumerator PlayList()
    {
        IsPlaying = true;
        do
        {
            var began = Time.Frame;
            for (var i = 0; i < actionList.Count; i++)
            {
                var (mode, repeat) = actionList[i];
                var laps = mode == CircleLightEffectsMode.RoundCross ? 1 : repeat;
                for (var lap = 0; lap < laps; lap++) yield return mode == CircleLightEffectsMode.EvenSkip ? SkipLap() : ChaseLap(mode);
            }
            // a list that takes no time must not repeat within one frame
            if (IsRepeat && Time.Frame == began) yield return null;
        }
        while (IsRepeat);
        IsPlaying = false;
    }

    IEnumerator ChaseLap(CircleLightEffectsMode mode)
    {
        var gap = Wait.Seconds(RoundSingleFlashGap);
        var count = lights.Length;
        for (var i = 0; i < count; i++)
        {
            Flash(i);
            if (mode == CircleLightEffectsMode.RoundTwo) Flash(i + count / 2);
            if (mode == CircleLightEffectsMode.RoundCross) Flash(count + count / 2 - i);
            if (mode == CircleLightEffectsMode.RoundThree)
            {
                Flash(i + count / 3);
                Flash(i + count / 3 * 2);
            }
            yield return gap;
        }
    }

    void Flash(int light) => fades[light % fades.Length] = new(FadeKind.Flash, Time.Now, RoundSingleFlashDuration);

    IEnumerator SkipLap()
    {
        for (var lit = 0; lit < 2; lit++)
        {
            for (var i = 0; i < fades.Length; i++) fades[i] = new(i % 2 == lit ? FadeKind.In : FadeKind.Out, Time.Now, EvenSkipFlashDuration / 2);
            yield return Wait.Seconds(EvenSkipFlashGap);
        }
    }
}
