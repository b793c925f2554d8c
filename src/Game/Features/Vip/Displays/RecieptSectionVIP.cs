using System.Collections;

namespace Brightwin;

/// <summary>The VIP points of a purchase: they run into the bar, which climbs through the levels that they reach.</summary>
public sealed class RecieptSectionVIP : ReceiptPointsSection
{
    public VIPBarDisplay vipBarDisplay;

    public override bool ShowReceipt(PurchaseModel purchased)
    {
        var before = purchased.PrePurchaseUserInfo.vip_points;
        vipBarDisplay.ShowPoints(before);
        ShowPoints(before, purchased.VipContribution);
        return purchased.VipApplied;
    }

    public override IEnumerator ShowDisplaysInOrder(PurchaseModel purchased)
    {
        var after = (int)Math.Min((long)purchased.PrePurchaseUserInfo.vip_points + purchased.VipContribution, int.MaxValue);
        vipBarDisplay.ClimbTo(after);
        gained.countDuration = total.countDuration = vipBarDisplay.GetSliderTimeTotal();
        yield return RunOver(after);
    }

    /// <summary>Ends a climb that the player didn't wait for.</summary>
    public override void Disable() => vipBarDisplay.ShowPoints(VipHandler.TotalPlayerPoints);
}
