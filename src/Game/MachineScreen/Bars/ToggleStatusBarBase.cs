/*
 * Turns notifications about one bar into calls of Toggle, which subclasses implement to switch,
 * fade or slide their object. OnCreate subscribes to the pair of messages that NewsOf picks for
 * controlType and, if CanBeForced, to two forced ones that carry a set of bars. Ordinary messages
 * pass through Follow, which yields to forceHide; forced ones pass through Force, which sets it. A
 * subclass that overrides OnCreate must call the base, or these subscriptions are lost.
 */
namespace Brightwin;

/// <summary>Follows one bar of the machine screen, which goes away while something else needs the room.</summary>
public abstract class ToggleStatusBarBase : Component
{
    /// <summary>Key of the bars that "OnShowStatusBar" and "OnHideStatusBar" name.</summary>
    public const string BarsKey = "ControlsType";

    bool forceHide;

    public enum ControlsType { BottomStatusBar, TopStatusBar, RightStatusBar, LeftStatusBar, BetControls, Other }

    public ControlsType controlType;

    /// <summary>Whether it can be hidden by force, and then comes only by force.</summary>
    protected virtual bool CanBeForced => true;

    public virtual void Show() => Follow(true);

    public virtual void Hide() => Follow(false);

    /// <summary>
    /// May be told the state it already has, as neither Follow nor Force compares with the last
    /// one.
    /// </summary>
    public abstract void Toggle(bool show);

    /// <summary>What tells of one bar.</summary>
    public static string NewsOf(ControlsType bar, bool isShown) => bar switch
    {
        ControlsType.BottomStatusBar => isShown ? nameof(OnShowBottomStatusBar) : nameof(OnHideBottomStatusBar),
        ControlsType.TopStatusBar => isShown ? nameof(OnShowTopStatusBar) : nameof(OnHideTopStatusBar),
        ControlsType.RightStatusBar => isShown ? nameof(OnShowRightStatusBar) : nameof(OnHideRightStatusBar),
        ControlsType.LeftStatusBar => isShown ? nameof(OnShowLeftStatusBar) : nameof(OnHideLeftStatusBar),
        ControlsType.BetControls => isShown ? nameof(OnShowBetControls) : nameof(OnHideBetControls),
        _ => isShown ? nameof(OnShowOtherControls) : nameof(OnHideOtherControls),
    };

    protected override void OnCreate()
    {
        // Picked once, so a controlType assigned later keeps these subscriptions, while Force
        // compares the current value.
        NotificationCenter.Observe(this, NewsOf(controlType, isShown: true), NewsOf(controlType, isShown: false));
        if (CanBeForced) NotificationCenter.Observe(this, "OnShowStatusBar", "OnHideStatusBar");
    }

    protected virtual void OnShowBottomStatusBar() => Follow(true);

    protected virtual void OnHideBottomStatusBar() => Follow(false);

    protected virtual void OnShowTopStatusBar() => Follow(true);

    protected virtual void OnHideTopStatusBar() => Follow(false);

    protected virtual void OnShowRightStatusBar() => Follow(true);

    protected virtual void OnHideRightStatusBar() => Follow(false);

    protected virtual void OnShowLeftStatusBar() => Follow(true);

    protected virtual void OnHideLeftStatusBar() => Follow(false);

    protected virtual void OnShowBetControls() => Follow(true);

    protected virtual void OnHideBetControls() => Follow(false);

    protected virtual void OnShowOtherControls() => Follow(true);

    protected virtual void OnHideOtherControls() => Follow(false);

    void OnShowStatusBar(Notification notification) => Force(notification, true);

    void OnHideStatusBar(Notification notification) => Force(notification, false);

    void Force(Notification notification, bool show)
    {
        // A null set counts like one without this bar: both leave forceHide alone.
        if (notification.Get<IReadOnlyCollection<ControlsType>>(BarsKey)?.Contains(controlType) != true) return;
        // After a forced hide of TopStatusBar, OnShowTopStatusBar does nothing; a forced show then
        // brings the bar back, even if its own last message was to hide.
        forceHide = !show;
        Toggle(show);
    }

    void Follow(bool show)
    {
        if (!forceHide) Toggle(show);
    }
}
