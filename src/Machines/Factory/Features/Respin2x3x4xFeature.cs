/*
 * Turns the first triggering symbol on the stopped board into a multiplier, and grants the respins
 * that go with it. Prep draws the prize before the board, Actuate swaps the symbol, has the lines
 * judged again and locks the reel, and FinalizePayout unlocks it once no respin is next. While
 * IsRunning is set, Trigger is null, so a respin can't start the feature anew.
 */
namespace Brightwin.Machines;

/// <summary>A symbol turns into a multiplier wild, and its reel is held for respins: the lower the multiplier, the more.</summary>
public sealed class Respin2x3x4xFeature(ZidazirFactorySlotMachine owner) : ZidazirFeature(owner)
{
    static readonly IReadOnlyList<(string Symbol, int Respins)> prizes = [("2x", 3), ("3x", 2), ("4x", 1), ("8x", 0)];

    (string Symbol, int Respins) prize;

    public override ZidazirFeatureType type => ZidazirFeatureType.Respin2x3x4x;

    public override decimal rtpContribMult => 0.187869m;

    /// <summary>The cell whose symbol was turned last.</summary>
    public (int reel, int row) featureCell { get; private set; }

    public override bool IsSureToStart => Trigger is not null;

    /// <summary>The first cell that would start the feature, row after row.</summary>
    public (int reel, int row)? Trigger
    {
        get
        {
            if (IsRunning) return null;

            for (var row = 0; row < machine.numberOfRows; row++)
                for (var reel = 0; reel < machine.numberOfReels; reel++)
                    if (machine.SymbolAt(reel, row).trigger == type)
                        return (reel, row);

            return null;
        }
    }

    /// <summary>
    /// Respins draw a prize too, but it goes unused, as Actuate returns before reading it.
    /// </summary>
    public override void Prep() => prize = prizes[RandomSet.singleInRange(0, prizes.Count - 1)];

    public override void Actuate()
    {
        if (Trigger is not { } cell) return;
        featureCell = cell;
        machine.SetSymbol(cell.reel, cell.row, prize.Symbol);
        machine.Tally();

        GrantRespins(prize.Respins);
        // 8x grants no respins, so its reel isn't held, and FinalizePayout ends the feature in the
        // same spin unless some other respin is waiting.
        machine.reelsLocked[cell.reel] = prize.Respins > 0;
        machine.anyFeatureHit = IsRunning = true;
    }

    public override void FinalizePayout()
    {
        if (!IsRunning || RespinFollows) return;
        IsRunning = false;
        machine.reelsLocked[featureCell.reel] = false;
    }

    public override MachineFeature[] Declare() =>
    [
        new("held-multiplier", () => IsRunning) { DrawUntil = () => IsSureToStart && prize.Respins > 0 },
        new("top-multiplier", () => machine.anyFeatureHit && !IsRunning) { DrawUntil = () => IsSureToStart && prize.Respins == 0 },
    ];
}
