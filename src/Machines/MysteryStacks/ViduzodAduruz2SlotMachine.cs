namespace Brightwin.Machines;

/// <summary>The mystery stacks with lower top pays; they land covered, and no reel gives away what is under them.</summary>
public sealed class ViduzodAduruz2SlotMachine : RurerudIzuvavSlotMachine
{
    /// <summary>True from the stop of the reels to the next spin.</summary>
    public bool mysterySymbolsFlipped { get; private set; }

    public override decimal expectedRTP => 0.9316m;

    public override decimal tableRTP => expectedRTP;

    protected override bool isCovered => !mysterySymbolsFlipped;

    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.ViduzodAduruz2;
        bigWinMediumFactor = 7;
        bigWinLargeFactor = 13;

        var lower = Pays(
            "06: 0 6 13 16",
            "07: 0 7 14 20",
            "08: 0 8 15 25",
            "09: 4 10 24 30",
            "10: 5 12 25 40");
        payoutData = payoutData.ToDictionary(entry => entry.Key, entry => lower.GetValueOrDefault(entry.Key, entry.Value));
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        mysterySymbolsFlipped = false;
    }

    protected override decimal PotentialLinePayout(int beforeReel) => 0;

    // a frame around a mask would give away the bonus symbol under it
    protected override void SetNearHit()
    {
        base.SetNearHit();
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                excitedSymbols[reel, row] &= !flippingSymbols[reel, row];
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        mysterySymbolsFlipped = true;
    }
}
