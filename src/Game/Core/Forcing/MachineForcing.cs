namespace Brightwin;

/// <summary>Finds what a machine can do by its name, and lets the coming spins bring it.</summary>
public sealed class MachineForcing(SlotMachine machine)
{
    /// <summary>The feature that the coming spins are to bring.</summary>
    internal ForcedFeature? Forced { get; private set; }

    /// <summary>Results that nearly every machine has, and that can be forced like a feature.</summary>
    MachineFeature[] PlainResults =>
    [
        new("win", () => machine.finalCreditPayout > 0) { DrawUntil = () => PaysPlainly && Payout > 0 && Payout < LeastBigWin },
        .. machine.hasBigWins ? BigWins : [],
        new("five-of-a-kind", () => HasFullLine) { DrawUntil = () => PaysPlainly && HasFullLine && Payout < LeastBigWin },
        new("jackpot", () => machine.jackpotHit) { Switch = DebugSwitch.Jackpot },
        new("loss", () => machine.finalCreditPayout == 0) { DrawUntil = () => PaysPlainly && !machine.changesAtStop && Payout == 0 },
    ];

    MachineFeature[] BigWins =>
    [
        new("big-win", () => machine.bigWin) { DrawUntil = () => PaysPlainly && Payout >= LeastBigWin },
        BigWinOf(1, machine.bigWinSmallFactor, machine.bigWinMediumFactor),
        BigWinOf(2, machine.bigWinMediumFactor, machine.bigWinLargeFactor),
        BigWinOf(3, machine.bigWinLargeFactor, decimal.MaxValue),
    ];

    /// <summary>What the board just tallied pays.</summary>
    decimal Payout => machine.CalcPayout();

    /// <summary>The same with what the respins before have won.</summary>
    decimal PayoutOfSeries => Payout + (machine.spinType == SpinType.RESPIN ? machine.totalRespinPayout : 0);

    /// <summary>Whether that board starts no feature.</summary>
    bool PaysPlainly => !machine.anyFeatureHit;

    decimal Price => machine.spinBetLevel * machine.betBaseMult;

    decimal LeastBigWin => machine.bigWinSmallFactor * Price;

    bool HasFullLine => machine.fullWinningLines.Count > 0;

    internal ForcedFeature Force(string feature) => Forced = new(machine, feature);

    /// <summary>Lets the next spin win big and lead to respins by this feature, and those win nothing.</summary>
    internal ForcedFeature ForceLostRespins(string feature)
    {
        var its = Find(feature);
        var isDrawn = its.DrawUntil ?? (its is { Switch: DebugSwitch.None, Change: null } ? () => WouldBring(its) : () => true);
        var first = its with { Came = () => its.Came() && machine.finalCreditPayout >= LeastBigWin, DrawUntil = () => Payout >= LeastBigWin && isDrawn() };
        var last = new MachineFeature("lost", () => machine.finalCreditPayout == 0 && !machine.HasWonSpins) { DrawUntil = () => Payout == 0 && PaysPlainly && !machine.changesAtStop };
        return Forced = new(machine, first, last);
    }

    internal MachineFeature Find(string name)
    {
        MachineFeature[] all = [.. machine.Features, .. PlainResults];
        return Array.Find(all, feature => feature.Name == name)
            ?? throw new ArgumentException($"{machine.type} has no feature \"{name}\". It has: {string.Join(", ", all.Select(feature => feature.Name))}.");
    }

    /// <summary>Whether the board just tallied brings a feature, which may ask for its payout.</summary>
    internal bool WouldBring(MachineFeature feature)
    {
        var paid = machine.finalCreditPayout;
        machine.finalCreditPayout = Payout;
        var comes = feature.Came();
        machine.finalCreditPayout = paid;
        return comes;
    }

    MachineFeature BigWinOf(int tier, decimal fromBets, decimal belowBets) => new($"big-win-{tier}", () => machine.bigWin && machine.GetBigWinNumber(machine.countsWithRound) == tier)
    {
        IsOfSeries = true,
        DrawUntil = () => PaysPlainly && !machine.changesAtStop && PayoutOfSeries / Price is var bets && bets >= fromBets && bets < belowBets,
    };
}
