namespace Brightwin;

/// <summary>When the common screens offer a sale.</summary>
public enum SaleMoment { Replay, SecondChance, OutOfCredits, FirstPurchase }

/// <summary>The way to the sales, which SaleWindowManager shows.</summary>
public static class SaleOffers
{
    internal static readonly KindTable<SaleMoment, Func<decimal, bool>> windows = new("sales by their moment");

    internal static readonly QuestionTable shown = new("a sale is shown");

    public static bool AreShown => shown.IsTrue();

    /// <summary>False when there is nothing to offer.</summary>
    /// <param name="stake">What the player has lost and could win back.</param>
    public static bool Show(SaleMoment moment, decimal stake = 0) => windows.Of(moment)(stake);
}
