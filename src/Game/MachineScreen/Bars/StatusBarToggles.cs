namespace Brightwin;

/// <summary>Switches objects on and off with a bar.</summary>
public class ToggleStatusBarActive : ToggleStatusBarBase
{
    public List<SceneObject> targets = [];

    public override void Toggle(bool show)
    {
        foreach (var target in targets) target.SetActive(show);
    }
}

/// <summary>Fades its object's panel with a bar. What can't be seen takes no taps either.</summary>
public class ToggleStatusBarAlpha : ToggleStatusBarBase
{
    Panel? panel;
    bool shown;

    protected override void OnCreate()
    {
        base.OnCreate();
        panel = Get<Panel>();
        shown = panel is { alpha: > 0.5f };
    }

    public override void Toggle(bool show)
    {
        if (panel == null || show == shown) return;
        (shown, panel.interactable) = (show, show);
        TweenAlpha.Begin(Object, FullScreenManager.Settings.controlsFadeDuration, show ? 1 : 0);
    }
}

/// <summary>Slides its object with a bar. Its position tween leads from the place out of sight to the one on the screen.</summary>
public class ToggleStatusBarPosition : ToggleStatusBarBase
{
    TweenPosition? tp;

    protected override void OnCreate()
    {
        base.OnCreate();
        tp = Get<TweenPosition>();
    }

    public override void Toggle(bool show)
    {
        if (tp == null) return;
        var settings = FullScreenManager.Settings;
        tp.duration = settings.controlsMovementDuration;
        tp.method = show ? settings.controlsInMovementMethod : settings.controlsOutMovementMethod;
        tp.Play(show);
    }
}

/// <summary>Draws its object only while a bar shows.</summary>
public class ToggleStatusBarRenderer : ToggleStatusBarBase
{
    public override void Toggle(bool show)
    {
        if (Get<Renderer>() is { } renderer) renderer.Enabled = show;
    }
}
