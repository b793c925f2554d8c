using System.Globalization;

namespace Brightwin;

/// <summary>What spins of the multiplier wheel cost: the greater the prize, the dearer the credit pack that they come with.</summary>
public static class MultiplierWheelPrices
{
    const float MAX_PURCHASE_PRICE = 199.99f;

    /// <summary>Each price with the prize, in first credit packs, below which it is asked.</summary>
    static readonly IReadOnlyList<(float Price, decimal Packs)> builtIn =
        [(1.99f, 0.5m), (4.99f, 1.375m), (9.99f, 3), (19.99f, 6.25m), (49.99f, 16.25m), (99.99f, 35), (MAX_PURCHASE_PRICE, 75)];

    public static decimal HighestPrize => winThresholdPrice.First(row => row.Price == MAX_PURCHASE_PRICE).Packs * CreditPacks.First;

    static IReadOnlyList<(float Price, decimal Packs)> winThresholdPrice => FromKnobs() ?? builtIn;

    public static float PricePoint(decimal prize) =>
        winThresholdPrice.FirstOrDefault(row => row.Packs * CreditPacks.First > prize, (MAX_PURCHASE_PRICE, 0)).Item1;

    /// <summary>Null for a table that can't be read or doesn't say where the wheel ends.</summary>
    static List<(float Price, decimal Packs)>? FromKnobs()
    {
        List<(float Price, decimal Packs)> rows = [];
        foreach (var (key, value) in App.Knobs?.getGameplayKnobs().getDictionary("mult_wheel_prices") ?? [])
        {
            if (!float.TryParse(key, NumberStyles.Any, CultureInfo.InvariantCulture, out var price) || !StoredText.TryDecimal(Json.TextOf(value), out var packs)) return null;
            rows.Add((price, packs));
        }
        return rows.Exists(row => row.Price == MAX_PURCHASE_PRICE) ? rows : null;
    }
}
