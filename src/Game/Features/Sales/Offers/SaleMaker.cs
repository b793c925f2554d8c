using static Brightwin.SaleType;

namespace Brightwin;

/// <summary>Decides what is offered next. A sale that it leaves without an end lasts the usual minutes.</summary>
static class SaleMaker
{
    const int WaterfallWeight = 2, PerksPerVipReminder = 4, WednesdayVaultFactor = 3;

    internal static readonly QuestionTable<SaleType> hasNoUse = new("there is nothing that a perk could make better");

    /// <summary>All perks that come up by themselves.</summary>
    public static IReadOnlyList<SaleType> Perks { get; } =
    [
        TimedSale1_Jackpot,
        TimedSale4_Respin,
        TimedSale6_VipFastTrack,
        TimedSale7_2xChanceToWinJackpot,
        TimedSale8_2xXP,
        TimedSale10_2xTournamentWinning,
        TimedSale13_VipStatusBoost,
        TimedSale14_2xVaultContributions,
        TimedSale15_50pctVaultPurchase,
        TimedSale16_2hourPower,
        TimedSale19_LeaguePowerPlay,
        TimedSale18_2xLevelBoost,
    ];

    public static bool IsOnOffer(SaleType perk) =>
        Perks.Contains(perk) && Suits(new() { saleType = perk }) && (perk != TimedSale15_50pctVaultPurchase || DateTimeCheat.Now.DayOfWeek == DayOfWeek.Wednesday);

    /// <summary>
    /// The player still has a use for a sale. Nobody is sold what he has anyway, as the benefit of this weekend, or what he has
    /// just ordered.
    /// </summary>
    public static bool Suits(Sale sale) => sale.saleType switch
    {
        non_purchasers_reminder => sale.IsInvitation ? VipHandler.IsFirstQualifyingPurchase : WaterfallSaleHandler.IsOffered,
        TimedSale15_50pctVaultPurchase => !WeekendBenefitController.IsWeekendBenefitActive(BenefitType.VaultPurchases),
        TimedSale18_2xLevelBoost => !WeekendBenefitController.IsWeekendBenefitActive(BenefitType.LevelReward),
        TimedSale19_LeaguePowerPlay => LeaguesPowerPlay.enabled,
        var type => !hasNoUse.IsTrueOf(type),
    };

    public static Sale Next()
    {
        // the weeks of its ladder count whatever is on sale
        var waterfall = WaterfallSaleHandler.Current.GetWaterfallSale();
        if (GameOfTheWeek.Instance is { isAvailableAndMustShow: true }) return new() { saleType = game_of_the_week };
        if (SeasonalSaleHandler.GetActiveSeasonalSale() is { } seasonal) return seasonal;

        var category =
            waterfall is not null ? Draw(SaleCategory.TimedSale, 1, SaleCategory.Reminder, WaterfallWeight)
            : VipHandler.GetVIPLevel() > 1 ? Draw(SaleCategory.Reminder, 1, SaleCategory.TimedSale, PerksPerVipReminder)
            : SaleCategory.TimedSale;
        return category == SaleCategory.TimedSale ? OfPerk(DrawPerk()) : waterfall ?? VipReminder();
    }

    /// <summary>A sale that was asked for; null when there is none of that kind for this player.</summary>
    /// <param name="price">0 leaves it to the usual rule.</param>
    public static Sale? OfKind(SaleType type, float price) => type switch
    {
        // without the ladder it is the invitation to a first purchase
        non_purchasers_reminder => !SalePrices.NonBuyer ? null : WaterfallSaleHandler.Current.GetWaterfallSale()
            ?? (VipHandler.IsFirstQualifyingPurchase ? new() { saleType = type, pricePoint = SalePrices.MaximumPurchase } : null),
        vip_reminder => SalePrices.NonBuyer ? null : VipReminder(),
        _ => Sale.IsPerkByType(type) && !Sale.IsDeprecatedSale(type) ? OfPerk(type, price) : null,
    };

    /// <summary>The offer of a machine that the player's VIP level keeps closed. It is never the current sale.</summary>
    public static Sale OfVipMachine(string machine)
    {
        const float lowestPrice = 19.99f;

        return Aside(OfPerk(TimedSaleSS_VipLockedMachine, SalePrices.ChoosePriceForTimedSale(TimedSaleSS_VipLockedMachine, lowestPrice)), machine, $"machine {machine}");
    }

    /// <summary>The offer that brings back the stake that the latest card has cost. It is never the current sale either.</summary>
    public static Sale OfSecondChance(decimal stake) =>
        Aside(OfPerk(TimedSale3_DoubleUp), StoredText.Of(stake), $"card {DoubleUpCounts.Current.DoubleUp2XTotal + DoubleUpCounts.Current.DoubleUp4XTotal}");

    /// <summary>For staff: the player's reminder, the game of the week, then each perk.</summary>
    public static Sale InStaffCycle(int position)
    {
        List<Sale> cycle = [];
        if ((SalePrices.NonBuyer || VipHandler.GetVIPLevel() > 1) && OfKind(SalePrices.NonBuyer ? non_purchasers_reminder : vip_reminder, 0) is { } reminder)
        {
            reminder.pricePoint = SalePrices.ChoosePriceForTimedSale(KSG_default_saletype);
            cycle.Add(reminder);
        }
        if (GameOfTheWeek.Instance is { isAvailable: true }) cycle.Add(new() { saleType = game_of_the_week });
        cycle.AddRange(SalesHandler.GameTimedSalesPerks.Select(perk => OfPerk(perk)));
        var sale = cycle[position % cycle.Count];
        sale.expirationTime = default;
        return sale;
    }

    static Sale Aside(Sale sale, string extraInfo, string good)
    {
        (sale.extraInfo, sale.good) = (extraInfo, good);
        sale.expirationTime = DateTimeCheat.UtcNow.AddMinutes(SalesHandler.Instance.GetExpirationTime);
        return sale;
    }

    static SaleCategory Draw(SaleCategory one, int weight, SaleCategory other, int otherWeight) => Chance.Range(0, weight + otherWeight) < weight ? one : other;

    static Sale VipReminder() => new() { saleType = vip_reminder, pricePoint = SalePrices.MaximumPurchase };

    static Sale OfPerk(SaleType type, float price = 0) => new Sale { saleType = type }.At(price > 0 ? price : SalePrices.ChoosePriceForTimedSale(type));

    /// <summary>The oftener the player has had a perk, the likelier it is. Wednesday is the vault's day.</summary>
    static SaleType DrawPerk()
    {
        var allowed = SalesHandler.GameTimedSalesPerks;
        var draw = new RandomSet();
        foreach (var perk in allowed.Where(perk => perk != TimedSale15_50pctVaultPurchase))
            draw.add((int)perk, TimedSalesHandler.Instance.GetTimeSalesPurchasedCount(perk) + 1);
        if (allowed.Contains(TimedSale15_50pctVaultPurchase)) draw.add((int)TimedSale15_50pctVaultPurchase, WednesdayVaultFactor * draw.totalItemWeight);
        return (SaleType)draw.rollUnityRandom();
    }
}
