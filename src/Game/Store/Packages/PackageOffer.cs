namespace Brightwin;

/// <summary>What a package would give this player. The store and all other offers of a package show these numbers.</summary>
public readonly record struct PackageOffer(decimal Credits, decimal Extra)
{
    /// <summary>The credits that features would add to a package, one method a line.</summary>
    static readonly IReadOnlyList<Func<PurchaseModel, decimal>> extras =
    [
        VipHandler.ExtraOn,
    ];

    public decimal Total => Credits + Extra;

    public decimal Percent => Credits == 0 ? 0 : 100 * Extra / Credits;

    public static PackageOffer Of(PurchaseModel package) => new(package.Credits, extras.Sum(extra => extra(package)));
}
