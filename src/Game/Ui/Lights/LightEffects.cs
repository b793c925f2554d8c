using System.Collections;

namespace Brightwin;

/// <summary>Switches a row of lights on and off in patterns: blinking and running while idle, filling up during a spin.</summary>
public sealed class LightEffects : BaseLightEffects
{
    const int StepsBetweenRunningLights = 7, StepsAllLit = 6;

    /// <summary>Each is lit while it is active; empty = the object's children.</summary>
    public SceneObject[] lights = [];

    /// <summary>Begins with the idle lights by itself.</summary>
    public bool idles;

    /// <summary>Seconds of a step of the running light.</summary>
    public float flickerSequenceDelay = 0.1f;

    public float evenLightDuration = 0.2f, oddLightDuration = 0.2f;

    /// <summary>Seconds of a step of the filling.</summary>
    public float fillDelay = 0.2f;

    /// <summary>Seconds for which the idle lights run, and then blink.</summary>
    public float idleStateDuration1 = 3, idleStateDuration2 = 3;

    public float spinStateDuration = 3;

    public LightEffectAnimType whatAnimType;

    /// <summary>True while the idle lights run; the next idle time begins with the other pattern.</summary>
    bool idleAnimChange;

    public enum LightEffectAnimType { Idle1, Idle2, Spin }

    SceneObject[] Lights => lights.Length > 0 ? lights : lights = [.. Object.Children];

    public override void ChangeState(STATE state)
    {
        ForceStopAllAnimations();
        if (state == STATE.IDLE) PlayIdleAnimations();
        if (state == STATE.ACTION) PlaySpinAnimation();
    }

    public override void PlayIdleAnimations() => Begin(IdleCycle());

    public override void PlaySpinAnimation() => Begin(SpinCountDown());

    public override void ForceStopAllAnimations()
    {
        CancelCalls();
        StopAllRoutines();
        SetAllLights(false);
    }

    /// <summary>Even and odd lights blink in turn.</summary>
    public override void Idle1()
    {
        Repeat(nameof(PlayEvenLights), 2 * evenLightDuration, 2 * evenLightDuration);
        Repeat(nameof(PlayOddLights), 2 * oddLightDuration + evenLightDuration, 2 * oddLightDuration);
    }

    /// <summary>Single lights run along.</summary>
    public void Idle2()
    {
        var interval = StepsBetweenRunningLights * flickerSequenceDelay;
        Repeat(nameof(PlayLightFlickerSequenceCW), interval, interval);
    }

    /// <summary>The lights fill up and empty again.</summary>
    public void SpinAnimation() => Repeat(nameof(PlayFillInOutCCW), 0, fillDelay * Lights.Length * 2);

    /// <summary>Starts the pattern that the file has chosen.</summary>
    public void SetLightAnimation()
    {
        if (whatAnimType == LightEffectAnimType.Idle1) Idle1();
        else if (whatAnimType == LightEffectAnimType.Idle2) Idle2();
        else SpinAnimation();
    }

    public void SetAllLights(bool on)
    {
        foreach (var light in Lights) light.SetActive(on);
    }

    public void AffectLight(int index, bool on) => Lights[index].SetActive(on);

    public void PlayEvenLights() => Begin(Blink(0, evenLightDuration));

    public void PlayOddLights() => Begin(Blink(1, oddLightDuration));

    public void PlayLightFlickerSequenceCW() => Begin(Run(clockWise: true));

    public void PlayLightFlickerSequenceCWW() => Begin(Run(clockWise: false));

    public void PlayFillInOutCW() => PlayFillInOut(clockWise: true);

    public void PlayFillInOutCCW() => PlayFillInOut(clockWise: false);

    public void PlayFillInOut(bool clockWise)
    {
        Begin(Sweep(clockWise, on: true, delay: 0));
        Begin(Sweep(clockWise, on: false, (Lights.Length + StepsAllLit) * fillDelay));
    }

    protected override void OnEnable()
    {
        SetAllLights(false);
        if (idles) PlayIdleAnimations();
    }

    protected override void OnDisable()
    {
        CancelCalls();
        StopAllRoutines();
    }

    void Begin(IEnumerator pattern)
    {
        if (Running) StartRoutine(pattern);
    }

    // one that runs already goes on: twice at once it would put out its own lights
    void Repeat(string pattern, float delay, float interval)
    {
        if (Running && !IsCallWaiting(pattern)) CallLater(pattern, delay, interval);
    }

    int IndexAt(int step, bool clockWise) => clockWise ? Lights.Length - 1 - step : step;

    IEnumerator IdleCycle()
    {
        yield return null;
        while (true)
        {
            CancelCalls();
            if (idleAnimChange)
            {
                // the last light comes to the end of its way
                yield return Wait.Seconds(flickerSequenceDelay * Lights.Length);
                Idle1();
            }
            else Idle2();
            idleAnimChange = !idleAnimChange;
            yield return Wait.Seconds(idleAnimChange ? idleStateDuration1 : idleStateDuration2);
        }
    }

    IEnumerator SpinCountDown()
    {
        SpinAnimation();
        yield return Wait.Seconds(spinStateDuration);
        CancelCalls();
    }

    IEnumerator Blink(int first, float seconds)
    {
        for (var i = first; i < Lights.Length; i += 2) AffectLight(i, true);
        yield return Wait.Seconds(seconds);
        for (var i = first; i < Lights.Length; i += 2) AffectLight(i, false);
    }

    IEnumerator Run(bool clockWise)
    {
        var hold = Wait.Seconds(flickerSequenceDelay);
        for (var step = 0; step < Lights.Length; step++)
        {
            AffectLight(IndexAt(step, clockWise), true);
            yield return hold;
            AffectLight(IndexAt(step, clockWise), false);
        }
    }

    IEnumerator Sweep(bool clockWise, bool on, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var hold = Wait.Seconds(fillDelay);
        for (var step = 0; step < Lights.Length; step++)
        {
            AffectLight(IndexAt(step, clockWise), on);
            yield return hold;
        }
    }
}
