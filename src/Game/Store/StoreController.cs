namespace Brightwin;

/// <summary>The store's knowledge of the player's purchases.</summary>
public static class StoreController
{
    static readonly PerGame<DateTime> last = new(DateTime.MinValue);

    public static ref DateTime lastPurchaseDate => ref last.Value;

    /// <summary>Whether so many whole days have passed since the last purchase.</summary>
    public static bool IsEnoughLapsedDaysFromLastPurchase(int lapsedDays) =>
        (int)(DateTimeCheat.UtcNow - lastPurchaseDate).TotalDays > lapsedDays - 1;
}
