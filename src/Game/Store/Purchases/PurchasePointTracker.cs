namespace Brightwin;

/// <summary>On a button that leads to an offer: notes where the purchase began.</summary>
public sealed class PurchasePointTracker : Component
{
    public TrackerPurchasePoints currentPoint;

    public void OnClick() => PurchaseProxy.CurrentPurchasePoint =
        currentPoint == TrackerPurchasePoints.Store_Lobby_Button && GameLevelLoadLogic.InGame ? TrackerPurchasePoints.Store_Game_Button : currentPoint;
}
