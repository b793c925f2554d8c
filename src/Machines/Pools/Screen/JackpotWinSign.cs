using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Flies from a won jackpot to the foot of the reels, and tells there what that has paid.</summary>
public sealed class JackpotWinSign : Component
{
    /// <summary>A win of so many total bets is showered with coins.</summary>
    const decimal BetsForShower = 8;

    /// <summary>One that stays leaves the caption of the win field free, where the lines are named; so does one that tells of respins over the sum of the spins before.</summary>
    const float StayingScale = 0.78f, StayingY = 12;

    /// <summary>How large the reason is while it stands alone.</summary>
    const float ScaleAlone = 1.7f;

    const float HeightOverSum = 26;

    public SceneObject sign, shower, words;
    public Label title, payoutLabel;
    public Waveform? smallWinSound;
    public float stage1Duration = 0.9f, delayDuration = 2, stage2Duration = 0.3f;

    bool staysAfterRound;
    Routine? leaving;

    /// <summary>After them the win is told, and a sign that doesn't stay has gone. Who has stopped the reels is in a hurry.</summary>
    public float SecondsOnShow => (stage1Duration + delayDuration + stage2Duration) * (ReelsManager.Instance is { spinCancelled: true } ? 0.5f : 1);

    /// <param name="stays">Until the next spin, which the machine gives it time for, but not into a round; else it soon gives the symbols behind it back.</param>
    public void Show(string name, decimal credits, Vector3? from, bool stays)
    {
        var machine = SlotMachine.Current;
        staysAfterRound = stays;
        var isLarge = credits >= BetsForShower * machine.spinBetLevel * machine.betBaseMult;
        // what it has counted piece by piece itself is no secret any more
        Write(name, credits, namesSum: IsInPlace(from) || WinTelling.Instance is not { IsSumSecret: true });
        TweenIn(from);
        shower.SetActive(false);
        shower.SetActive(isLarge);
        if (isLarge) SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        else SlotsSoundManager.PlaySFX(smallWinSound);

        if (!stays || machine.HasWonSpins) leaving = StartRoutine(LeaveOnceSeen(SecondsOnShow - stage2Duration));
    }

    IEnumerator LeaveOnceSeen(float seconds)
    {
        yield return AbstractWindowsManager.PassInSight(seconds);
        TweenOut();
    }

    /// <summary>Changes what it says, for a win that is counted piece by piece.</summary>
    public void Tell(string name, decimal credits)
    {
        Write(name, credits, namesSum: true);
        if (!sign.ActiveSelf) TweenIn(null);
    }

    void Write(string name, decimal credits, bool namesSum)
    {
        title.text = name;
        payoutLabel.ShowAmount(credits);
        payoutLabel.Object.SetActive(namesSum);
        // what the spins before have won would seem to be what this pays
        if (!namesSum) WinTelling.HandSumToCelebration();
        words.LocalPosition = words.LocalPosition with { Y = namesSum ? HeightOverSum : 0 };
        words.LocalScale = new(namesSum ? 1 : ScaleAlone);
    }

    public void TweenOut()
    {
        if (sign.ActiveSelf) sign.ScaleTo(new Vector3(1, 0, 1), stage2Duration).Ease(Ease.BackIn).Then(() => sign.SetActive(false));
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSpinStarted), nameof(OnFreeSpinsEnd));

    bool IsInPlace(Vector3? from) => from is null && sign.ActiveSelf;

    void TweenIn(Vector3? from)
    {
        var isInPlace = IsInPlace(from);
        var isSmall = staysAfterRound || (SlotMachine.Current.spinType == SpinType.RESPIN && WinValueDisplay.Instance is { mainWinLabel.showingWin: true });
        leaving?.Stop();
        sign.StopTweens();
        sign.SetActive(true);
        if (!isInPlace) sign.LocalScale = Vector3.Zero;
        if (from is { } start) sign.Position = start;
        sign.MoveLocalTo(new(0, isSmall ? StayingY : 0, 0), stage1Duration).Ease(Ease.QuartOut);
        sign.ScaleTo(isSmall ? StayingScale : 1, stage1Duration).Ease(Ease.QuartOut);
    }

    // a free spin leaves one that doesn't stay the time that it was given
    void OnSpinStarted()
    {
        if (staysAfterRound || leaving is not { IsDone: false }) TweenOut();
    }

    // the results of a round cover what its last spin has won
    void OnFreeSpinsEnd()
    {
        if (!staysAfterRound) TweenOut();
    }
}
