namespace Brightwin;

/// <summary>Sizes of the credit packs that are sold. The first is the unit of most rewards and prices.</summary>
public static class CreditPacks
{
    static readonly PerGame<Dictionary<float, decimal>> sizes = new(() => []);

    /// <summary>Credits of the first pack.</summary>
    public static decimal First => UpTo(0);

    /// <summary>Credits of the last pack before the first dearer one; the first pack counts whatever it costs.</summary>
    public static decimal UpTo(float price)
    {
        if (sizes.Value.TryGetValue(price, out var known)) return known;
        var count = PackagesManager.GetCreditsForGame().Count;
        var next = 1;
        while (next < count && PackagesManager.GetPriceByIndex(PackagesManager.CREDITS, next) <= price) next++;
        var size = PackagesManager.GetCreditsAmountByIndex(PackagesManager.CREDITS, next - 1);
        // a catalogue that isn't there yet is asked again
        if (size > 0) sizes.Value[price] = size;
        return size;
    }
}
