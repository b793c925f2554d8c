namespace Brightwin.Machines;

/// <summary>Fifty lines; half of every strip is mystery stacks, whose symbol is drawn for each reel and each spin.</summary>
public partial class RurerudIzuvavSlotMachine : MysteryStacksSlotMachine
{
    readonly MysteryDraw mysterySymbolRoller = MysteryDraw.OfMainGame();
    readonly MysteryDraw mysterySymbolFreespinRoller = MysteryDraw.OfFreeSpins();

    /// <summary>What the stacks of each reel become in this spin.</summary>
    public string[] mysterySymbols { get; } = ["01", "01", "01", "01", "01"];

    /// <summary>So many reels, from the first, have told what their stacks have become.</summary>
    public int reelsTold { get; set; } = int.MaxValue;

    protected override string MysterySymbolOf(int reel) => mysterySymbols[reel];

    protected override bool IsTold(int reel) => reel < reelsTold && base.IsTold(reel);

    protected override void PrepMachine()
    {
        base.PrepMachine();
        var isFree = spinType == SpinType.FREESPIN;
        if (isFree) currentReelData = 1;
        (isFree ? mysterySymbolFreespinRoller : mysterySymbolRoller).Roll(mysterySymbols);
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        if (freespinFeatureTriggered) freespinsGained = numFreespinSymbols switch { 4 => 15, 5 => 25, _ => 7 };
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(5, 4, 5);
    }

    protected override void SetNearHit() => ExciteWhileThreeCanCome(SYMBOL_FREESPIN);

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected override void SetFreespinNearMiss()
    {
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [0, 1, 2, 3, 4], freespinSymbolsToTrigger - 1);
    }
}
