using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>An event that is paid for, until the server has confirmed it, or a pro pass until it has run out.</summary>
sealed class LeaguePurchase
{
    public string receipt = "";

    /// <summary>Empty for an event.</summary>
    public string proLevel = "";

    /// <summary>When a confirmed pass ends, in Unix seconds.</summary>
    public int until;
}

/// <summary>What the league sells for money: one more event for the club, priced by its tier, and the pro passes.</summary>
public static class LeaguePackages
{
    static readonly IReadOnlyList<float> eventPrices =
        [19.99f, 14.99f, 9.99f, 4.99f, 4.99f, 4.99f, 2.99f, 2.99f, 2.99f, 1.99f, 1.99f, 1.99f, 1.99f, 1.99f, 1.99f];

    static readonly IReadOnlyList<float> proPrices = [19.99f, 34.99f, 49.99f];

    static readonly PerGame<Dictionary<GuildTier, Package>> events =
        new(() => Enum.GetValues<GuildTier>().ToDictionary(tier => tier, tier => new Package($"id_leagues_event{(int)tier}", eventPrices[(int)tier - 1])));

    static readonly PerGame<List<Package>> passes = new(() => [.. proPrices.Select((price, level) => new Package($"id_leagues_pro{level}", price))]);

    public static IReadOnlyDictionary<GuildTier, Package> LeaguesEventsPackages => events.Value;

    /// <summary>By pro level.</summary>
    public static IReadOnlyList<Package> LeaguesProMembershipPackages => passes.Value;

    public static IEnumerable<Package> GetAll() => LeaguesEventsPackages.Values.Concat(LeaguesProMembershipPackages);

    /// <summary>Its <see cref="PurchaseModel.LocalPrice"/> is what a button shows.</summary>
    public static PurchaseModel EventFor(Guild club) =>
        new(LeaguesEventsPackages.GetValueOrDefault((GuildTier)club.tier) ?? LeaguesEventsPackages[GuildTier.Bronze_VI]);

    public static PurchaseModel ProPass(int level) => new(LeaguesProMembershipPackages[level]);

    /// <summary>Null for what the league doesn't sell.</summary>
    public static string? PictureOf(string? id) => id?.StartsWith("id_leagues_") != true ? null : id.Contains("pro") ? ProPasses.BadgeOf(id[^1] - '0') : "league_event";
}

/// <summary>Tells the league server of what was bought, and again with every poll until it has answered.</summary>
public sealed class LeaguesPurchaseHandler : SpecialPurchaseHandler
{
    const string EventWord = "leagues_event", ProWord = "leagues_pro";

    /// <summary>Under way, or refused: those wait for the next initial data.</summary>
    static readonly PerGame<Dictionary<LeaguePurchase, LeagueOutcome?>> sent = new(() => []);

    /// <summary>The player has ordered a pass, and his payment or the server's answer to it is still to come.</summary>
    public static bool IsPassOnItsWay => LeaguesRecord.Current.unconfirmedPurchases.Exists(purchase => purchase.proLevel != "") || Ordered(ProWord) > 0;

    /// <summary>The same for events, which are yet to take their places among the day's.</summary>
    public static int EventsOnTheirWay => LeaguesRecord.Current.unconfirmedPurchases.Count(purchase => purchase.proLevel == "") + Ordered(EventWord);

    public override string PackageId => "slots_leagues_event1";

    public override bool CanHandlePurchase(string internalId) => internalId.Contains(EventWord) || internalId.Contains(ProWord);

    public override void HandlePurchase(PurchaseModel purchase)
    {
        var id = purchase.InternalId;
        Log.Info("Leagues Purchase ID " + id);
        var isPass = id.Contains(ProWord);
        LeaguesRecord.Change(record =>
        {
            record.unconfirmedPurchases.Add(new() { receipt = Guid.NewGuid().ToString("N"), proLevel = isPass ? id[^1..] : "" });
            if (isPass) record.sawProRenewal = 0;
        });
        Confirm(alsoRefused: false);
    }

    /// <summary>A server that knows of no pass, though one should run, has lost its records. Others count each receipt once.</summary>
    internal static void TellAgainOfPasses()
    {
        if (!LeaguesRecord.Current.passes.Exists(IsRunning)) return;
        LeaguesRecord.Change(record =>
        {
            record.unconfirmedPurchases.AddRange(record.passes.Where(IsRunning));
            record.passes.Clear();
        });
    }

    internal static void Confirm(bool alsoRefused)
    {
        if (LeaguesManager.Instance is not { InitialResponseSuccess: true } manager) return;
        foreach (var purchase in LeaguesRecord.Current.unconfirmedPurchases)
        {
            var isPass = purchase.proLevel != "";
            if (sent.Value.TryGetValue(purchase, out var last) && (last is null || !alsoRefused)) continue;
            if (!isPass && !LeaguesManager.DAO.HasClub) continue;

            sent.Value[purchase] = null;
            manager.justPurchasedProMembership |= isPass && !LeaguesManager.DAO.MyProfile.isProMembershipActive;
            var call = isPass ? LeaguesManager.API.PurchaseProMembership(purchase.proLevel, purchase.receipt) : LeaguesManager.API.BuyEvent(purchase.receipt, TellWhenItBegins);
            call.Finally(outcome => NoteAnswer(purchase, outcome));
        }
    }

    static int Ordered(string word) => App.Purchases.Awaited.Count(order => order.IsOrdered && order.InternalId.Contains(word));

    static void TellWhenItBegins(Reply reply)
    {
        var today = DateTimeCheat.UtcNow.Date;
        if (reply.Flag("begins_later") == true) ToastNotificationManager.Tell(Localization.Localize("club_event_begins_later"), stillHolds: () => DateTimeCheat.UtcNow.Date == today);
    }

    static void NoteAnswer(LeaguePurchase purchase, LeagueOutcome outcome)
    {
        sent.Value.Remove(purchase);
        if (outcome == LeagueOutcome.Refused) sent.Value[purchase] = outcome;
        else if (outcome != LeagueOutcome.Unanswered) LeaguesRecord.Change(record => KeepPass(record, purchase));
    }

    static void KeepPass(LeaguesRecord record, LeaguePurchase purchase)
    {
        record.unconfirmedPurchases.Remove(purchase);
        record.passes.RemoveAll(pass => !IsRunning(pass));
        if (purchase.proLevel == "") return;
        purchase.until = LeaguesManager.DAO.MyProfile.proMembershipExpireTimestamp;
        record.passes.Add(purchase);
    }

    static bool IsRunning(LeaguePurchase pass) => JsonDictionary.ConvertToUTC(pass.until) > ServerHandler.serverTime;
}
