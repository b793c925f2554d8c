namespace Brightwin;

/// <summary>Switches objects on and off with a bar.</summary>
public sealed class ToggleStatusBarActive : ToggleStatusBarBase
{
    public SceneObject[] targets = [];

    protected override bool CanBeForced => false;

    public override void Toggle(bool show) => targets.SetActiveAll(show);
}

/// <summary>Draws what is on its object only while a bar shows.</summary>
public sealed class ToggleStatusBarRenderer : ToggleStatusBarBase
{
    public override void Toggle(bool show)
    {
        if (Get<Renderer>() is { } renderer) renderer.Enabled = show;
    }
}
