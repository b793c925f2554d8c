namespace Brightwin;

/// <summary>
/// What the player had when the game began, until the server has answered. Its record may be ahead of ours, after a damaged
/// file or a restored backup: then whatever he has bought and won meanwhile comes on top of it.
/// </summary>
sealed class GainsBeforeReply : StoredRecord<GainsBeforeReply>
{
    [Stored("before_reply")] bool isOpen;
    [Stored("before_reply_credits")] decimal credits;
    [Stored("before_reply_purchases")] float purchases;
    [Stored("before_reply_purchase_count")] int purchaseCount;
    [Stored("before_reply_vip_points")] int vipPoints;

    /// <summary>Begins with the first start that the server hasn't answered yet.</summary>
    public void Begin(Player player)
    {
        if (isOpen) return;
        (isOpen, credits, purchases, purchaseCount, vipPoints) = (true, player.credits, player.TotalPurchase, player.NumPurchase, player.VipPonts);
    }

    /// <summary>The server has answered, and knows the player as he is.</summary>
    public void End() => isOpen = false;

    public decimal Credits(Player player) => isOpen ? Math.Max(0, player.credits - credits) : 0;

    public float Purchases(Player player) => isOpen ? Math.Max(0, player.TotalPurchase - purchases) : 0;

    public int PurchaseCount(Player player) => isOpen ? Math.Max(0, player.NumPurchase - purchaseCount) : 0;

    public int VipPoints(Player player) => isOpen ? Math.Max(0, player.VipPonts - vipPoints) : 0;
}
