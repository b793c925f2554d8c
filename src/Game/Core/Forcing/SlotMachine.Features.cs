namespace Brightwin;

/// <summary>What a machine can do, for the scripts that take it through all of it.</summary>
public abstract partial class SlotMachine
{
    internal MachineForcing forcing => field ??= new(this);

    /// <summary>
    /// The machine's features. Free spins and a mini-game that symbols of the strips start are known here; a machine
    /// adds its others, and of two with one name the later counts.
    /// </summary>
    protected virtual IEnumerable<MachineFeature> DeclareFeatures()
    {
        if (freespinSymbolsToTrigger > 0 && IsOnStrips(SYMBOL_FREESPIN)) yield return new("free-spins", () => freespinFeatureTriggered);
        if (minigameSymbolsToTrigger > 0 && IsOnStrips(SYMBOL_MINIGAME)) yield return new("mini-game", () => minigameFeatureTriggered);
    }

    /// <summary>For a machine whose free spins can win more of them.</summary>
    protected MachineFeature ExtraSpins => new("extra-spins", () => spinType == SpinType.FREESPIN && freespinsGained > 0) { Inside = "free-spins" };

    public MachineFeature[] Features => [.. DeclareFeatures().GroupBy(feature => feature.Name, (_, namesakes) => namesakes.Last())];

    /// <summary>Whether a feature will rewrite the drawn board when the reels stop, so that its payout isn't known yet.</summary>
    protected internal virtual bool changesAtStop => false;

    /// <summary>Whether the board just tallied is thrown away, for outcome control or for a forced feature.</summary>
    protected bool DrawsAgain() => wish.rngRetriesLeft >= 0 || forcing.Forced?.RejectsBoard() == true;

    /// <summary>Lets the next paid spin bring a feature.</summary>
    public ForcedFeature ForceFeature(string feature) => forcing.Force(feature);

    bool IsOnStrips(string symbol) => reelsData.Any(strip => strip.Contains(symbol));
}
