namespace Brightwin;

/// <summary>The store's free gift, which comes again a few minutes after it was collected.</summary>
public sealed class StoreGiftManager : StoredRecord<StoreGiftManager>
{
    const int UsualSeconds = 720;
    const decimal UsualDenominator = 400;

    [Stored("strgft_lstcllct")] public DateTime NextCollectTime;

    public static bool ReadyToCollect => GetTimeSpanRemaining() < TimeSpan.Zero;

    static int ResetSeconds => App.Knobs?.GetStoreGiftResetSeconds() ?? UsualSeconds;

    static decimal BaseDenominator => App.Knobs?.GetStoreGiftDenominator() is > 0 and var sent ? sent : UsualDenominator;

    /// <summary>Negative once the gift is ready.</summary>
    public static TimeSpan GetTimeSpanRemaining()
    {
        Current.NextCollectTime = Moments.Mend(Current.NextCollectTime, TimeSpan.FromSeconds(ResetSeconds));
        return Current.NextCollectTime - DateTimeCheat.UtcNow;
    }

    public static decimal GetCollectAmount() => CreditPacks.First / BaseDenominator;

    /// <summary>Pays the gift if it is ready; the caller shows the balance.</summary>
    public static bool HandleCollect() => Wallet.PayOnce(GetCollectAmount(), "Store Gift", Claim, Wallet.ShownByCaller);

    static bool Claim()
    {
        if (!ReadyToCollect) return false;
        Current.NextCollectTime = DateTimeCheat.UtcNow.AddSeconds(ResetSeconds);
        return true;
    }
}
