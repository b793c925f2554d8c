using System.Collections;

namespace Brightwin.Machines;

/// <summary>The lightning that strikes the board after a win, and the charged boxes in which it leaves the held cells.</summary>
public sealed class ReelFXTypeZappingLinesLightning : ReelFXType
{
    const float SecondsToBranches = 0.1f, SecondsToBoxes = 0.3f, SecondsToMultiplier = 0.1f, SecondsToFirstBox = 0.01f, SecondsPerReel = 0.066f;

    /// <summary>The lightning has shown the win long enough: a spin with held cells follows sooner.</summary>
    const float ShortRespinWait = 0.3f;

    public LineRendererPoints lineRendererPoints, lineRendererPointsTopBranch, lineRendererPointsLowerBranch, lineRendererPointsMultiplierBranch;

    /// <summary>The bolts that bring free spins, and more of them.</summary>
    public LineRendererPoints lineRendererPointsFreeSpins, lineRendererPointsFreeSpinsGained;

    public ParticleSystem lightningParticlesL, lightningParticlesR, lightningParticlesT, lightningParticlesB;

    /// <summary>Points of the main bolt over the first and the last reel.</summary>
    public SceneObject leftSegment, rightSegment;

    public Template<TweenScale> lockEffectPrefab;

    readonly Dictionary<SymbolCoordinates, TweenScale> lockEffects = [];
    ZappingLinesSlotMachine? machine;
    ElectrifiedControls controls;

    static ReelsManager Reels => ReelsManager.Instance!;

    protected override void OnStart()
    {
        machine = SlotMachine.Current as ZappingLinesSlotMachine;
        if (machine is null) return;

        controls = FreeSpinUI.Instance!.GetFreeSpinWindow<ElectrifiedControls>()!;
        NotificationCenter.Observe(this, News.OnSpinEnded);
        Reels.onPostspinAnims.Add(OnSpinEndedEarly);
        CreateLockEffects(machine);
    }

    protected override void OnDestroy() => ReelsManager.Instance?.onPostspinAnims.Remove(OnSpinEndedEarly);

    void CreateLockEffects(SlotMachine board)
    {
        for (var reel = 0; reel < board.numberOfReels; reel++)
        {
            for (var row = 0; row < board.ReelHeight(reel); row++)
            {
                var box = lockEffects[new(reel, row)] = lockEffectPrefab.Copy(Object);
                box.Object.Name = $"lightning box {reel}, {row}";
                box.Object.SetLayer(Object.Layer);
                box.delay = SecondsToFirstBox + reel * SecondsPerReel;
            }
        }
    }

    public override void Play()
    {
        if (machine is null) return;
        base.Play();
        controls.HideAll();

        AimSegment(leftSegment, reel: 0, upper: 117, lower: -55, between: 30);
        AimSegment(rightSegment, reel: 4, upper: 117, lower: -73, between: 0);
        var isFreeSpin = machine.spinType == SpinType.FREESPIN;
        lineRendererPoints.enableObjectWhenComplete = isFreeSpin ? controls.freespinsRemainingElectrified : controls.respinButtonElectrified;
        Strike(lineRendererPoints, lightningParticlesL, lightningParticlesR);
        StartRoutine(ZapSequence(machine.creditWinningsMult));
    }

    public override void Stop()
    {
        isPlaying = false;
        lineRendererPoints.Object.SetActive(false);
    }

    /// <summary>Leads the bolt through the held cell of a reel of two rows.</summary>
    void AimSegment(SceneObject segment, int reel, float upper, float lower, float between)
    {
        var height = IsHeld(reel, 0) == IsHeld(reel, 1) ? between : IsHeld(reel, 0) ? upper : lower;
        segment.LocalPosition = segment.LocalPosition with { Y = height };
    }

