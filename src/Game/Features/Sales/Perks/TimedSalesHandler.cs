namespace Brightwin;

/// <summary>Owns the player's perks: grants, extends and removes them, and tells the features whether theirs runs.</summary>
public sealed class TimedSalesHandler : DefaultHandler<TimedSalesHandler>
{
    const string EndsKey = "perk_ends", OldestKey = "saved_time_sales", LTOPurchased = "LTOPurchased";
    const float SecondsToNextSale = 3, UsualPrice = 1.99f;
    const int MinutesOfAll = 60, MinutesMoreOfAll = 63, MinutesOfHour = 60;

    /// <summary>Open windows follow the end of a perk within that, also when a frame takes long.</summary>
    static readonly TimeSpan timeToReadOffer = TimeSpan.FromSeconds(5);

    /// <summary>All credit packs at the price of the tournament's offer come with the sales' share on top.</summary>
    public bool isTournamentSaleActived => tournamentPricePoint > 0;

    /// <summary>That price; 0 without such an offer.</summary>
    public float tournamentPricePoint { get => PackageOffer.SharedPrice; set => PackageOffer.SharedPrice = value; }

    public bool IsFeatureEnabled => SalesHandler.IsEnabled;

    static List<TimedSale> Entries => PerkRecord.Current.activeTimedSales;

    public bool IsTimedSaleActive(SaleType type) => RunningOf(type) is not null;

    // there is no handler while the game quits
    internal static bool IsPerkOn(SaleType type) => Instance is { } perks && perks.IsTimedSaleActive(type);

    /// <summary>It runs, or ended while the player may have read an offer that counts on it.</summary>
    internal static bool IsPerkOffered(SaleType type) =>
        Entries.Exists(perk => perk.saleType == type && !perk.isVipPerk && perk.GetRemainingActiveTime() > -timeToReadOffer);

    /// <summary>Zero for a perk that doesn't run.</summary>
    public TimeSpan GetRemainingTimeForLTO(SaleType type) => RunningOf(type)?.GetRemainingActiveTime() ?? TimeSpan.Zero;

    public bool IsAnyTimedSaleActive() => Entries.Exists(perk => perk.LimitedTimeActive);

    /// <summary>The perks that run, the one that ends first before the others.</summary>
    public List<TimedSale> GetAllActiveTimedSales(bool includeVipPerk = false) =>
        [.. Entries.Where(perk => perk.LimitedTimeActive && (includeVipPerk || !perk.isVipPerk)).OrderBy(perk => perk.GetRemainingActiveTime())];

    public TimedSale? GetFirstActiveLTO(bool includeVipPerk = false) => GetAllActiveTimedSales(includeVipPerk).FirstOrDefault();

    /// <summary>The one that ends first, or has ended and not been cleared away yet.</summary>
    public static TimedSale? GetMostRecentToExpirePerk() => Entries.MinBy(perk => perk.GetRemainingActiveTime());

    /// <summary>The perks that run, the one that ends last before the others.</summary>
    public List<TimedSale> GetActiveTimedSalesOrderByRemainTime(bool includeVipPerk) => [.. Enumerable.Reverse(GetAllActiveTimedSales(includeVipPerk))];

    public List<SaleType> GetActiveTimedSalesIdOrderByRemainTime() => GetActiveTimedSalesOrderByRemainTime(includeVipPerk: true).ConvertAll(perk => perk.saleType);

    public static List<TimedSale> GetTimedSalesByType(SaleType type) => Entries.FindAll(perk => perk.saleType == type);

    /// <summary>What the player can be offered today.</summary>
    public static IReadOnlyList<SaleType> GetAllPossibleTimedSales() => SalesHandler.GameTimedSalesPerks;

    /// <summary>Those among the given kinds that the player has no perk of.</summary>
    public static List<SaleType> GetAllNonActiveAvailableSales(IEnumerable<SaleType> allowedTimeSales) =>
        [.. allowedTimeSales.Where(type => !Entries.Exists(perk => perk.saleType == type && !perk.isVipPerk))];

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
        if (RunningOf(type) is not { } perk) Enter(perk = new() { saleType = type, startDate = Moments.Beginning });

        long minutes = minutesToGrant == 0 ? ChooseDurationForSaleType(type) : minutesToGrant;
        perk.durationInMinutes = (int)Math.Min(perk.durationInMinutes + minutes, int.MaxValue);
        if (salePrice > 0) perk.pricePoint = salePrice;
        PerkRecord.Current.counterTimedSales[type.ToString()] = GetTimeSalesPurchasedCount(type) + 1;
        PerkRecord.Current.Save();

