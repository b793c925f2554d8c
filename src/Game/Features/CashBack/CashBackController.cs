namespace Brightwin;

/// <summary>The credits bought in the week that is paid next, and in the one after it.</summary>
public sealed class CashBackRecord : StoredRecord<CashBackRecord>
{
    [Stored("cashback_credits")] public decimal cashBackCredits;
    [Stored("cashback_credits_next")] public decimal cashBackCreditsNextWeek;

    /// <summary>In local time; none until something was bought or collected.</summary>
    [Stored("cashback_date")] public DateTime? cashBackCollectTime;

    /// <summary>A last-chance package has made it collectable, whatever date a wrong clock gave that moment.</summary>
    [Stored("cashback_open")] public bool isOpen;

    [Stored("cashback_running")] public RunningTime running = new();

    /// <summary>From earlier versions: when that week was first seen to begin later than today.</summary>
    [Stored("cashback_seen_ahead")] public DateTime? seenAhead;

    /// <summary>Another week counts from now on, though it may have the date of one that is over.</summary>
    public void TurnTo(DateTime collectTime) => (cashBackCollectTime, running) = (collectTime, new());
}

/// <summary>From each Friday on, a VIP can collect a share of the credits bought in the week before. It waits for a week.</summary>
public sealed class CashBackController : MonoSingleton<CashBackController>, IFeature
{
    public const VipTiers.TierName MinimalUnlockTier = VipTiers.TierName.bronze;

    const DayOfWeek CASHBACK_DAY = DayOfWeek.Friday;
    const decimal Percent = 100;

    static readonly TimeSpan week = TimeSpan.FromDays(7);

    /// <summary>For who asks by the manager's name. The cash back itself asks <see cref="IsCashBackUnlocked"/>.</summary>
    public bool IsAvailable => false;

    public static bool IsCashBackUnlocked => VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevel()) >= MinimalUnlockTier;

    /// <summary>Since when what is due now can be collected.</summary>
    public static DateTime CashBackWeek => Today.CollectTime;

    public static bool IsCashBackAvailable => CashBackRemainingTime <= TimeSpan.Zero;

    public static TimeSpan CashBackRemainingTime => CashBackRecord.Current.isOpen ? TimeSpan.Zero : Today.CollectTime - DateTimeCheat.Now;

    public static decimal CashBackCurrAmount => Today.Credits * VipHandler.BenefitsOf().cashback_pct / Percent;

    static DateTime NextFriday => FridayAfter(DateTimeCheat.Now);

    /// <summary>How it stands today: weeks that have passed uncollected are left out. Nothing is stored by it, for the clock may be wrong.</summary>
    static (decimal Credits, decimal CreditsNextWeek, DateTime CollectTime) Today
    {
        get
        {
            var (record, collectTime) = (CashBackRecord.Current, CollectTime);
            var overdue = DateTimeCheat.Now - collectTime;
            if (overdue <= week) return (record.cashBackCredits, record.cashBackCreditsNextWeek, collectTime);
            return (overdue <= 2 * week ? record.cashBackCreditsNextWeek : 0, 0, NextFriday - week);
        }
    }

    static DateTime CollectTime
    {
        get
        {
            var record = CashBackRecord.Current;
            if (record.cashBackCollectTime is not { } noted) return TimeTool.GetNextWeekday(Moments.Beginning.ToLocalTime().Date, CASHBACK_DAY);
            var weekBegan = DateTime.SpecifyKind(noted - week, DateTimeKind.Local).ToUniversalTime();
            if (record.seenAhead is { } seen) (record.running, record.seenAhead) = (RunningTime.Ahead(weekBegan, seen), null);
            // one week to buy, one to collect, and one for what was bought in that
            var begun = record.running.Begun(weekBegan, 3 * week, DateTimeCheat.UtcNow);
            return begun == weekBegan ? noted : FridayAfter(begun.ToLocalTime());
        }
    }

    /// <summary>Pays what is due, which may be nothing, and begins the next week.</summary>
    public static void CollectCashBackAmount(decimal amount, float showIn = 0) => Wallet.PayOnce(amount, "FridayCashBack", Claim, showIn);

    /// <summary>A last-chance package counts twice: it can be collected on at once, and again with the next week.</summary>
    internal static void AddCashBackCredits(PurchasesHandler handler, PurchaseModel purchase)
    {
        var record = CashBackRecord.Current;
        (record.cashBackCredits, record.cashBackCreditsNextWeek, var collectTime) = Today;
        // a week that is seen to begin later than today keeps its date, for the clock may be behind
        if (record.running.hasRunOut || !(record.cashBackCollectTime - week > DateTimeCheat.Now)) record.TurnTo(collectTime);
        if (purchase.ContainsInstruction(PurchaseCommands.CashBack_LastChance_Purchased))
        {
            record.cashBackCreditsNextWeek += record.cashBackCredits;
            (record.cashBackCredits, record.isOpen) = (purchase.Credits, true);
            record.TurnTo(Moments.Beginning.ToLocalTime());
        }

        if (IsCashBackAvailable) record.cashBackCreditsNextWeek += purchase.Credits;
        else record.cashBackCredits += purchase.Credits;
        record.Save();
    }

    /// <summary>
    /// A last-chance package wasn't bought after all: the offer comes back, or it would be gone until the next empty week. Who has
    /// one may have collected its cash back before he closes the receipt.
    /// </summary>
    public static bool IsLastChanceLeft(Notification storeClose) =>
        storeClose.Get<PurchaseModel>("lastPurchase") is { IsGranted: false } purchase && purchase.ContainsInstruction(PurchaseCommands.CashBack_LastChance_Purchased)
        && !App.Purchases.Awaited.Contains(purchase) && !IsCashBackAvailable;

    protected override void InitMonoSingleton()
    {
        FD.RegisterManager(this);
        NotificationCenter.Observe(this, News.OnStoreClose);
    }

    void OnStoreClose(Notification note)
    {
        if (IsLastChanceLeft(note)) ConnectionlessPopupManager.EnableWindow<CashBackLastChancePopup>();
    }

    static bool Claim()
    {
        if (!IsCashBackAvailable) return false;
        var record = CashBackRecord.Current;
        (record.cashBackCredits, record.cashBackCreditsNextWeek, record.isOpen) = (Today.CreditsNextWeek, 0, false);
        record.TurnTo(NextFriday);
        record.Save();
        return true;
    }

    static DateTime FridayAfter(DateTime day) => TimeTool.GetNextWeekday(day.Date.AddDays(1), CASHBACK_DAY);
}
