namespace Brightwin.Machines;

/// <summary>Nine bonus symbols bring one of three packages of free spins and multiplier, and no prize; its free spins can win more.</summary>
public sealed class Pyramid2SlotMachine : PyramidSlotMachine
{
    /// <summary>Nine bonus symbols in a free spin add the package so many times.</summary>
    const int PackagesOfRetrigger = 2;

    readonly int[] freegameSpinPackage = [12, 6, 4], freegameMultPackage = [1, 2, 3];

    public int packageSelected { get; private set; }

    bool freespinRetrigger => spinType == SpinType.FREESPIN && numFreespinSymbols >= freespinSymbolsToTrigger;

    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.Pyramid2;
        freespinSymbolInfo = "Trigger Freespins\n* 9 symbols on reels 2,3,4 to trigger\n* pick mult and # spins";

        var shorterReels = Strips(
            "10*4 06 06 bo*14 09 09 09 05 wi wi wi 08 08 08 04 07 07 07 02 03",
            "08 08 08 bo*13 06 10 10 10 04 09 09 09 10 10 10 05 wi wi wi 07 07 07 03 02");

        var freeSets = Strips(
            "07*5 08*6 09*5 10*5",
            "bo*5 10*7 09*9 07*9 08*9",
            "bo*5 10*7 09*9 07*9 08*9",
            "bo*5 08*6 10*6 07*4 09*6",
            "09*5 10*5 08*5 07*4",
            "02*4 03*5 04*5 05*5 06*5",
            "bo*5 05*6 06*6 04*6 02*5 03*6",
            "bo*5 06*6 05*5 02*4 04*5 03*5",
            "bo*5 04*6 06*5 03*5 05*5 02*4",
            "04*4 02*4 05*6 03*5 06*5");

        // the paid sets are those of the first pyramid, but for the second and fourth reel of the first
        reelsData = [.. reelsData.SetItem(1, shorterReels[0]).SetItem(3, shorterReels[1])[..^freeSets.Length], .. freeSets];
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [.. base.DeclareFeatures(), new("extra-spins", () => freespinRetrigger) { Inside = "free-spins" }];

    public (int Spins, int Multiplier) PackageAt(int package) => (freegameSpinPackage[package], freegameMultPackage[package]);

    public void freegameSelectPackage(int packagenumber)
    {
        packageSelected = Math.Clamp(packagenumber, 0, freegameSpinPackage.Length - 1);
        (freegameSpins, freegameMult) = PackageAt(packageSelected);
        freespinsGained = freegameSpins;
    }

    protected override void ActuatePyramidResults()
    {
        // of four lots the last package has two
        if (freespinFeatureTriggered) freegameSelectPackage(RandomSet.singleInRange(0, 3));
        if (freespinRetrigger) freespinsGained = PackagesOfRetrigger * freegameSpins;
    }
}
