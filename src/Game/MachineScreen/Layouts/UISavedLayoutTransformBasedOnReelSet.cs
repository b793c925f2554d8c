namespace Brightwin;

/// <summary>Stands where the machine wants it; while the reels fill the screen it goes to the place that all machines share.</summary>
public sealed class UISavedLayoutTransformBasedOnReelSet : UISavedLayout
{
    public TransformLayout defaultLayout = new();

    /// <summary>Of several entries for a machine the last one counts.</summary>
    public List<LayoutSettings> additionalLayouts = [];

    MachineType currentMachineType;
    TransformLayout currentLayout = new();

    public sealed class LayoutSettings
    {
        public MachineType applyIfReelSet;
        public TransformLayout portraitLayout = new();
        public TransformLayout landscapeLayout = new();
    }

    public static void TweenAllToNormal(bool state, float duration, Ease easeType)
    {
        foreach (var one in Find.All<UISavedLayoutTransformBasedOnReelSet>()) one.TweenToNormal(state, duration, easeType);
    }

    /// <param name="state">Whether the reels fill the screen.</param>
    public void TweenToNormal(bool state, float duration, Ease easeType)
    {
        if (currentMachineType != LevelManager.CurrentLevel.machineType) return;
        var layout = state ? defaultLayout : currentLayout;
        Object.StopTweens();
        Object.MoveLocalTo(layout.position, duration).Ease(easeType);
        Object.ScaleTo(layout.scale, duration).Ease(easeType);
    }

    protected override void OnCreate() => currentMachineType = SlotsEngine.Instance.machine.type;

    protected override void Reposition(UISavedLayoutType type)
    {
        if (!GameLevelLoadLogic.InGame) return;
        var own = additionalLayouts.FindLast(layout => layout.applyIfReelSet == LevelManager.CurrentLevel.machineType);
        currentLayout = own is null ? defaultLayout : type == UISavedLayoutType.Portrait ? own.portraitLayout : own.landscapeLayout;
        currentLayout.ApplyTo(Object);
    }
}
