using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the amount of a cash back stand over the reels, and fly to the balance.</summary>
public sealed class VodavodArerivoCashBack : Component
{
    const float SecondsOfFlight = 0.5f;

    public Label textLabel;
    public SceneObject flyingUI;

    /// <summary>Has the clips "idle" and "leave".</summary>
    public Animator popping;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSlotsEngine_SpinEnded);

    // it would cover what the next spin shows
    void OnSlotsEngine_SpinStarted()
    {
        if (flyingUI.ActiveSelf) FlyToBalance();
    }

    void OnSlotsEngine_SpinEnded()
    {
        var cashBack = SlotMachine.Current.minigameHitCreditValue;
        if (cashBack <= 0) return;
        textLabel.text = cashBack.InFull();
        AnimationEnd();
        flyingUI.LocalPosition = default;
        flyingUI.SetActive(true);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        Log.Warn("[VodavodArerivo] Cash Back - " + cashBack);
    }

    public void FlyToBalance()
    {
        if (popping.CurrentState == "leave") return;
        popping.Play("leave");
        if (TransformPositionManager.CoinDestination is { } balance) flyingUI.MoveTo(balance.SeenBeside(flyingUI), SecondsOfFlight).Ease(Ease.QuadIn).Then(AnimationEnd);
    }

    public void AnimationEnd()
    {
        flyingUI.StopTweens();
        flyingUI.SetActive(false);
    }
}

/// <summary>Lights a lamp for each loss of a streak, and sends the coins of a cash back to the balance when it has been seen.</summary>
public sealed class VodavodArerivoCashBackUI : Component
{
    /// <summary>By then the amount over the reels has flown to the balance; the coins follow it, and let that count.</summary>
    const float SecondsOfCashBack = 1;

    public SceneObject cashBackGroup;

    /// <summary>The light of each loss that it takes.</summary>
    public SceneObject[] lamps = [];

    /// <summary>What is missing, and what comes then.</summary>
    public Label missing, prize;

    Routine? coins;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSlotsEngine_Postspin, News.OnSpinEnded, News.OnBetSelectionChange);

    protected override void OnStart() => ShowStreak();

    void OnBetSelectionChange() => ShowStreak();

    // the last lamp is the reason for the cash back that follows
    void OnSlotsEngine_Postspin() => ShowStreak();

    void OnSpinEnded()
    {
        ShowStreak();
        if (SlotMachine.Current.minigameHitCreditValue <= 0) return;

        cashBackGroup.SetActive(false);
        cashBackGroup.SetActive(true);
        coins?.Stop();
        coins = StartRoutine(SendCoins());
    }

    IEnumerator SendCoins()
    {
        yield return AbstractWindowsManager.PassInSight(SecondsOfCashBack);
        AnimationEnd();
    }

    // the coins belong to the spin before
    void OnSlotsEngine_SpinStarted()
    {
        if (coins is not { IsDone: false }) return;
        coins.Stop();
        AnimationEnd();
    }

    void AnimationEnd()
    {
        WinCoins.FlyHome();
        cashBackGroup.SetActive(false);
    }

    void ShowStreak()
    {
        // the next machine is current a moment before this screen goes
        if (SlotMachine.Current is not VodavodArerivoSlotMachine machine) return;
        for (var lamp = 0; lamp < lamps.Length; lamp++) lamps[lamp].SetActive(lamp < machine.numMisses);

        var left = Math.Max(lamps.Length - machine.numMisses, 1);
        missing.text = Localization.Localize(left == 1 ? "cash_back_next" : "cash_back_in_x").Replace("{0}", left.ToString());
        prize.text = machine.CashBack.InFull();
    }
}
