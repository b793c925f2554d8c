namespace Brightwin;

/// <summary>Hands the player what has waited for a quiet moment: the server's awards, and scratch cards left from the last visit.</summary>
public sealed class AwardController : OnDataReadySubscriber
{
    const int PictureScale = 4;

    bool lookedForCards;

    /// <summary>Has the waiting awards shown and cashed in their turn among the windows.</summary>
    public static void TryRetrieveAwards()
    {
        if (ServerHandler.Awards.Count > 0) ConnectionlessPopupManager.EnableWindow<StoreReceiptTrigger>(QConsts.Awards);
    }

    /// <summary>The receipt of an award; null when it gives nothing that a receipt could show.</summary>
    public static ConsumableAmountPair? GeneratePairFromAward(Award award)
    {
        var name = award.kind.Contains("ticket") ? nameof(Consumable.special_ticket_01) : award.kind;
        if (award.amount <= 0 || !Enum.IsDefined(typeof(Consumable), name)) return null;
        return new(Enum.Parse<Consumable>(name), award.amount, PictureScale, ReceiptType.AWARD);
    }

    protected override void DoOnDataReady()
    {
        // until then a change of scene would drop the turn
        if (!GameLevelLoadLogic.InLobby && !GameLevelLoadLogic.InGame) return;

        if (!lookedForCards && ScratchCardHandler.Current.Waiting.Count > 0) StoreQueuePlaceHolder.Queue(QConsts.Awards, ShowLeftCards);
        lookedForCards = true;
        TryRetrieveAwards();
    }

    static void ShowLeftCards()
    {
        for (var i = 0; i < ScratchCardHandler.Current.Waiting.Count; i++) StoreViewUI.GetInstance().ShowScratchCard();
    }
}
