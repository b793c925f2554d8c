using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets cherries and wilds be heard as they land on the line, and says what the wilds have multiplied a win by.</summary>
public sealed class ZozodaVazerReelsHandler : MachineReelsHandler
{
    const int LineRow = 1;
    const float SecondsAfterWin = 1;

    readonly ZozodaVazerSlotMachine machine = (ZozodaVazerSlotMachine)SlotMachine.Current;

    public override bool IsRowInPlay(int row) => row == LineRow;

    // the wild has a sound of its own
    public override string LandingSymbol(string mostNotable) => "";

    public override void OnReelStop(int reelNumber)
    {
        var symbol = machine.GetSymbol(reelNumber - 1, LineRow);
        if (symbol == ZozodaVazerSlotMachine.SYMBOL_CHERRY) PlayLanding("CherrySound");
        if (symbol == SlotMachine.SYMBOL_WILD) PlayLanding("WildSound");
    }

    public override void DoStandardLineWinEffects()
    {
        if (machine.WildFactor > 1) Widget<PassingSign>().Show(Localization.Format("classic_wild_factor", machine.WildFactor));
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (machine.finalCreditPayout > 0) yield return AbstractWindowsManager.PassInSight(SecondsAfterWin);
    }
}
