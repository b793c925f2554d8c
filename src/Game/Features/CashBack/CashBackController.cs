namespace Brightwin;

/// <summary>The credits bought in the week that is paid next, and in the one after it.</summary>
public sealed class CashBackRecord : StoredRecord<CashBackRecord>
{
    [Stored("cashback_credits")] public decimal cashBackCredits;
    [Stored("cashback_credits_next")] public decimal cashBackCreditsNextWeek;

    /// <summary>In local time; none until something was bought or collected.</summary>
    [Stored("cashback_date")] public DateTime? cashBackCollectTime;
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

    public static bool IsCashBackAvailable => CashBackRemainingTime <= TimeSpan.Zero;

    public static TimeSpan CashBackRemainingTime => CollectTime - DateTimeCheat.Now;

    public static decimal CashBackCurrAmount => Record.cashBackCredits * VipHandler.BenefitsOf().cashback_pct / Percent;

    static DateTime CollectTime => Record.cashBackCollectTime ?? TimeTool.GetNextWeekday(DateTimeCheat.Now.Date, CASHBACK_DAY);

    static DateTime NextFriday => TimeTool.GetNextWeekday(DateTimeCheat.Now.Date.AddDays(1), CASHBACK_DAY);

    /// <summary>As it stands today: weeks that have passed uncollected are dropped.</summary>
    static CashBackRecord Record
    {
        get
        {
            var record = CashBackRecord.Current;
            // a clock that was ahead has noted a Friday that is too far away
            if (record.cashBackCollectTime > NextFriday.AddDays(1)) record.cashBackCollectTime = NextFriday;
            var overdue = DateTimeCheat.Now - record.cashBackCollectTime;
            if (overdue is null || overdue <= week) return record;

            if (overdue > 2 * week) record.cashBackCreditsNextWeek = 0;
            MoveOn(record, NextFriday - week);
            return record;
        }
    }

    /// <summary>Pays what is due, which may be nothing, and begins the next week.</summary>
    public static void CollectCashBackAmount(decimal amount) => Wallet.PayOnce(amount, "FridayCashBack", Claim);

    /// <summary>A last-chance package counts twice: it can be collected on at once, and again with the next week.</summary>
    internal static void AddCashBackCredits(PurchasesHandler handler, PurchaseModel purchase)
    {
        var record = Record;
        record.cashBackCollectTime = CollectTime;
        if (purchase.ContainsInstruction(PurchaseCommands.CashBack_LastChance_Purchased))
        {
            record.cashBackCreditsNextWeek += record.cashBackCredits;
            (record.cashBackCredits, record.cashBackCollectTime) = (purchase.Credits, DateTimeCheat.Now);
        }

        if (IsCashBackAvailable) record.cashBackCreditsNextWeek += purchase.Credits;
        else record.cashBackCredits += purchase.Credits;
        record.Save();
    }

    protected override void InitMonoSingleton() => FD.RegisterManager(this);

    static bool Claim()
    {
        if (!IsCashBackAvailable) return false;
        MoveOn(Record, NextFriday);
        return true;
    }

    static void MoveOn(CashBackRecord record, DateTime collectTime)
    {
        (record.cashBackCredits, record.cashBackCreditsNextWeek, record.cashBackCollectTime) = (record.cashBackCreditsNextWeek, 0, collectTime);
        record.Save();
    }
}
