namespace Brightwin.Machines;

/// <summary>Explains the race, or tells how it has ended. However the view of a won race goes, its prize is paid.</summary>
public sealed class RacetrackPopup : FrameSkipper, HasSample
{
    const int FewBets = 10;

    public SceneObject initialPopup, playerWinPopup, playerLostPopup;
    public Label playerWinAmountLabel;

    /// <summary>The store's button is among them only for a player who soon needs it.</summary>
    public UIGrid lostButtons;
    public SceneObject getMoreChipsButton;

    RacetrackSlotMachine? winner;

    public void ShowInitialPopup() => ShowOnly(initialPopup);

    public void ShowOpponentWinPopup()
    {
        UpdateLogic();
        ShowOnly(playerLostPopup);
    }

    // he may come back from the store with credits
    protected override void UpdateLogic()
    {
        getMoreChipsButton.SetActive(App.Player.credits < FewBets * SlotMachine.Current.currentPlayPrice);
        lostButtons.repositionNow = true;
    }

    public void ShowPlayerWinPopup(RacetrackSlotMachine race)
    {
        ShowOnly(playerWinPopup);
        playerWinAmountLabel.ShowAmount(race.unpaidPrize);
        winner = race;
    }

    public void FillWithSample() => ShowInitialPopup();

    public void ClosePopup() => Object.SetActive(false);

    public void GetMoreChips()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Racetrack_You_Lost_Popup;
        StoreController.ShowBuyWindow();
    }

    protected override void OnDisable()
    {
        CollectWinnings();
        if (!initialPopup.ActiveSelf) NotificationCenter.Post("ResetDisplay", this);
    }

    void CollectWinnings()
    {
        winner?.PayPrize();
        winner = null;
    }

    void ShowOnly(SceneObject view)
    {
        foreach (var each in (ReadOnlySpan<SceneObject>)[initialPopup, playerWinPopup, playerLostPopup]) each.SetActive(each == view);
    }
}
