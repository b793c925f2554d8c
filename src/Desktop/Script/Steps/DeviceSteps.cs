using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps that act on the device and its stand-ins.</summary>
static class DeviceSteps
{
    [Step("buy PACKAGE", "begins a purchase as a buy button would; the sheet has StandInBuy, StandInCancel and StandInFail")]
    static string? Buy(DriveRun run, string package)
    {
        run.Heard.Clear();
        return PurchaseProxy.Purchase(package) ? null : "the purchase didn't begin";
    }

    [Step("billing MOOD", "lets purchases be pending for a minute, be told twice, stay silent, or be normal again")]
    static string? ChangeBilling(DriveRun run, string mood)
    {
        StandIn.Of<BillingStandIn>().Mood = Arguments.ParseName<BillingMood>(mood);
        return null;
    }
}
