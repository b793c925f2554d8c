using System.Globalization;

namespace Brightwin;

/// <summary>What the vaults before the present one have left behind.</summary>
public sealed class VaultRecord : StoredRecord<VaultRecord>
{
    [Stored("vault_max_reminded")] public bool VaultMaxReminded;

    /// <summary>Of the vaults bought last, the oldest first.</summary>
    [Stored("vault_last_three_prices")] public List<float> lastThreeVaultPrices = [];

    [Stored("vault_prize_creation_date", IsPast = true)] public DateTime? created;

    /// <summary>The present vault has grown before the player's first purchase.</summary>
    [Stored("vault_filled_by_non_payer")] public bool filledByNonPayer;

    /// <summary>Vaults that ended unbought since the last one was bought.</summary>
    [Stored("vault_prize_reset_count")] public int resetCount;

    [Stored("vault_highest_purchased")] public float highestPurchased;

    /// <summary>The full vault of which the player was to be reminded is no more, or isn't full any longer.</summary>
    public void EndReminder()
    {
        if (VaultMaxReminded) LocalNotificationsPlugin.KillNotification(NotificationType.THE_VAULT);
        VaultMaxReminded = false;
    }
}

/// <summary>The rules that both kinds of vault share: what it is worth, and how one follows another.</summary>
public abstract class VaultEconomy
{
    protected const int NON_PURCHASER_PRICE_INDEX = 1, LOWEST_VAULT_PRICE_INDEX = 0;
    protected const string VAULT_VERSION = "vault_version";

    const int LoggedLines = 15, DollarsOfPack = 2, EndingHour = 17;
    const decimal OfferFactor = 1.5m;

    static readonly PerGame<Queue<string>> logicLogs = new(() => []);

    VaultPack? vault;

    /// <summary>Cheapest first.</summary>
    public static IReadOnlyList<VaultPackage> VaultEconomyPackages { get; } =
        [.. PackageDefinitions.VaultPrices.Select((price, i) => new VaultPackage($"id_vault{i + 1}", price))];

    /// <summary>For staff: how the latest contributions and prices came about.</summary>
    public static Queue<string> DebugLogicLogs => logicLogs.Value;

    public abstract int Version { get; }

    public VaultPack Pack => vault ?? throw new InvalidOperationException("The vault's economy hasn't been opened.");

    /// <summary>What buying the vault would pay now, in whole credits, as it is shown.</summary>
    public decimal CurrentPrizeAmount => Math.Round(Pack.CurrentPrizeAmount * (IsPlus50Percent ? OfferFactor : 1), MidpointRounding.AwayFromZero);

    public static bool IsPlus50Percent => Perks.IsOn(SaleType.TimedSale15_50pctVaultPurchase) || Perks.IsOn(BenefitType.VaultPurchases);

    /// <summary>The prize's worth in whole dollars.</summary>
    public decimal Value => Math.Round(DollarsOfPack * CurrentPrizeAmount / CreditPacks.First);

    public TimeSpan TimeLeft => Pack.TimeLeft;

    /// <summary>How full it is, from 1 to 8; 0 for a vault that is never full.</summary>
    public virtual int VaultProgress => 0;

    public virtual bool GrowsWithPurchases => false;

    public virtual bool PrizeMaxedOut => false;

    /// <summary>It holds at least twice what it began with.</summary>
    public virtual bool PrizeIsHuge => false;

    public virtual bool ShouldShowValueBadge => false;

    public virtual bool ShouldShowCriticalMassVaultIcon => false;

    public virtual bool ShouldShowDaysRemaining => false;

    public virtual bool ShouldShowTimer => false;

    protected static VaultRecord Record => VaultRecord.Current;

    protected static bool IsPayer => App.Player.TotalPurchase > 0;

    public static VaultEconomy Open(int version)
    {
        VaultEconomy economy = version == 8 ? new VaultEconomy_v8() : new VaultEconomy_v9();
        economy.vault = economy.Load();
        if (economy.vault is null) economy.BeginVault();
        economy.CheckVaultReset();
        economy.UpdateVaultPrice();
        return economy;
    }

    /// <summary>The first package that costs exactly that, else the cheapest.</summary>
    public static int GetVaultEconomyIndexFromPricePoint(float price) => Math.Max(IndexWhere(package => package.price == price, -1), LOWEST_VAULT_PRICE_INDEX);

    /// <summary>What a new vault of that package holds for this player.</summary>
    public decimal GetDefaultPrizeAmount(int index) => CreditPacks.First * DefaultPacks(index) * (1 + (decimal)VipHandler.GetPurchasePercentWithoutFirst());

    /// <summary>The packages with all that this economy knows of them.</summary>
    public virtual IReadOnlyList<VaultPackage> GetPurchasePackages() => VaultEconomyPackages;

    public virtual void CheckVaultReset() { }

    /// <summary>Comes at the start and after every purchase.</summary>
    public virtual void UpdateVaultPrice() { }

