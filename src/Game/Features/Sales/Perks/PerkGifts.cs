using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>Perks that come with a link or as the server's award.</summary>
static class PerkGifts
{
    const int AwardMinutes = 60, LargeAwardMinutes = 180;
    const float AwardPrice = 4.99f;

    public static void FollowLink(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (payload.Perk is { } perk and >= SaleType.TimedSale1_Jackpot) TimedSalesHandler.Instance.GrantSale(perk, payload.PerkDuration);
        // without a club a power play doesn't begin yet, and a notice says so
        var hasBegun = payload.Perk is { } given && (given != SaleType.TimedSale19_LeaguePowerPlay || LeaguesRecord.Current.IsInClub);
        if (hasBegun || payload.Monolith == nameof(LimitedTimePerksWindow)) AwardController.ShowInTime(LimitedTimePerksWindow.Show, isAwaited: false);
    }

    public static void Award(SaleType perk, decimal amount) =>
        TimedSalesHandler.Instance.GrantSale(perk, amount > 1 ? LargeAwardMinutes : AwardMinutes, AwardPrice);
}

/// <summary>What the analytics learn of perks and of the weekend.</summary>
static class PerkFacts
{
    public static void AddWeekend(Player player, Facts facts) =>
        facts["Weekend Benefit Active"] = WeekendBenefitController.Active?.ToString() ?? "None";

    public static void AddOfSale(PurchaseModel purchase, Facts facts)
    {
        if (TrackingHandler.IsSale(purchase.TrackerPurchasePoint)) AddActiveStates(facts);
    }

    /// <summary>Whether each perk on offer runs, under a short name such as "TS_2xXP". A VIP machine counts among them while one is closed.</summary>
    public static void AddActiveStates(Facts facts)
    {
        SaleType[] machine = LevelManager.StillHaveVipLockedMachines() ? [SaleType.TimedSaleSS_VipLockedMachine] : [];
        foreach (var perk in SalesHandler.GameTimedSalesPerks.Concat(machine))
        {
            var name = string.Concat(perk.ToString().Where(letter => char.IsAsciiLetterUpper(letter) || letter is '_' or '2' or 'x'));
            facts.TryAdd(name, TimedSalesHandler.Instance.IsTimedSaleActive(perk));
        }
    }
}
