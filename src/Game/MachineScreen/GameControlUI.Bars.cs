namespace Brightwin;

/// <summary>Shows and hides the bars around the reels. A locked bar stays as it is.</summary>
public sealed partial class GameControlUI
{
    static readonly IReadOnlyList<ToggleStatusBarBase.ControlsType> bars =
    [
        ToggleStatusBarBase.ControlsType.BottomStatusBar,
        ToggleStatusBarBase.ControlsType.TopStatusBar,
        ToggleStatusBarBase.ControlsType.RightStatusBar,
        ToggleStatusBarBase.ControlsType.LeftStatusBar,
        ToggleStatusBarBase.ControlsType.BetControls,
    ];

    readonly HashSet<ToggleStatusBarBase.ControlsType> locked = [], away = [];

    /// <summary>Something of the machine's may stand in its place.</summary>
    public bool IsTopBarAway => away.Contains(ToggleStatusBarBase.ControlsType.TopStatusBar);

    public void ShowAllControls()
    {
        foreach (var bar in bars) ShowStatusBar(bar);
    }

    public void HideAllControls()
    {
        foreach (var bar in bars) HideStatusBar(bar, false);
    }

    /// <summary>Shows a bar; the bottom bar brings the bet controls with it.</summary>
    public void ShowStatusBar(ToggleStatusBarBase.ControlsType bar)
    {
        if (locked.Contains(bar)) return;
        away.Remove(bar);
        NotificationCenter.Post(ToggleStatusBarBase.NewsOf(bar, isShown: true), this);
        if (bar == ToggleStatusBarBase.ControlsType.BottomStatusBar) ShowStatusBar(ToggleStatusBarBase.ControlsType.BetControls);
    }

    /// <param name="setAsLocked">Keeps the bar hidden until it is unlocked.</param>
    public void HideStatusBar(ToggleStatusBarBase.ControlsType bar, bool setAsLocked)
    {
        if (locked.Contains(bar)) return;
        if (setAsLocked) locked.Add(bar);
        away.Add(bar);
        NotificationCenter.Post(ToggleStatusBarBase.NewsOf(bar, isShown: false), this);
        if (bar == ToggleStatusBarBase.ControlsType.TopStatusBar) NotificationCenter.Post(News.OnDisplayUIElement, this);
    }

    public void LockStatusBar(ToggleStatusBarBase.ControlsType bar, bool lockState)
    {
        if (lockState) locked.Add(bar);
        else locked.Remove(bar);
    }

    public void LockAllStatusBars(bool lockState)
    {
        foreach (var bar in bars) LockStatusBar(bar, lockState);
    }
}
