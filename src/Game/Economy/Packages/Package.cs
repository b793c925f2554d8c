using System.Globalization;

namespace Brightwin;

/// <summary>Something that the game sells. Whoever looks it up gets the same object, so that a new price text reaches all offers.</summary>
public sealed record Package(string Id, float Price)
{
    /// <summary>What it grants. Built-in amounts count in units of the game's scale until they are scaled.</summary>
    public decimal Credits { get; set; }

    /// <summary>Tickets of an event, or credits that come with the end of ads; of a recoup package its worth in first credit packs.</summary>
    public float Quantity { get; init; }

    /// <summary>How much more than usual an insurance deal promises.</summary>
    public int Multiplier { get; init; }

    /// <summary>An insurance deal of this kind is for buyers whose last purchase cost more.</summary>
    public float LapsedAt { get; init; }

    /// <summary>A bargain; no window marks it yet.</summary>
    public bool IsOnSale { get; init; }

    /// <summary>The price as the player reads it. The billing service writes it in his currency.</summary>
    public string LocalPrice
    {
        get => PackagesManager.BilledPrice(Id) ?? field ?? Price.ToString("$#,##0.00", CultureInfo.InvariantCulture);
        init;
    }

    /// <summary>Only while a promotion lowers the price: what the package cost before.</summary>
    public string? FormerPrice { get; set; }
}
