using System.Numerics;

namespace Brightwin;

/// <summary>An ornament of a machine that follows the play. It overrides the moments that it cares for; they may come before <see cref="Init"/>.</summary>
public abstract class BaseMachineAnimationEffects : Component
{
    protected override void OnCreate() => NotificationCenter.Observe(this,
        nameof(OnPlayerWin), nameof(OnSpinStarted), nameof(OnEngineReelStopping), nameof(OnSpinEnded),
        nameof(OnSlotsEngine_SpinStarted), nameof(OnSlotsEngine_SpinEnded), nameof(OnSpinCancelled),
        nameof(OnAutoSpinStart), nameof(OnAutoSpinEnd), nameof(OnSlotsEngine_CancelAutospin),
        nameof(StartFreeSpin), nameof(OnFreeSpinsEnd), nameof(OnFreeSpinsStart), nameof(OnCloseFreeSpinResults), nameof(FreeSpinContinueClick),
        nameof(OnRespinStarted), nameof(OnRespinEnded), nameof(OnBetSelectionChange));

    protected override void OnStart() => Init();

    /// <summary>The ornament stands in its place.</summary>
    protected virtual void Init() { }

    protected virtual void OnPlayerWin(Notification notification) { }

    /// <summary>The reels turn.</summary>
    protected virtual void OnSpinStarted(Notification notification) { }

    /// <summary>A reel begins to stop; "reel" is its number, from 1.</summary>
    protected virtual void OnEngineReelStopping(Notification notification) { }

    /// <summary>The wins have been shown.</summary>
    protected virtual void OnSpinEnded(Notification notification) { }

    /// <summary>The result is drawn.</summary>
    protected virtual void OnSlotsEngine_SpinStarted(Notification notification) { }

    /// <summary>The spin is paid.</summary>
    protected virtual void OnSlotsEngine_SpinEnded(Notification notification) { }

    protected virtual void OnSpinCancelled(Notification notification) { }

    protected virtual void OnAutoSpinStart(Notification notification) { }

    protected virtual void OnAutoSpinEnd(Notification notification) { }

    protected virtual void OnSlotsEngine_CancelAutospin(Notification notification) { }

    /// <summary>The spins of a round begin.</summary>
    protected virtual void StartFreeSpin(Notification notification) { }

    protected virtual void OnFreeSpinsEnd(Notification notification) { }

    /// <summary>The start window of a round shows.</summary>
    protected virtual void OnFreeSpinsStart(Notification notification) { }

    protected virtual void OnCloseFreeSpinResults(Notification notification) { }

    protected virtual void FreeSpinContinueClick(Notification notification) { }

    protected virtual void OnRespinStarted(Notification notification) { }

    protected virtual void OnRespinEnded(Notification notification) { }

    protected virtual void OnBetSelectionChange(Notification notification) { }

    /// <summary>Hangs the ornament below a named place of the screen and before its camera. It keeps its place and size.</summary>
    protected void MoveUnder(string place)
    {
        var anchor = TransformPositionManager.Instance?.GetPosition(place) ?? throw new InvalidOperationException($"The scene has no place \"{place}\".");
        Object.SetParent(anchor, Pose.World);
        Object.SetLayer(anchor.Layer);
    }
}

/// <summary>An ornament in the middle of the machine's background, which grows with it.</summary>
public abstract class BaseMachineBackgroundAnimationEffects : BaseMachineAnimationEffects
{
    protected override void OnStart()
    {
        var scale = Object.LocalScale;
        MoveUnder("MachineBackground");
        (Object.LocalPosition, Object.LocalScale) = (Vector3.Zero, scale);
        Init();
    }
}

/// <summary>An ornament on the frame of the reels.</summary>
public abstract class BaseMachineReelsBorderAnimationEffects : BaseMachineAnimationEffects
{
    /// <summary>Its place, from the middle of the reels; zero leaves it where it stands on the screen.</summary>
    public Vector3 localPosition;

    protected virtual Vector3 LocalPosition => localPosition;

    protected override void OnStart()
    {
        MoveUnder("reels_border");
        if (LocalPosition != Vector3.Zero) Object.LocalPosition = LocalPosition;
        Init();
    }
}
