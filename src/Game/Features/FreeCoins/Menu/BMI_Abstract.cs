namespace Brightwin;

/// <summary>One bonus in the menu; it stands on a BonusMenuItem, which has its title and picture. A bonus says here what a tap does.</summary>
public abstract class BMI_Abstract : Component
{
    public SharedBMIContent SharedContent;

    public virtual bool FeatureCanBeShown => true;

    /// <summary>Keeps the look that its file gives it.</summary>
    public virtual bool IsBonusStatic => false;

    protected abstract BonusMenuController.Bonuses BonusType { get; }

    protected virtual bool FeatureShowsTimer => true;

    /// <summary>Why the bonus can't be had at present, in a few words; none when it can.</summary>
    protected virtual string? LockedExplanation => null;

    public virtual void UpdateDisplay()
    {
        var locked = LockedExplanation;
        var isReady = locked is null && BonusMenuController.ReadyToCollect(BonusType);
        var showsTimer = FeatureShowsTimer && locked is null && !isReady;
        var time = showsTimer ? BonusMenuController.FormatBonusTimeRemaining(BonusMenuController.GetTimeRemaining(BonusType)) : "";
        SharedContent.Show(isReady, time, locked);
    }

    protected static string Required(string what) => $"{what}\n{Localization.Localize("REQUIRED")}";

    protected static string LevelRequired(int level) => Required(Localization.Format("bonus_level", level));

    protected static string LevelRequired(FeatureLockerConfig.FeatureNames feature) => LevelRequired(FeatureLocker.LevelOf(feature));

    protected abstract void HandleBonusClicked();

    /// <param name="returnToMenuAfter">The window that follows must post <see cref="News.OnBonusMenuReturnCheck"/> as it closes.</param>
    protected void CloseBonusMenuPopup(bool returnToMenuAfter)
    {
        BonusMenuController.Instance?.ReturnToMenu = returnToMenuAfter;
        Object.GetAbove<BonusMenuPopup>()!.Object.SetActive(false);
    }

    /// <summary>Without a network the menu gives way to a notice, and comes back for another try.</summary>
    /// <param name="feature">The key of its name.</param>
    protected bool HasNetwork(string origin, string feature)
    {
        if (Network.IsReachable) return true;
        CloseBonusMenuPopup(returnToMenuAfter: true);
        NoConnectionPopup.ShowPopup(origin, Localization.Format("this_requires_internet", Localization.Localize(feature)), again =>
        {
            if (again) NotificationCenter.Post(News.OnBonusMenuReturnCheck);
            else BonusMenuController.Instance?.ReturnToMenu = false;
        });
        return false;
    }

    protected void OnClick() => HandleBonusClicked();
}

/// <summary>The look that the cards of the bonus menu share: ready, counting down, locked, or with a hint at what would start it.</summary>
public sealed class SharedBMIContent : Component
{
    public SceneObject BackgroundBonusReady, BonusReadyBanner, TimerGroup, LockedGroup, Hint;
    public Label TimerLabel, LockedText;

    public void Show(bool isReady, string time, string? locked)
    {
        BackgroundBonusReady.SetActive(isReady);
        BonusReadyBanner.SetActive(isReady);
        TimerGroup.SetActive(time != "");
        TimerLabel.text = time;
        LockedGroup.SetActive(locked is not null);
        LockedText.text = locked ?? "";
        Hint.SetActive(!isReady && time == "" && locked is null);
    }
}
