namespace Brightwin;

/// <summary>Gives its object another place and size on some machines. The full-screen view takes it back to that of all others.</summary>
public sealed class UISavedLayoutTransformBasedOnReelSet : UISavedLayout
{
    /// <summary>The last entry of a machine counts.</summary>
    public List<LayoutSettings> additionalLayouts = [];

    /// <summary>On all other machines; without one as the file has it.</summary>
    public SavedPose? defaultLayout;

    MachineType currentMachineType = MachineType.ReelsOne;
    SavedPose? currentLayout;

    public sealed class LayoutSettings
    {
        public MachineType applyIfReelSet;
        public SavedPose portraitLayout = new(), landscapeLayout = new();
    }

    /// <summary>Takes part in a change of the full-screen view; the last one that a machine woke is meant.</summary>
    public static void TweenAllToNormal(bool full, float duration, Ease easeType)
    {
        foreach (var one in Find.All<UISavedLayoutTransformBasedOnReelSet>()) one.TweenToNormal(full, duration, easeType);
    }

    public void TweenToNormal(bool full, float duration, Ease easeType)
    {
        if (currentMachineType != LevelManager.CurrentLevel.machineType || currentLayout is null) return;
        var wanted = full ? defaultLayout! : currentLayout;
        Object.MoveLocalTo(wanted.position, duration).Ease(easeType);
        Object.ScaleTo(wanted.scale, duration).Ease(easeType);
    }

    protected override void OnCreate()
    {
        currentMachineType = SlotMachine.Current.type;
        if (defaultLayout is not null) return;
        defaultLayout = new();
        defaultLayout.CopyFrom(Object);
    }

    protected override void Reposition(UISavedLayoutType type)
    {
        if (!GameLevelLoadLogic.InGame) return;
        var own = additionalLayouts.FindLast(entry => entry.applyIfReelSet == LevelManager.CurrentLevel.machineType);
        currentLayout = own is null ? defaultLayout! : type == UISavedLayoutType.Portrait ? own.portraitLayout : own.landscapeLayout;
        currentLayout.CopyTo(Object);
    }
}
