namespace Brightwin;

/// <summary>Where credits come from or go to. A plain text is a source that the analytics know by that name.</summary>
/// <param name="Name">What the <see cref="Wallet"/> books them under.</param>
/// <param name="Tag">What the player's record and the analytics are told.</param>
public readonly record struct CreditSource(string Name, string Tag)
{
    public const string NotTracked = "Not Tracked";

    /// <summary>A source of winnings that count as no gift, and so aren't reported.</summary>
    public static CreditSource Untracked(string name) => new(name, NotTracked);

    public static implicit operator CreditSource(string name) => new(name, name);
}
