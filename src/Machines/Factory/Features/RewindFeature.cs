namespace Brightwin.Machines;

/// <summary>Now and then the reels turn back to a win, up to three times, and it pays each time.</summary>
public sealed class RewindFeature(ZidazirFactorySlotMachine owner) : ZidazirFeature(owner)
{
    const int Percent = 16, MostRewinds = 3;

    public override ZidazirFeatureType type => ZidazirFeatureType.Rewind;

    /// <summary>How often the last rewound win comes again.</summary>
    public int rewindTimes { get; private set; }

    bool HasWon => Array.Exists(machine.linePayouts, static won => won is not null);

    public override void Actuate()
    {
        if (IsRunning || !HasWon || !ComesOrIsForced(Percent)) return;
        rewindTimes = RandomSet.singleInRange(1, MostRewinds);
        GrantRespins(rewindTimes);
        machine.anyFeatureHit = IsRunning = true;

        // a whole turn backwards ends where it began
        for (var reel = 0; reel < machine.numberOfReels; reel++) machine.reelNudgeSteps[reel] = -machine.reelsData[reel].Length;
    }

    public override void FinalizePayout()
    {
        if (!IsRunning || RespinFollows) return;
        IsRunning = false;
        Array.Clear(machine.reelNudgeSteps);
    }

    public override MachineFeature[] Declare() => [new("rewind", () => IsRunning) { DrawUntil = () => HasWon, Switch = DebugSwitch.Minigame }];
}
