namespace Brightwin;

/// <summary>When the player has bought something, as offers and luck go by it.</summary>
public static class PurchaseHistory
{
    const string LAST_PURCHASE_DATE = "LastPurchaseDate";

    /// <summary>For a player who never bought, the moment when it was first asked for.</summary>
    public static DateTime lastPurchaseDate
    {
        get
        {
            if (!Prefs.HasKey(LAST_PURCHASE_DATE)) lastPurchaseDate = DateTimeCheat.UtcNow;
            return StoredTimes.StoredTime(LAST_PURCHASE_DATE);
        }
        set => StoredTimes.Store(LAST_PURCHASE_DATE, value);
    }

    /// <summary>Whether so many whole days have passed since the last purchase.</summary>
    public static bool IsEnoughLapsedDaysFromLastPurchase(int lapsedDays) => (int)(DateTimeCheat.UtcNow - lastPurchaseDate).TotalDays >= lapsedDays;
}
