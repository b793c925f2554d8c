/*
 * Supplies the figures and symbol strips for one variant of WinningStreakSlotMachine, while the
 * streak play itself is inherited. InitMachineData takes the shared setup with its own top pays,
 * then sets the rows, lines and strips. The other overrides adjust hints, anticipation and near
 * misses.
 */
namespace Brightwin.Machines;

/// <summary>Winning streaks on four rows and fifty lines, with stacks of the highest symbol.</summary>
public sealed class CasinoDeluxeSlotMachine : WinningStreakSlotMachine
{
    public override decimal expectedRTP => 0.9619m;

    public override (string Symbol, string TextKey)[] symbolHints => [.. base.symbolHints, ("10", "reel_casinoDeluxe_topsymbol")];

    protected override void InitMachineData()
    {
        // Comes first, so that the values assigned below are the ones that stand.
        InitCommonData(topPays: "0 13 25 120");
        type = MachineType.CasinoDeluxe;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);
        // Each strip has its 10s in one run of four, the height of a reel, so one stop can fill
        // the reel with them. The six wi in a row on the fifth strip fill it at 6 - 4 + 1 = 3
        // stops, the seven on the tenth at 4.
        reelsData = Strips(
            "08 06 05 07 04 09 05 bo 06 07 02 04 07 03 05 06 07 02 10 10 10 10 03 05 09 08 02 09 03 02 08 04 05",
            "06 07 05 03 06 08 wi 09 02 07 04 05 10 10 10 10 02 04 08 02 05 06 08 04 03 08 05 04 07 02",
            "07 03 05 06 07 05 06 wi 08 09 04 05 10 10 10 10 04 07 03 09 08 03 09 02 07 04 02 09 06 04",
            "02 08 03 02 07 03 05 08 06 05 wi 03 02 07 05 10 10 10 10 04 09 04 07 05 02 09 05 07 06 04 02 07 04 05 09 04",
            "09 06 03 wi wi wi wi wi wi 02 06 07 05 bo 04 05 10 10 10 10 03 09 04 08 02 bo 07 08 04 07 05 03 08 06 04 05 07 08",
            "08 06 05 07 06 04 09 05 bo 06 07 02 04 07 03 05 06 07 02 10 10 10 10 03 05 09 08 04 06 02 09 03 02 08 04 05",
            "06 07 05 09 03 06 08 wi wi 09 02 07 04 05 10 10 10 10 02 09 03 04 08 06 02 09 05 03 06 08 04 06 03 08 05 06 04 07 06 03 02 09",
            "07 03 05 06 07 05 06 wi wi 08 09 04 05 10 10 10 10 04 07 03 06 09 08 05 03 09 02 07 04 02 09 06 05 04 06 05 03",
            "02 08 03 02 07 03 05 08 06 05 wi wi 03 02 07 05 10 10 10 10 04 09 04 07 05 02 09 05 07 06 04 02 07 04 05 09 04",
            "09 06 03 wi wi wi wi wi wi wi 02 06 07 05 bo 04 05 10 10 10 10 03 09 04 08 02 bo 07 08 04 07 05 03 08 06 04 05 07 08");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(10, 7, 3);
    }

    /// <summary>
    /// The base isn't called, so this replaces the inherited choice of near misses.
    /// </summary>
    protected override void AddNearMisses() => AddFreespinNearMissToLoss();
}
