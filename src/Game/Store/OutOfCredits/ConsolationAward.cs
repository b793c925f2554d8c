namespace Brightwin;

/// <summary>The credits that are put by for a buyer against the day that he runs out.</summary>
public sealed class ConsolationRecord : StoredRecord<ConsolationRecord>
{
    /// <summary>A share of the largest purchase since the last award.</summary>
    [Stored("locred_award")] public decimal StoredLowCreditsAward;

    /// <summary>What the player has been shown, until he collects it.</summary>
    [Stored("locred_award_offered")] public decimal offered;
}

/// <summary>Gives a big spender who is out of credits a share of what he has bought.</summary>
public sealed class ConsolationAward : Component
{
    const float WhalesSpendAbove = 90;
    const decimal Share = 0.25m;

    static readonly PerGame<bool> waitingToShowAtSpinEnd = new(false);

    public static bool PlayerIsWhale => App.Player.TotalPurchase > WhalesSpendAbove;

    /// <summary>By the rate of the smallest pack.</summary>
    public static float EstimatedCreditsPurchased => App.Player.TotalPurchase * PackagesManager.GetAmountPerUnitSpent();

    static ConsolationRecord Record => ConsolationRecord.Current;

    /// <summary>For a screen without the way that begins when credits are out: the award then comes at the end of the spin.</summary>
    public static bool GetReadyToGrantLowCreditAward() => waitingToShowAtSpinEnd.Value |= Record.StoredLowCreditsAward > 0;

    /// <summary>False when there is nothing for this player; what is put by then stays.</summary>
    public static bool TryShowConsolation()
    {
        if (!PlayerIsWhale || Record.StoredLowCreditsAward <= 0) return false;
        Record.offered += Record.StoredLowCreditsAward;
        Record.StoredLowCreditsAward = 0;
        Record.Save();
        ConsolationAwardPopup.Show();
        return true;
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady, News.OnPurchaseCompleted, News.OnSpinEnded);

    // an award whose window a restart or a change of scene has taken away
    void OnDataReady()
    {
        if (Record.offered > 0 && !LevelManager.transitionStarted) ConsolationAwardPopup.Show();
    }

    void OnSpinEnded()
    {
        if (waitingToShowAtSpinEnd.Value && OOCFlow.Instance is null) TryShowConsolation();
        waitingToShowAtSpinEnd.Value = false;
    }

    void OnPurchaseCompleted(Notification note)
    {
        if (note.Get<PurchaseModel>("purchase") is not { } purchase) return;
        Record.StoredLowCreditsAward = Math.Max(Record.StoredLowCreditsAward, purchase.Credits * Share);
        Record.Save();
    }
}

/// <summary>Shows the consolation award, and pays it.</summary>
public sealed class ConsolationAwardPopup : Component, DroppableWindow, HasSample
{
    static readonly PerGame<bool> isShowing = new(false);

    public Label creditsGrantedLabel;

    /// <summary>From when it is asked for until it has closed.</summary>
    public static bool showing => isShowing.Value;

    public static void Show() => isShowing.Value = ConnectionlessPopupManager.EnableWindow<ConsolationAwardPopup>(QConsts.ConsolationAwardPopup) is not null;

    public void FillWithSample() => ConsolationRecord.Current.offered = 1_250_000_000;

    public void OnDroppedFromQueue() => isShowing.Value = false;

    protected override void OnEnable() => creditsGrantedLabel.ShowAmount(ConsolationRecord.Current.offered);

    protected override void OnDisable() => isShowing.Value = false;

    void collectButtonPressed()
    {
        var record = ConsolationRecord.Current;
        if (record.offered > 0)
        {
            CoinsEffects.Instance.ShowBank();
            Wallet.Pay(record.offered, "ConsolationAward", claim: () => record.offered = 0);
            CoinsEffects.Instance.PlayEffect(creditsGrantedLabel.Object, null, hideBank: true);
        }
        Object.SetActive(false);
    }
}
