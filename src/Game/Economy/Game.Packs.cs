namespace Brightwin;

/// <summary>Sizes of the credit packs, the unit of most rewards and prices.</summary>
public sealed partial class Game
{
    static readonly PerGame<Dictionary<float, decimal>> packSizes = new(() => []);

    /// <summary>Credits of the first pack.</summary>
    public static decimal base199CreditPackSize => CreditsOfPackUpTo(0);

    public static decimal base499CreditPackSize => CreditsOfPackUpTo(4.99f);

    public static decimal base999CreditPackSize => CreditsOfPackUpTo(9.99f);

    public static decimal base1999CreditPackSize => CreditsOfPackUpTo(19.99f);

    public static decimal base4999CreditPackSize => CreditsOfPackUpTo(49.99f);

    public static decimal base9999CreditPackSize => CreditsOfPackUpTo(99.99f);

    /// <summary>Credits of the last pack before the first dearer one; the first pack counts whatever it costs.</summary>
    static decimal CreditsOfPackUpTo(float price)
    {
        if (packSizes.Value.TryGetValue(price, out var known)) return known;
        var count = PackagesManager.GetCreditsForGame().Count;
        var next = 1;
        while (next < count && PackagesManager.GetPriceByIndex(PackagesManager.CREDITS, next) <= price) next++;
        var size = PackagesManager.GetCreditsAmountByIndex(PackagesManager.CREDITS, next - 1);
        // a catalogue that isn't there yet is asked again
        if (size > 0) packSizes.Value[price] = size;
        return size;
    }
}
