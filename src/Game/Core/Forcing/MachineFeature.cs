namespace Brightwin;

/// <summary>What the debug pages can force on every spin.</summary>
[Flags]
public enum DebugSwitch
{
    None = 0, Freespin = 1, Minigame = 1 << 1, Feature3 = 1 << 2, Feature4 = 1 << 3, Feature5 = 1 << 4, Scatter = 1 << 5,
    Jackpot = 1 << 6, JackpotSymbols = 1 << 7, BigWins = 1 << 8, Loss = 1 << 9, DoubleUp = 1 << 10,

    /// <summary>The reels stop where debugReelStops says.</summary>
    FixedStops = 1 << 11,

    /// <summary>The board shows every symbol that the machine has.</summary>
    AllSymbols = 1 << 12,

    /// <summary>An experience symbol comes with every paid spin, in a game that has them.</summary>
    Rubies = 1 << 13,
}

/// <summary>
/// Something that a machine can do, how one knows that it came, and how it is brought about. With nothing more said,
/// a paid spin is drawn again and again until the feature is there.
/// </summary>
/// <param name="Name">As scripts call it: "free-spins".</param>
/// <param name="Came">Asked after the payout of the forced spin, and of each spin that this leads to.</param>
public sealed record MachineFeature(string Name, Func<bool> Came)
{
    /// <summary>For a feature whose symbols win nothing as they land: after the draw a jackpot symbol may cover one of them.</summary>
    public const int SpareSpins = 3;

    /// <summary>Runs before the spin is drawn: fills a meter to its last step, loads the dice for something rare.</summary>
    public Action? Before { get; init; }

    /// <summary>The tallied board to draw for, where the feature itself shows only later.</summary>
    public Func<bool>? DrawUntil { get; init; }

    /// <summary>Is on during the spin, in place of drawing again.</summary>
    public DebugSwitch Switch { get; init; }

    /// <summary>Writes into the drawn board, in place of drawing again; it is then tallied anew.</summary>
    public Action? Change { get; init; }

    /// <summary>The feature in whose free spins or respins this one comes; it is brought first.</summary>
    public string Inside { get; init; } = "";

    /// <summary>It is judged by a whole series of respins, each of which is drawn for it too.</summary>
    public bool IsOfSeries { get; init; }

    /// <summary>Paid spins that it may take, each of them forced, as when a meter fills step by step.</summary>
    public int Spins { get; init; } = 1;

    /// <summary>Scene objects that a player taps for it, in this order and each when it is offered: a purchase, a choice.</summary>
    public string[] Taps { get; init; } = [];
}
