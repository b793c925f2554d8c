namespace Brightwin;

/// <summary>The first pot on the tile of each machine that can win it.</summary>
public sealed class MachineJackpot : MachineDisplay
{
    public UIJackpot uiJackPot;

    public override void onUpdate(MachineStateManager_03.MachineButtonState state)
    {
        var takesPart = LevelManager.getLevelDefinition(machineName, true) is { progressiveJackPot: true };
        uiJackPot.Object.SetActive(takesPart && state != MachineStateManager_03.MachineButtonState.comingSoon);
        if (uiJackPot.Object.ActiveSelf) uiJackPot.Init();
    }
}
