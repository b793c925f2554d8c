namespace Brightwin;

/// <summary>A bar of the machine screen that goes away while something else needs the room.</summary>
public abstract class ToggleStatusBarBase : Component
{
    public enum ControlsType { BottomStatusBar, TopStatusBar, RightStatusBar, LeftStatusBar, BetControls, Other }
}
