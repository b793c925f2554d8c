namespace Brightwin.Machines;

/// <summary>Announces the nudges, and the free spins that no symbol has brought.</summary>
public sealed class TwinGemReelsHandler : MachineReelsHandler
{
    public override bool IsRowInPlay(int row) => row == 1 || SlotMachine.Current.spinType == SpinType.FREESPIN;

    public override void RespinsBegan() => Widget<PassingSign>().Show(Localization.Localize("classic_nudge"));

    public override void RoundStarted() => Widget<PassingSign>().Show(Localization.Localize("twin_gem_three_lines"));
}
