namespace Brightwin;

/// <summary>The offers that step into a player's way: the multiplier wheel after a big win, the recoup offer, insurance, and the timed challenge.</summary>
public static class SecondChances
{
    static readonly PerGame<bool> comeUnasked = new(true);

    /// <summary>Scripts and tests meet them only when they say so.</summary>
    public static bool ComeUnasked { get => comeUnasked.Value; set => comeUnasked.Value = value; }
}
