/*
 * Shows one of three views at a time and puts off payment until the window is disabled. ClosePopup
 * only deactivates the object; OnDisable then pays the race that ShowPlayerWinPopup remembered
 * and, after a result view, posts "ResetDisplay".
 */
namespace Brightwin.Machines;

/// <summary>Explains the race, or tells how it has ended. However the view of a won race goes, its prize is paid.</summary>
public sealed class RacetrackPopup : Component, HasSample
{
    public SceneObject initialPopup, playerWinPopup, playerLostPopup;
    public Label playerWinAmountLabel;

    RacetrackSlotMachine? winner;

    public void ShowInitialPopup() => ShowOnly(initialPopup);

    public void ShowOpponentWinPopup() => ShowOnly(playerLostPopup);

    public void ShowPlayerWinPopup(RacetrackSlotMachine race)
    {
        ShowOnly(playerWinPopup);
        // Read before the payment, which sets the unpaid prize to zero.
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
        // ActiveSelf is the view's own flag, so it still tells which view was chosen when the
        // window around it is off.
        if (!initialPopup.ActiveSelf) NotificationCenter.Post("ResetDisplay", this);
    }

    void CollectWinnings()
    {
        winner?.PayPrize();
        // Forgotten once asked to pay, so closing a later view does not ask again.
        winner = null;
    }

    void ShowOnly(SceneObject view)
    {
        foreach (var each in (ReadOnlySpan<SceneObject>)[initialPopup, playerWinPopup, playerLostPopup]) each.SetActive(each == view);
    }
}
