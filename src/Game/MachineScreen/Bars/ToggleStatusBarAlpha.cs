namespace Brightwin;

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
        // what a machine does without from its start isn't seen to go
        var seconds = ReelsManager.Instance is { IsInitialized: true } ? FullScreenManager.Settings.controlsFadeDuration : 0;
        TweenAlpha.Begin(Object, seconds, show ? 1 : 0);
    }
}

/// <summary>Fades its object with a bar on a screen with tall boards, where force changes nothing.</summary>
public sealed class ToggleStatusBarAlphaTallline : ToggleStatusBarAlpha
{
    protected override bool CanBeForced => false;
}
