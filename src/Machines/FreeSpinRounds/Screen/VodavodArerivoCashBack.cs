namespace Brightwin.Machines;

/// <summary>Lets the amount of a cash back fly over the reels.</summary>
public sealed class VodavodArerivoCashBack : Component
{
    public Label textLabel;
    public SceneObject flyingUI;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSlotsEngine_SpinEnded");

    void OnSlotsEngine_SpinEnded()
    {
        var cashBack = SlotsEngine.Instance.machine.minigameHitCreditValue;
        if (cashBack <= 0) return;
        textLabel.text = cashBack.ToString(Game.numberFormatInt);
        flyingUI.SetActive(false);
        flyingUI.SetActive(true);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        Log.Warn("[VodavodArerivo] Cash Back - " + cashBack);
    }

    public void AnimationEnd()
    {
        flyingUI.SetActive(false);
        NotificationCenter.Post("UpdatePlayerStats", this);
    }
}

/// <summary>Marks each loss of a streak in the win field, and sends the coins of a cash back to the balance when it has been seen.</summary>
public sealed class VodavodArerivoCashBackUI : Component
{
    const string SPACES = "    ";
    const int maxXDisplay = VodavodArerivoSlotMachine.LossesForCashBack;
    const float SecondsOfCashBack = 2;

    public SceneObject cashBackGroup;

    static LastWinLabel? lastWinLabel => WinValueDisplay.Instance?.GetAppropriateLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY);

    /// <summary>The next machine is current a moment before this screen goes.</summary>
    static int Misses => (SlotsEngine.Instance.machine as VodavodArerivoSlotMachine)?.numMisses ?? 0;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinEnded");

    void OnSpinEnded()
    {
        lastWinLabel?.dontClearOnSpin = Misses > 0;

        if (SlotsEngine.Instance.machine.minigameHitCreditValue <= 0)
        {
            SetWinText();
            return;
        }

        cashBackGroup.SetActive(false);
        cashBackGroup.SetActive(true);
        CancelCalls();
        CallLater(nameof(AnimationEnd), SecondsOfCashBack);
    }

    void AnimationEnd()
    {
        CoinStackManager.Instance?.CashOutStacks(TransformPositionManager.CoinStackSpawns, TransformPositionManager.CoinDestination);
        cashBackGroup.SetActive(false);
        SetWinText();
    }

    // without a streak the field belongs to the win that has ended it
    static void SetWinText()
    {
        if (Misses == 0) return;
        var marks = string.Join(SPACES, Enumerable.Repeat("X", Math.Min(Misses, maxXDisplay)));
        lastWinLabel?.UpdateLastWinText(marks, LastWinLabel.TextAlignment.Center, hideDescLabel: true);
    }
}
