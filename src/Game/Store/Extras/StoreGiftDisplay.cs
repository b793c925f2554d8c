namespace Brightwin;

/// <summary>The gift on the store's counter, with its amount and either its button or the time until the next one.</summary>
public sealed class StoreGiftDisplay : FrameSkipper
{
    const float SpeedInOldStore = 3.5f, SecondsOfHint = 2.5f;

    public Label amountLabel, timerLabel;
    public SceneObject collectButton, Waiting, tapFlyout, collectCoinsEffectTransform;

    protected override void OnEnable()
    {
        HideHint();
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        var isReady = StoreGiftManager.ReadyToCollect;
        amountLabel.ShowAmount(StoreGiftManager.GetCollectAmount());
        collectButton.SetActive(isReady);
        Waiting.SetActive(!isReady);
        if (isReady) HideHint();
        else timerLabel.text = TimeTool.FormatTimeRemainingFlexible(StoreGiftManager.GetTimeSpanRemaining());
    }

    void OnGiftButtonClicked()
    {
        if (StoreGiftManager.ReadyToCollect)
        {
            OnCollectButtonClicked();
            return;
        }
        tapFlyout.SetActive(true);
        CancelCalls();
        CallLater(nameof(HideHint), SecondsOfHint);
    }

    void OnCollectButtonClicked()
    {
        if (!StoreGiftManager.HandleCollect()) return;

        var speed = StoreRootOnDemand.UseOldStore ? SpeedInOldStore : CoinsEffectsManager.UsualSpeed;
        StoreViewUI.GetInstance().PlayCoinEffects(collectCoinsEffectTransform, speed);
        UpdateLogic();
    }

    void HideHint() => tapFlyout.SetActive(false);
}

/// <summary>A sign that shows while the store's gift is ready, and wiggles now and then.</summary>
public sealed class StoreGiftHint : FrameSkipper
{
    float nextAttentionTime;

    public Animator displayToControl;
    public float minAttentionIntervalSecs = 30, maxAttentionIntervalSecs = 60;

    protected override void UpdateLogic()
    {
        // its lower edge would stick out from under the machine's offer of credits
        var isCovered = GameLevelLoadLogic.InGame && Find.One<CurrencyStatsViewGameTopUI>() is { topUpUI.Active: true };
        var (wasShown, isShown) = (displayToControl.Running, StoreGiftManager.ReadyToCollect && !isCovered);
        displayToControl.Object.SetActive(isShown);
        if (!isShown || (wasShown && Time.Now < nextAttentionTime)) return;

        if (wasShown) displayToControl.Play("wiggle");
        nextAttentionTime = Time.Now + Chance.Range(minAttentionIntervalSecs, maxAttentionIntervalSecs);
    }
}
