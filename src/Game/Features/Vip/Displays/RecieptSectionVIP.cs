using System.Collections;

namespace Brightwin;

/// <summary>The VIP points of a purchase: they run into the bar, which climbs through the levels that they reach.</summary>
public sealed class RecieptSectionVIP : ReceiptPointsSection
{
    int before;

    public VIPBarDisplay vipBarDisplay;

    public override void PrepReceipt() => before = App.Player.VipPonts;

    public override bool ShowReceipt(PurchaseModel purchased)
    {
        vipBarDisplay.ShowPoints(before);
        ShowPoints(before, purchased.VipContribution);
        return purchased.VipApplied;
    }

    public override IEnumerator ShowDisplaysInOrder(PurchaseModel purchased)
    {
        vipBarDisplay.Refresh();
        gained.countDuration = total.countDuration = vipBarDisplay.GetSliderTimeTotal();
        yield return RunOver(App.Player.VipPonts);
    }
}
