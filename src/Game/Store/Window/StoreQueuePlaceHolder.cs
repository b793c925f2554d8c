namespace Brightwin;

/// <summary>Lets the store wait for its turn among the windows, and keeps that turn while the store is open.</summary>
[ShowsNothing]
public sealed class StoreQueuePlaceHolder : Component, DroppableWindow
{
    Action? open;

    /// <summary>Offers the packages to a player who has run out of credits, after the message that says so.</summary>
    /// <param name="isAskedFor">Otherwise only if he still needs them.</param>
    public static void OfferCredits(bool isAskedFor = false)
    {
        if (ConnectionlessPopupManager.EnableWindow<StoreQueuePlaceHolder>(QConsts.StoreQueuePlaceHolder) is not { } holder) return;
        holder.open = () =>
        {
            if (isAskedFor || OOCFlow.HasStoreAhead) OpenForCredits();
        };
    }

    /// <param name="openStore">Shows something in the store, or nothing if there is no more need.</param>
    public static void Queue(int priority, Action openStore) =>
        ConnectionlessPopupManager.EnableWindowInTurn<StoreQueuePlaceHolder>(priority, holder => holder.open = openStore);

    public void OnDroppedFromQueue() => AwardController.RenewTurn();

    protected override void OnEnable()
    {
        open?.Invoke();
        open = null;
    }

    protected override void OnUpdate()
    {
        if (!StoreViewUI.IsOpen) Object.SetActive(false);
    }

    static void OpenForCredits()
    {
        StoreController.ShowBuyWindow();
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Auto_Store_Popup_OOC.OrInAdventure();
    }
}
