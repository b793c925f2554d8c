namespace Brightwin;

/// <summary>What a package would give this player. The store and all other offers of a package show these numbers.</summary>
public readonly record struct PackageOffer(decimal Credits, decimal Extra)
{
    /// <summary>The credits that features would add to a package.</summary>
    internal static readonly LineTable<Func<PurchaseModel, decimal>> extras = new("credits on top of a package");

    public decimal Total => Credits + Extra;

    public decimal Percent => Credits == 0 ? 0 : 100 * Extra / Credits;

    public static PackageOffer Of(PurchaseModel package) => new(package.Credits, extras.Lines.Sum(extra => extra(package)));
}
