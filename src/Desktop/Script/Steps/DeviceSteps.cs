using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps that act on the device and its stand-ins.</summary>
static class DeviceSteps
{
    [Step("buy PACKAGE", "begins a purchase as a buy button would; the sheet has StandInBuy, StandInCancel and StandInFail")]
    static string? Buy(DriveRun run, string package)
    {
        // Forgets earlier news, so that what is heard afterwards comes from this purchase on.
        run.Heard.Clear();
        return PurchaseProxy.Purchase(package) ? null : "the purchase didn't begin";
    }

    [Step("pay-late PACKAGE", "lets the payment arrive of what was ordered at an earlier start")]
    static string? PayLate(DriveRun run, string package)
    {
        // A service not yet ready fails the step, while an unknown package below is a mistake in
        // the script and throws.
        if (!App.Purchases.Initialized) return "the billing service isn't there yet";
        if (StoreConfig.Current.GetSku(package) is not { } sku) throw new ArgumentException($"There is no package \"{package}\".");
        // The order is entered as begun before its payment arrives, both under the same SKU, as if
        // left over from an earlier start. The time is the game world's, in Unix milliseconds.
        App.Purchases.Unresolved.TryBegin(new() { InternalId = package, Sku = sku, BegunAt = new DateTimeOffset(run.Host.World.UtcNow).ToUnixTimeMilliseconds() });
        StandIn.Of<BillingStandIn>().PayLate(sku);
        return null;
    }

    [Step("ads MOOD", "lets the ad service have only videos, as at first, or be normal, have none, or be failing; StandInClose closes an ad")]
    static string? ChangeAds(DriveRun run, string mood)
    {
        StandIn.Of<AdsStandIn>().Mood = Arguments.ParseName<AdsMood>(mood);
        return null;
    }

    [Step("billing MOOD", "lets purchases be pending for a minute, be told twice, stay silent, or be normal again")]
    static string? ChangeBilling(DriveRun run, string mood)
    {
        StandIn.Of<BillingStandIn>().Mood = Arguments.ParseName<BillingMood>(mood);
        // Any mood but "normal" may log failed purchases, so that error is allowed for the run.
        // The comparison is exact, lower case included.
        return mood == "normal" ? null : LoggedErrors.Allow(run, "Failed purchase");
    }

    /// <summary>
    /// A brace marks JSON unless "//" stands before it, as in a full address. So deferred:{...}
    /// keeps its "deferred:" and gets the app's scheme and the encoded object behind it.
    /// </summary>
    [Step("link URL", "opens a link as a mail or a page would; a JSON object in place of the address is made into one")]
    static string? OpenLink(DriveRun run, string url)
    {
        if (url == "") throw new ArgumentException("link needs an address or a JSON object.");
        run.Heard.Clear();
        // "deferred:" and the like may stand before it
        if (url.IndexOf('{') is var at and >= 0 && !url[..at].Contains("//")) url = $"{url[..at]}{App.Configuration!.appConfig.deeplinkScheme}://{DeeplinkAction.Encode(url[at..])}";
        DeeplinkStandIn.Leave(run.Host.World.DataFolder, url);
        return null;
    }

    [Step("welcome", "lets the server greet a new player with its next reply, as it does outside scripts")]
    static string? Welcome(DriveRun run, string rest)
    {
        run.Host.Server.Feature<WelcomeGift>().IsOn = true;
        return null;
    }
}
