namespace Brightwin;

public enum ReceiptType { PURCHASE, AWARD, GIFT }

/// <summary>One line of a receipt.</summary>
/// <param name="Scale">How large its picture is: the place of the package among its kind.</param>
public sealed record ConsumableAmountPair(Consumable Key, decimal Value, int Scale = 1, ReceiptType ReceiptType = ReceiptType.PURCHASE);