        BroadcastLTOPurchased();
        CallLater(nameof(DelayedCreateNew), SecondsToNextSale);
        NotificationCenter.Post(News.OnPerkGranted, this);
    }

    /// <summary>Gives a perk that isn't counted: one of its own for VIPs, else whole hours more on a perk that runs.</summary>
    public void GiveFreePerk(SaleType type, int minutes, bool isVipPerk)
    {
        if (!isVipPerk && IsTimedSaleActive(type)) ExtendLTO(minutes / MinutesOfHour, type);
        else Add(new() { saleType = type, startDate = Moments.Beginning, durationInMinutes = minutes, isVipPerk = isVipPerk, pricePoint = SalePrices.ChoosePriceForTimedSale(type) });
        BroadcastLTOPurchased();
    }

    /// <summary>Lengthens the perk of a kind that runs, or else the first, and notes a new price if there is one.</summary>
    public static void ExtendLTO(int hours, SaleType type, float pricePoint = 0)
    {
        if ((RunningOf(type) ?? Entries.Find(entry => entry.saleType == type)) is not { } perk) return;
        perk.durationInMinutes += hours * MinutesOfHour;
        if (pricePoint > 0) perk.pricePoint = pricePoint;
        PerkRecord.Current.Save();
    }

    /// <summary>Gives every perk that is on offer for an hour, or that much more.</summary>
    public void UnlockAllPerks(float salePricePoint)
    {
        foreach (var type in GetAllPossibleTimedSales())
        {
            if (type == SaleType.TimedSale19_LeaguePowerPlay)
            {
                GrantSale(type, MinutesOfAll);
                continue;
            }
            var minutes = RunningOf(type) is { } running ? running.GetRemainingTimeInMinutes() + MinutesMoreOfAll : MinutesOfAll;
            Entries.RemoveAll(perk => perk.saleType == type && !perk.isVipPerk);
            Add(new() { saleType = type, startDate = Moments.Beginning, durationInMinutes = minutes, pricePoint = salePricePoint });
        }
        BroadcastLTOPurchased();
    }

    public void RemoveSale(SaleType type)
    {
        if (Entries.RemoveAll(perk => perk.saleType == type) > 0) PerkRecord.Current.Save();
    }

    public void QAHACK_resetAllLTO() => Reset(_ => true);

    public void QAHACK_resetVIPLTO() => Reset(perk => perk.isVipPerk);

    public void QAHACK_resetNORMALLTO() => Reset(perk => !perk.isVipPerk);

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

    protected override void AwakeLogic()
    {
        Object.Keep();
        if (Prefs.HasKey(EndsKey)) TakeOverEnds();
        if (Prefs.HasKey(OldestKey)) TakeOverSales();
    }

    protected override void OnPause(bool paused)
    {
        if (paused && !InAppPurchasesManager.inPurchaseIntent) PerkReminder.Schedule(GetAllActiveTimedSales());
    }

    // asked in every spin, so it allocates nothing
    static TimedSale? RunningOf(SaleType type)
    {
        foreach (var perk in Entries)
            if (perk.saleType == type && !perk.isVipPerk && perk.LimitedTimeActive) return perk;
        return null;
    }

    static void Add(TimedSale perk)
    {
        Enter(perk);
        PerkRecord.Current.Save();
    }

    static void Enter(TimedSale perk)
    {
        Entries.RemoveAll(entry => entry.saleType == perk.saleType && entry.isVipPerk == perk.isVipPerk && !entry.LimitedTimeActive);
        Entries.Add(perk);
    }

    static void Reset(Predicate<TimedSale> goes)
    {
        if (Entries.Exists(perk => perk.IsLeagueSale && goes(perk))) LeaguesManager.Instance?.PowerPlay.End();
        Entries.RemoveAll(goes);
        PerkRecord.Current.Save();
    }

    void BroadcastLTOPurchased()
    {
        NotificationCenter.Post(LTOPurchased, this);
        MachineStateManager_03.Instance?.OnCheckMachineButtonStates();
    }

    void DelayedCreateNew() => SalesHandler.Instance.Reset();

    /// <summary>The first versions stored each perk as a text of its own, with an end and no start.</summary>
    static void TakeOverSales()
    {
        try
        {
            foreach (var text in (Json.Deserialize(Prefs.GetString(OldestKey)) as List<object?> ?? []).OfType<string>())
            {
                var sale = Sale.Decode(new(Json.Deserialize(text) as Dictionary<string, object?>));
                var minutes = Math.Ceiling(sale.RemainingTimeSaleBtn.TotalMinutes);
                if (minutes <= 0 || !Sale.IsPerkByType(sale.saleType)) continue;
                Entries.Add(new() { saleType = sale.saleType, pricePoint = sale.pricePoint, startDate = DateTimeCheat.UtcNow, durationInMinutes = (int)Math.Min(minutes, int.MaxValue) });
            }
        }
        catch (FormatException e)
        {
            Log.Warn($"The perks of an early version can't be read and are dropped. {e.Message}");
        }
        Prefs.DeleteKey(OldestKey);
        PerkRecord.Current.Save();
    }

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
