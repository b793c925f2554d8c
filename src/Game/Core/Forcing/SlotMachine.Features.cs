namespace Brightwin;

/// <summary>What a machine can do, for the scripts that take it through all of it.</summary>
public abstract partial class SlotMachine
{
    /// <summary>The feature that the coming spins are to bring.</summary>
    public ForcedFeature? forcedFeature { get; private set; }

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

    /// <summary>Results that every machine has, and that can be forced like a feature.</summary>
    MachineFeature[] PlainResults =>
    [
        new("win", () => finalCreditPayout > 0) { DrawUntil = () => !anyFeatureHit && CalcPayout() > 0 && CalcPayout() < LeastBigWin },
        new("big-win", () => bigWin) { DrawUntil = () => !anyFeatureHit && CalcPayout() >= LeastBigWin },
        BigWinOf(1, bigWinSmallFactor, bigWinMediumFactor),
        BigWinOf(2, bigWinMediumFactor, bigWinLargeFactor),
        BigWinOf(3, bigWinLargeFactor, decimal.MaxValue),
        new("five-of-a-kind", () => fullWinningLines.Count > 0) { DrawUntil = () => !anyFeatureHit && fullWinningLines.Count > 0 && CalcPayout() < LeastBigWin },
        new("jackpot", () => jackpotHit) { Switch = DebugSwitch.Jackpot },
        new("loss", () => finalCreditPayout == 0) { DrawUntil = () => !anyFeatureHit && !changesAtStop && CalcPayout() == 0 },
    ];

    /// <summary>Whether a feature will rewrite the drawn board when the reels stop, so that its payout isn't known yet.</summary>
    protected virtual bool changesAtStop => false;

    decimal LeastBigWin => bigWinSmallFactor * spinBetLevel * betBaseMult;

    MachineFeature BigWinOf(int tier, decimal fromBets, decimal belowBets) => new($"big-win-{tier}", () => bigWin && GetBigWinNumber(true) == tier)
    {
        DrawUntil = () => !anyFeatureHit && CalcPayout() / (spinBetLevel * betBaseMult) is var bets && bets >= fromBets && bets < belowBets,
    };

    /// <summary>Whether the board just tallied is thrown away, for outcome control or for a forced feature.</summary>
    protected bool DrawsAgain() => wish.rngRetriesLeft >= 0 || forcedFeature?.RejectsBoard() == true;

    /// <summary>Lets the next paid spin bring a feature.</summary>
    public ForcedFeature ForceFeature(string feature) => forcedFeature = new(this, feature);

    internal MachineFeature FindFeature(string name)
    {
        MachineFeature[] all = [.. Features, .. PlainResults];
        return Array.Find(all, feature => feature.Name == name)
            ?? throw new ArgumentException($"{type} has no feature \"{name}\". It has: {string.Join(", ", all.Select(feature => feature.Name))}.");
    }

    /// <summary>Whether the board just tallied brings a feature, which may ask for its payout.</summary>
    internal bool WouldBring(MachineFeature feature)
    {
        finalCreditPayout = CalcPayout();
        var comes = feature.Came();
        finalCreditPayout = 0;
        return comes;
    }

    bool IsOnStrips(string symbol) => reelsData.Any(strip => strip.Contains(symbol));
}
