namespace Brightwin;

/// <summary>The credits that lie on the table of the card gamble. They are stored, so that a game that ends there loses none.</summary>
public sealed class DoubleUpStake : StoredRecord<DoubleUpStake>
{
    const string Source = "DoubleUp";
    const float SecondsUntilShown = 0.2f;

    [Stored("DoubleUpOpenStake")] public decimal amount;

    /// <summary>Moves the last win from the balance to the table, as far as the player still has it.</summary>
    public void PutUp()
    {
        var offered = Math.Clamp(DoubleUpState.last_awarded_amount, 0, App.Player.credits);
        DoubleUpState.last_awarded_amount = 0;
        // no price that goes beside the win, as in Spend: it is the win itself, and its coins bring nothing more
        using var write = Prefs.InOneWrite();
        amount += offered;
        Wallet.Take(offered, Source);
    }

    public void PayBack()
    {
        if (amount > 0) Wallet.Pay(amount, Source, claim: () => amount = 0, SecondsUntilShown);
    }

    /// <summary>The stake goes to the balance, unless the window that has lost it still shows and lays it on the table again.</summary>
    internal static void PayLateSecondChance(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (purchase.SaleType != SaleType.TimedSale3_DoubleUp || !StoredText.TryDecimal(purchase.ExtraInfo, out var lost)) return;
        if (Find.One<DoubleUpManager>()?.IsBoughtBackBy(purchase) != true) Wallet.Pay(lost, Source);
    }
}
