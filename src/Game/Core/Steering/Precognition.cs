namespace Brightwin;

/// <summary>
/// A hunch that something is about to come. It may begin after so many quiet paid spins, and ends with the next feature or
/// big win.
/// </summary>
public static class Precognition
{
    const int QuietSpins = 25, ChanceInPercent = 35;

    static readonly PerGame<bool> active = new(false);
    static readonly PerGame<int> spinsLeft = new(QuietSpins);

    public static bool precogActive => active.Value;

    /// <summary>Quiet spins left until the next chance.</summary>
    public static int spinsToPrecog => spinsLeft.Value;

    internal static void FollowSpin(SlotsEngine engine, SlotMachine machine)
    {
        var isQuiet = machine.spinType == SpinType.NORMAL && !machine.anyFeatureHit && machine.NextToken() == SpinType.NONE;
        if (isQuiet && !precogActive) advancePrecog();
        if (precogActive && (machine.anyFeatureHit || machine.bigWin)) resetPrecog();
    }

    public static void advancePrecog()
    {
        if (--spinsLeft.Value > 0) return;
        spinsLeft.Value = QuietSpins;
        // it decides no result, so the generator of the results isn't asked
        active.Value = Chance.Range(0, 100) < ChanceInPercent
            && PlayerEngagement.earlySessionSpins <= 0 && !SlotsRNGGod.hasBoostedSpins && App.Player.level > SlotsRNGGod.maxFTUXLevel;
    }

    public static void resetPrecog()
    {
        spinsLeft.Value = QuietSpins;
        active.Value = false;
    }
}
