namespace Brightwin.Machines;

/// <summary>A reel with a blank on the line may move one stop up or down while the others are held.</summary>
public sealed class ChanceNudgeFeature(ZidazirFactorySlotMachine owner) : ZidazirFeature(owner)
{
    const int Percent = 15, LineRow = 1;

    public override ZidazirFeatureType type => ZidazirFeatureType.ChanceNudge;

    // the nudge would carry it onto the line, where what was drawn takes its place; and over the blank it would keep a forced nudge from coming
    public override bool TakesIdleSymbol(int reel, int row) => !MayNudge(reel) || (row == LineRow && !IsForced);

    public override void Actuate()
    {
        if (IsRunning)
        {
            machine.nudging = IsRunning = false;
            Array.Clear(machine.reelNudgeSteps);
            Array.Clear(machine.reelsLocked);
            return;
        }

        for (var reel = 0; reel < machine.numberOfReels; reel++)
        {
            if (!MayNudge(reel) || !ComesOrIsForced(Percent)) continue;
            machine.nudging = true;
            machine.reelNudgeSteps[reel] = RandomSet.singleInRange(0, 1) == 0 ? -1 : 1;
        }

        if (!machine.nudging) return;
        for (var reel = 0; reel < machine.numberOfReels; reel++) machine.reelsLocked[reel] = machine.reelNudgeSteps[reel] == 0;
        GrantRespins(1);
        machine.anyFeatureHit = IsRunning = true;
    }

    bool MayNudge(int reel) => machine.SymbolAt(reel, LineRow).trigger == type;

    public override MachineFeature[] Declare() =>
    [
        new("nudge", () => IsRunning)
        {
            DrawUntil = () => !MayNudge(0) && machine.SymbolAt(0, LineRow) == machine.SymbolAt(1, LineRow) && MayNudge(2),
            Switch = DebugSwitch.Minigame,
        },
    ];
}
