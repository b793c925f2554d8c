namespace Brightwin;

/// <summary>Follows one bar of the machine screen, which goes away while something else needs the room.</summary>
public abstract class ToggleStatusBarBase : Component
{
    public enum ControlsType { BottomStatusBar, TopStatusBar, RightStatusBar, LeftStatusBar, BetControls }

    public ControlsType controlType;

    public virtual void Show() => Toggle(true);

    public virtual void Hide() => Toggle(false);

    public abstract void Toggle(bool show);

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnShow" + controlType, "OnHide" + controlType);

    protected virtual void OnShowBottomStatusBar() => Toggle(true);

    protected virtual void OnHideBottomStatusBar() => Toggle(false);

    protected virtual void OnShowTopStatusBar() => Toggle(true);

    protected virtual void OnHideTopStatusBar() => Toggle(false);

    protected virtual void OnShowRightStatusBar() => Toggle(true);

    protected virtual void OnHideRightStatusBar() => Toggle(false);

    protected virtual void OnShowLeftStatusBar() => Toggle(true);

    protected virtual void OnHideLeftStatusBar() => Toggle(false);

    protected virtual void OnShowBetControls() => Toggle(true);

    protected virtual void OnHideBetControls() => Toggle(false);
}
