/*
 * Configures a smaller variant of WinningStreakSlotMachine, which brings the streak play itself.
 * InitMachineData runs the shared setup and then sets rows, lines and strips, and
 * InitReelSpinModifiers adds an anticipation to the inherited ones.
 */
namespace Brightwin.Machines;

/// <summary>Winning streaks on three rows and twenty-five lines.</summary>
public sealed class CasinoSlotMachine : WinningStreakSlotMachine
{
    /// <summary>
    /// A fixed figure, not worked out from strips or pays, so a change to those leaves it as it is.
    /// </summary>
    public override decimal expectedRTP => 0.9285m;

    protected override void InitMachineData()
    {
        InitCommonData(topPays: "0 10 30 100");
        type = MachineType.Casino;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);
        // The symbol bo stands on strips 1, 5, 6 and 10 only. Six wi in a row on the fifth strip
        // fill three rows at 6 - 3 + 1 = 4 stops, the five on the tenth at 3.
        reelsData = Strips(
            "06 08 05 07 04 09 05 bo 10 07 04 02 07 03 05 06 07 bo 02 10 06 05 09 08 02 09 03 02 08 04 05 10 03",
            "07 06 05 08 06 03 wi 09 02 10 04 02 10 05 04 08 02 06 08 04 03 10 05 04 07 10 02 08 10 05",
            "07 03 05 06 07 04 06 wi 08 09 05 07 08 04 03 09 05 03 07 02 09 04 10 02 09 06 04",
            "02 03 08 02 07 03 05 08 06 05 10 wi 03 02 07 05 04 wi 09 04 07 05 02 09 05 06 wi 07 04 02 07 04 05 10 04 09",
            "09 10 03 wi wi wi wi wi wi 02 06 07 05 bo 06 10 04 05 10 09 bo 04 08 02 03 07 08 04 10 08 05 03 07 06 04 05 07 08",
            "06 08 05 07 04 09 05 bo 10 07 04 02 07 03 05 06 07 bo 02 10 06 05 09 08 02 09 03 02 08 04 05 10 03",
            "07 06 05 08 06 03 wi 09 02 10 04 02 10 05 04 08 09 02 wi 06 08 04 03 10 05 04 07 05 10 02 08 03",
            "07 03 05 06 07 04 06 wi 08 09 05 07 08 04 03 09 05 03 07 02 09 04 10 02 09 06 04",
            "02 03 08 02 07 03 05 08 06 05 10 wi 03 02 07 05 04 wi 09 04 07 05 02 09 05 06 07 04 02 07 04 05 10 04 09",
            "09 10 03 wi wi wi wi wi 02 06 07 05 bo 06 10 04 05 10 09 04 08 02 03 07 08 04 10 08 05 03 07 06 04 05 07 08");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }
}
