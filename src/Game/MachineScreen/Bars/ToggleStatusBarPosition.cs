namespace Brightwin;

/// <summary>Slides its object in and out with a bar, along the tween on it.</summary>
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
        if (tp.Enabled) JumpToEnd(tp);
        var settings = FullScreenManager.Settings;
        (tp.duration, tp.method) = (settings.controlsMovementDuration, show ? settings.controlsInMovementMethod : settings.controlsOutMovementMethod);
        tp.Play(show);
    }

    static void JumpToEnd(TweenPosition slide)
    {
        slide.Play(!slide.IsForward);
        slide.Reset();
    }
}

/// <summary>Slides its object with a bar on a screen with tall boards, where force changes nothing.</summary>
public sealed class ToggleStatusBarPositionTallline : ToggleStatusBarPosition
{
    protected override bool CanBeForced => false;
}
