namespace Brightwin;

/// <summary>A big win as the multiplier wheel has left it.</summary>
public sealed record MultipliedWin(BigWin Win, decimal Total)
{
    /// <summary>What the wheel has added; the spin has paid the rest.</summary>
    public decimal Extra => Total - Win.Amount;
}
