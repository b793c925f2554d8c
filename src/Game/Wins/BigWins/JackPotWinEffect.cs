using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Counts up the jackpot that was just claimed, between running lights.</summary>
public class JackPotWinEffect : WinShow, HasSample
{
    const float PunchSeconds = 0.5f;
    const decimal SampleJackpot = 2_418_305_700;

    static readonly Vector3 amountJump = new(0, 10, 0);

    public LightEffects[] lightEffects = [];
    public Label coinLabel;
    public float countDuration = 5, finalResultsDuration = 1.5f;

    WinCounter counter;

    public bool SampleNeedsMachine => true;

    public void FillWithSample() => ProgressiveJackpot.ClaimedTotalValue = SampleJackpot;

    protected override void OnCreate() => counter = new(coinLabel);

    protected override void OnEnable() => Play(ProgressiveJackpot.ClaimedTotalValue);

    /// <summary>Begins anew with that jackpot.</summary>
    public void Play(decimal jackpot)
    {
        StopAllRoutines();
        StartRoutine(CountUp(jackpot));
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        counter.Silence();
        foreach (var row in lightEffects) row.ForceStopAllAnimations();
        base.OnDisable();
    }

    IEnumerator CountUp(decimal jackpot)
    {
        coinLabel.text = "";
        // the window's own music plays, and the lights wake after the window
        yield return null;
        foreach (var row in lightEffects) row.Idle1();
        yield return StartRoutine(counter.CountUp(jackpot, countDuration, sound: null));
        counter.Show(jackpot);
        coinLabel.Object.PunchPosition(amountJump, PunchSeconds);

        yield return Wait.Seconds(finalResultsDuration);
        // after a spin the balance still keeps the win secret: its coins will tell
        NotificationCenter.Post(News.UpdatePlayerStats, this);
        Object.SetActive(false);
    }
}

/// <summary>The celebration of the second jackpot, in its own look.</summary>
public sealed class JackPotWinEffectMega : JackPotWinEffect;

/// <summary>The celebration of the greatest jackpot.</summary>
public sealed class JackPotWinEffectEpic : JackPotWinEffect;
