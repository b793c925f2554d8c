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
        Wallet.Spend(offered, Source, deliver: () => amount += offered);
    }

    public void PayBack()
    {
        if (amount > 0) Wallet.Pay(amount, Source, claim: () => amount = 0, SecondsUntilShown);
    }

    /// <summary>A second chance may be paid for when its window has long gone; the stake then goes to the balance.</summary>
    internal static void PayLateSecondChance(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (purchase.SaleType != SaleType.TimedSale3_DoubleUp || Find.One<DoubleUpManager>() is { AwaitsSecondChance: true }) return;
        if (StoredText.TryDecimal(purchase.ExtraInfo, out var lost)) Wallet.Pay(lost, Source);
    }
}
