namespace Brightwin;

/// <summary>Owns the player's perks: grants, extends and removes them, and tells the features whether theirs runs.</summary>
public sealed class TimedSalesHandler : DefaultHandler<TimedSalesHandler>
{
    const string EndsKey = "perk_ends";
    const float SecondsToNextSale = 3, UsualPrice = 1.99f;

    /// <summary>While it is set, the next credit pack at that price comes with the sales' share on top.</summary>
    public bool isTournamentSaleActived;
    public float tournamentPricePoint;

    public bool IsFeatureEnabled => SalesHandler.IsEnabled;

    static List<TimedSale> Entries => PerkRecord.Current.activeTimedSales;

    public bool IsTimedSaleActive(SaleType type) => RunningOf(type) is not null;

    /// <summary>Zero for a perk that doesn't run.</summary>
    public TimeSpan GetRemainingTimeForLTO(SaleType type) => RunningOf(type)?.GetRemainingActiveTime() ?? TimeSpan.Zero;

    /// <summary>The perks that run, the one that ends first before the others.</summary>
    public List<TimedSale> GetAllActiveTimedSales() => [.. Entries.Where(perk => perk.LimitedTimeActive).OrderBy(perk => perk.GetRemainingActiveTime())];

    public float GetPricePointForLTO(SaleType type) => Entries.Find(perk => perk.saleType == type)?.pricePoint ?? UsualPrice;

    /// <summary>How often the perk was granted, bought or free.</summary>
    public int GetTimeSalesPurchasedCount(SaleType type) => Math.Max(PerkRecord.Current.counterTimedSales.GetValueOrDefault(type.ToString()), 0);

    /// <summary>Starts a perk, or makes it last longer.</summary>
    /// <param name="minutesToGrant">0 for as long as it usually lasts.</param>
    public void GrantSale(SaleType type, int minutesToGrant = 0, float salePrice = 0)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(minutesToGrant);
        if (type != SaleType.TimedSale19_LeaguePowerPlay) EnterPerk(type, minutesToGrant, salePrice);
        else LeaguesManager.Instance!.PowerPlay.ExtensionPowerPlayActive(minutesToGrant == 0 ? LeaguesPowerPlay.extension : minutesToGrant);
    }

    /// <summary>The league's power play has a clock of its own, and enters its perk here whenever it begins.</summary>
    internal void EnterPerk(SaleType type, int minutesToGrant = 0, float salePrice = 0)
    {
        Entries.RemoveAll(entry => !entry.LimitedTimeActive);
        if (RunningOf(type) is not { } perk) Entries.Add(perk = new() { saleType = type, startDate = DateTimeCheat.UtcNow });

        long minutes = minutesToGrant == 0 ? ChooseDurationForSaleType(type) : minutesToGrant;
        perk.durationInMinutes = (int)Math.Min(perk.durationInMinutes + minutes, int.MaxValue);
        if (salePrice > 0) perk.pricePoint = salePrice;
        PerkRecord.Current.counterTimedSales[type.ToString()] = GetTimeSalesPurchasedCount(type) + 1;
        PerkRecord.Current.Save();

        MachineStateManager_03.Instance?.OnCheckMachineButtonStates();
        CallLater(nameof(DelayedCreateNew), SecondsToNextSale);
        NotificationCenter.Post("OnPerkGranted", this);
    }

    public void RemoveSale(SaleType type)
    {
        if (Entries.RemoveAll(perk => perk.saleType == type) > 0) PerkRecord.Current.Save();
    }

    public void QAHACK_resetAllLTO()
    {
        Entries.Clear();
        PerkRecord.Current.Save();
    }

    public static void TrackPerkCollected(string source, SaleType perk) =>
        App.Tracker.track(Events.PERK_COLLECTED, new() { ["Source"] = source, ["Perk Type"] = perk.ToString() });

    /// <summary>The minutes that a perk usually lasts; 0 for what is none.</summary>
    public static int ChooseDurationForSaleType(SaleType saleType) => saleType switch
    {
        SaleType.TimedSale1_Jackpot or SaleType.TimedSale3_DoubleUp or SaleType.TimedSale4_Respin or SaleType.TimedSale5_UnlockMachines
            or SaleType.TimedSale6_VipFastTrack or SaleType.TimedSale8_2xXP or SaleType.TimedSale9_2xHousePrizeWinning => 60,
        SaleType.TimedSale7_2xChanceToWinJackpot or SaleType.TimedSale10_2xTournamentWinning => 120,
        SaleType.TimedSale2_Tournament or SaleType.TimedSale14_2xVaultContributions or SaleType.TimedSale15_50pctVaultPurchase
            or SaleType.TimedSale18_2xLevelBoost => 240,
        SaleType.TimedSale13_VipStatusBoost => 1440,
        SaleType.TimedSale16_2hourPower => 2880,
        SaleType.TimedSale19_LeaguePowerPlay => LeaguesPowerPlay.extension,
        _ => 0,
    };

    /// <summary>Whether a credit pack at this price is the tournament's offer, which then ends.</summary>
    internal bool TakeTournamentSale(float price)
    {
        if (!isTournamentSaleActived || tournamentPricePoint <= 0 || tournamentPricePoint != price) return false;
        (isTournamentSaleActived, tournamentPricePoint) = (false, 0);
        return true;
    }

    protected override void AwakeLogic()
    {
        Object.Keep();
        if (Prefs.HasKey(EndsKey)) TakeOverEnds();
    }

    protected override void OnPause(bool paused)
    {
        if (paused && !InAppPurchasesManager.inPurchaseIntent) PerkReminder.Schedule(GetAllActiveTimedSales());
    }

    // asked in every spin, so it allocates nothing
    static TimedSale? RunningOf(SaleType type)
    {
        foreach (var perk in Entries)
            if (perk.saleType == type && perk.LimitedTimeActive) return perk;
        return null;
    }

    void DelayedCreateNew() => SalesHandler.Instance.Reset();

    /// <summary>Earlier versions stored only when each perk ends.</summary>
    static void TakeOverEnds()
    {
        var now = DateTimeCheat.UtcNow;
        foreach (var (name, stored) in Json.Deserialize(Prefs.GetString(EndsKey)) as Dictionary<string, object?> ?? [])
        {
            if (!Enum.TryParse<SaleType>(name, out var type) || !StoredText.TryDate(Json.TextOf(stored), out var end) || end <= now) continue;
            Entries.Add(new() { saleType = type, startDate = now, durationInMinutes = (int)Math.Ceiling((end - now).TotalMinutes) });
        }
        Prefs.DeleteKey(EndsKey);
        PerkRecord.Current.Save();
    }
}