    /// <summary>What was added while the payment was on its way was not bought, and goes into the next vault.</summary>
    /// <param name="addedWhenOffered">The vault's <see cref="VaultPack.AddedEver"/> at the offer, if that is known.</param>
    public void HandleVaultPurchaseCollected(float pricePaid, decimal? addedWhenOffered = null)
    {
        var unsold = Math.Min(Pack.AddedEver - (addedWhenOffered ?? Pack.AddedEver), Pack.AdditionalPrizeAmount);
        var filledByNonPayer = Record.filledByNonPayer;
        NoteBought(pricePaid);
        BeginVault();
        if (unsold <= 0) return;
        Record.filledByNonPayer = filledByNonPayer;
        Record.Save();
        Pack.AdditionalPrizeAmount = unsold;
        Pack.SaveToPlayerPrefs();
    }

    /// <summary>An award goes in whole, whatever the vault holds.</summary>
    public void AddAward(decimal amount)
    {
        CheckVaultReset();
        TraceLogic();
        Trace($"Contribution: Award. Vault Prize Add = {amount:#,##0}");
        Grow(amount);
    }

    /// <summary>Adds the vault's share of a spin's price or of a purchase's credits, and tells it.</summary>
    public decimal Contribute(decimal amount, bool isSpin)
    {
        CheckVaultReset();
        TraceLogic();
        var share = GetCreditsToAdd(amount, isSpin) * (Perks.IsOn(SaleType.TimedSale14_2xVaultContributions) ? 2 : 1);
        if (isSpin) share = Capped(share);
        Grow(share);
        return share;
    }

    /// <summary>For staff.</summary>
    public void MakeHugePrize() => Pack.AdditionalPrizeAmount = Pack.DefaultPrizeAmount;

    /// <summary>For staff.</summary>
    public void AddTenPercentPrize() => Pack.AdditionalPrizeAmount += 0.1m * Pack.CurrentPrizeAmount;

    protected virtual VaultPack? Load() => VaultPack.LoadSavedVaultPack(Version);

    /// <summary>The package of a new vault.</summary>
    protected abstract int ChooseIndexForVault();

    /// <summary>What a new vault of that package holds, in first credit packs.</summary>
    protected abstract decimal DefaultPacks(int index);

    protected abstract decimal GetCreditsToAdd(decimal amount, bool isSpin);

    protected virtual decimal Capped(decimal share) => share;

    protected abstract void NoteBought(float price);

    protected void BeginVault()
    {
        var tomorrow = DateTimeCheat.Now.Date.AddDays(1);
        var ends = TimeTool.GetNextWeekday(tomorrow, DayOfWeek.Saturday).AddHours(EndingHour);
        var index = ChooseIndexForVault();
        vault = PackOf(index, GetDefaultPrizeAmount(index), ends);
        (Record.filledByNonPayer, Record.created) = (false, DateTimeCheat.UtcNow);
        Record.EndReminder();
        Record.Save();
        Save(vault);
    }

    protected VaultPack PackOf(int index, decimal defaultPrize, DateTime ends) => new()
    {
        pack_info_from_packagesmanager = GetPurchasePackages()[index],
        PricePointIndex = index,
        DefaultPrizeAmount = defaultPrize,
        AddedEver = vault?.AddedEver ?? 0,
        ExpirationDate = ends,
        version = Version,
    };

    protected void Save(VaultPack pack)
    {
        Prefs.SetInt(VAULT_VERSION, Version);
        pack.SaveToPlayerPrefs();
    }

    protected static int IndexWhere(Predicate<VaultPackage> suits, int otherwise)
    {
        for (var i = LOWEST_VAULT_PRICE_INDEX; i < VaultEconomyPackages.Count; i++)
            if (suits(VaultEconomyPackages[i])) return i;
        return otherwise;
    }

    protected static void Trace(FormattableString line)
    {
        if (!CompanyDevices.CompanyDevice) return;
        DebugLogicLogs.Enqueue(line.ToString(CultureInfo.InvariantCulture));
        if (DebugLogicLogs.Count > LoggedLines) DebugLogicLogs.Dequeue();
    }

    /// <param name="tier">The row of the table that sets the vault's share.</param>
    protected static void TraceTier(object tier)
    {
        if (CompanyDevices.CompanyDevice) Trace($"<color=#FA012D>Pack for Contribution Calculation: {RecordJson.Write(tier)}</color>");
    }

    protected static void TraceNewTier(float scale) => Trace($"<color=#EBE18A>PREDICTED SCALE ({scale:0.00}) TIPS OVER TO NEW TIER. Recalculating...</color>");

    void TraceLogic() => Trace($"=============(v{Version} = v{Version} logic)=============");

    void Grow(decimal amount)
    {
        if (amount > 0 && !IsPayer && !Record.filledByNonPayer)
        {
            Record.filledByNonPayer = true;
            Record.Save();
        }
        Pack.AdditionalPrizeAmount += amount;
        Pack.AddedEver += Math.Max(amount, 0);
        Pack.SaveToPlayerPrefs();
    }
}
