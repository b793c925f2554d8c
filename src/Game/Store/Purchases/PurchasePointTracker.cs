namespace Brightwin;

/// <summary>On a button that leads to an offer: notes where the purchase began.</summary>
public sealed class PurchasePointTracker : Component
{
    public TrackerPurchasePoints currentPoint;

    public void OnClick()
    {
        var isLobbyButtonOverMachine = currentPoint == TrackerPurchasePoints.Store_Lobby_Button && GameLevelLoadLogic.InGame;
        PurchaseProxy.CurrentPurchasePoint = isLobbyButtonOverMachine ? TrackerPurchasePoints.Store_Game_Button : currentPoint.OrInAdventure();
        AdsNonBuyerScore.Instance.Call(AdsNonBuyerScore.Actions.Visit_Store);
    }
}
