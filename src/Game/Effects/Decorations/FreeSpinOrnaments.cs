using System.Numerics;

namespace Brightwin;

/// <summary>Lets the background throb all through the free spins.</summary>
public sealed class DarkbirdBGContrller : BaseMachineAnimationEffects
{
    const float Swell = 1.015f, SecondsOfSwell = 0.1f, SecondsOfBeat = 0.35f;

    SceneObject background;

    protected override void Init() => background = TransformPositionManager.Instance!.GetPosition("MachineBackground")!;

    protected override void StartFreeSpin(Notification notification)
    {
        CancelCalls();
        CallLater(nameof(Pop), 0, SecondsOfBeat);
    }

    protected override void OnFreeSpinsEnd(Notification notification) => CancelCalls();

    void Pop() => background.ScaleTo(new Vector3(Swell, Swell, 1), SecondsOfSwell).Then(() => background.ScaleTo(1, SecondsOfSwell));
}

/// <summary>Flames that leap up when free spins are won, and at each of them that wins.</summary>
public sealed class DarkbirdFiresManager : BaseMachineAnimationEffects
{
    /// <summary>Each flares up as it comes.</summary>
    public SceneObject[] fires = [];

    protected override void OnSlotsEngine_SpinEnded(Notification notification)
    {
        var machine = SlotMachine.Current;
        var burns = machine.spinType == SpinType.FREESPIN ? ReelsManager.CellsOf(machine.slotWinningSymbols).Any() : machine.NextToken() == SpinType.FREESPIN;
        if (!burns) return;
        foreach (var fire in fires)
        {
            fire.SetActive(false);
            fire.SetActive(true);
        }
    }

    protected override void OnFreeSpinsEnd(Notification notification)
    {
        foreach (var fire in fires) fire.SetActive(false);
    }
}

/// <summary>Smoke that rises from the spin that wins free spins until they begin.</summary>
public sealed class DarkbirdSmokeContrller : BaseMachineAnimationEffects
{
    public ParticleSystem[] particles = [];

    protected override void OnSlotsEngine_SpinEnded(Notification notification)
    {
        var machine = SlotMachine.Current;
        if (machine.spinType == SpinType.FREESPIN || machine.NextToken() != SpinType.FREESPIN) return;
        foreach (var smoke in particles) smoke.Play();
    }

    protected override void StartFreeSpin(Notification notification)
    {
        foreach (var smoke in particles) smoke.Stop();
    }
}