    IEnumerator ZapSequence(decimal multiplier)
    {
        yield return Wait.Seconds(SecondsToBranches);
        lineRendererPointsTopBranch.Object.SetActive(IsHeld(1, 0) || IsHeld(2, 0) || IsHeld(3, 0));
        lineRendererPointsLowerBranch.Object.SetActive(IsHeld(1, 2) || IsHeld(2, 3) || IsHeld(3, 2));
        LeadTo(controls.multiplierElectrified, lineRendererPointsMultiplierBranch);
        lineRendererPointsMultiplierBranch.Object.SetActive(multiplier > 1);

        yield return Wait.Seconds(SecondsToBoxes - SecondsToBranches);
        ElectrifySymbols(onlyHide: false);
    }

    void OnSpinEndedEarly()
    {
        if (machine is null) return;
        ElectrifySymbols(onlyHide: true);
        LeadTo(controls.freespinsRemainingElectrified, lineRendererPointsFreeSpins);
        LeadTo(controls.freespinsRemainingElectrified, lineRendererPointsFreeSpinsGained);

        // what all respins have won is told without the sign of another one
        if (machine.NextToken() != SpinType.RESPIN) controls.respinButtonElectrified.SetActive(false);

        if (machine.spinType != SpinType.FREESPIN)
        {
            if (machine.NextToken() == SpinType.FREESPIN) Strike(lineRendererPointsFreeSpins, lightningParticlesT, lightningParticlesB);
            return;
        }

        // the factor is seen before the sum that it makes
        if (machine.creditWinningsMult > 1) ShowMultiplier(machine.creditWinningsMult);
        if (machine.freespinsGained > 0) Strike(lineRendererPointsFreeSpinsGained, lightningParticlesT);
    }

    void OnSpinEnded()
    {
        if (machine is null) return;
        ElectrifySymbols(onlyHide: false);

        var next = machine.NextToken();
        if (next != SpinType.FREESPIN || !Reels.HasLockedSymbols()) controls.freespinsRemainingElectrified.SetActive(false);
        controls.multiplierElectrified.SetActive(next == SpinType.FREESPIN && machine.creditWinningsMult > 1);
        if (next == SpinType.FREESPIN) StartRoutine(WaitThenRefreshMultiplier(machine.creditWinningsMult));
    }

    /// <summary>Takes the factor of the spin that has ended; the next one may have begun meanwhile.</summary>
    IEnumerator WaitThenRefreshMultiplier(decimal multiplier)
    {
        yield return Wait.Seconds(SecondsToMultiplier);
        ShowMultiplier(multiplier);
    }

    void ShowMultiplier(decimal multiplier) => NotificationCenter.Post(News.RefreshMultiplier, this, new() { ["mult"] = multiplier });

    void ElectrifySymbols(bool onlyHide)
    {
        foreach (var (cell, box) in lockEffects)
        {
            var shows = !onlyHide && IsHeld(cell.column, cell.row);
            if (shows == box.Object.ActiveSelf) continue;
            box.Object.StayOver(cell.column, cell.row);
            box.Object.SetActive(shows);
            if (shows) box.Replay();
        }

        if (Reels.HasLockedSymbols()) Reels.SetRespinWaitTime(ShortRespinWait);
        else Reels.SetRespinWaitTimeToDefault();
    }

    // the shape of the window decides how far from the reels it stands
    static void LeadTo(SceneObject display, LineRendererPoints bolt)
    {
        var end = bolt.points.Children[^1];
        end.Position = display.SeenBeside(end);
    }

    bool IsHeld(int reel, int row) => machine!.symbolsLocked[reel, row];

    static void Strike(LineRendererPoints bolt, params ParticleSystem[] bursts)
    {
        bolt.Object.SetActive(true);
        foreach (var burst in bursts) burst.Play();
    }
}

/// <summary>The charge that the lightning leaves on the spin button and on the displays of the free spins.</summary>
public sealed class ElectrifiedControls : Component
{
    public SceneObject respinButtonElectrified, freespinsRemainingElectrified, multiplierElectrified;

    public void HideAll()
    {
        respinButtonElectrified.SetActive(false);
        freespinsRemainingElectrified.SetActive(false);
        multiplierElectrified.SetActive(false);
    }
}
