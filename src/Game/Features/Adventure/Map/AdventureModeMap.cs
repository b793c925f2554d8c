/*
 * Runs the map screen, where at most one popup at a time covers the map, and pays out completed
 * challenges. On opening, a reward still to be collected comes first, then the untold end of the
 * adventure, else the bare map. Collecting hands the payment to the coin effect and, after a
 * delay, posts ChallengeCompleted; the map answers by closing its popups, and the congratulation
 * follows if the end is still untold.
 */
namespace Brightwin;

/// <summary>The screen of the map: decides which of its popups covers it, and leads back to the lobby.</summary>
public sealed class AdventureModeMap : Component
{
    /// <summary>
    /// Also the name of the handler below, which is observed by this string, so the two have to be
    /// renamed together.
    /// </summary>
    public const string ChallengeCompleted = "OnChallengeCompleted";

    public SceneObject popUps, topGroup;
    public MapMachinesPopup machinesPopup;
    public ChallengeRewardPopup rewardPopup;
    public AdventureModeCompletePopup completePopup;
    public CurrencyStatView statView;

    /// <summary>Lets what comes by itself, such as a receipt, wait until a reward has been collected.</summary>
    public WindowQueueOccupier rewardTurn;

    static AdventureChallenge? Challenge => AdventureModeManager.Instance?.currentChallenge;

    public void ShowMachinePopup()
    {
        // A popup that is already open is left alone, so a second tap can't replace it.
        if (Challenge is not { } challenge || popUps.ActiveSelf) return;
        if (challenge.IsCompleted())
        {
            ShowRewardPopup(challenge);
            return;
        }
        ShowPopup(machinesPopup);
        machinesPopup.LoadChallenge(challenge);
    }

    public void ShowCompletePopup()
    {
        ShowPopup(completePopup);
        // Cleared and saved as soon as the popup is shown, so that the next opening of the map
        // doesn't show it again.
        AdventureRecord.Current.IsEndUntold = false;
        AdventureRecord.Current.Save();
    }

    public void ClosePopup() => ShowPopup(null);

    public void OnBackButton()
    {
        if (!LevelManager.transitionStarted) NavigationTracker.Instance!.BackToLobby();
    }

    /// <summary>For a button that leads straight to the lobby.</summary>
    public void LoadLevel() => KSGWrapper.LoadLevel(App.GamePathName + "_MainMenu");

    public void Close() => Object.SetActive(false);

    protected override void OnCreate() => NotificationCenter.Observe(this, ChallengeCompleted);

    protected override void OnStart()
    {
        if (Challenge is { } challenge && challenge.IsCompleted()) ShowRewardPopup(challenge);
        else if (Challenge is null && AdventureRecord.Current.IsEndUntold) ShowCompletePopup();
        else ClosePopup();
        NotificationCenter.Post(News.OnAdventureMapOpen);
        NotificationCenter.Post(News.OnMachinesRepositioned, this);
    }

    /// <summary>The back key. A reward is collected first.</summary>
    void OnClick()
    {
        // While the reward is up the key does nothing; from the congratulation it leads to the
        // lobby.
        if (machinesPopup.Running) ClosePopup();
        else if (!rewardPopup.Running) OnBackButton();
    }

    void OnChallengeCompleted() => ClosePopup();

    void ShowRewardPopup(AdventureChallenge challenge)
    {
        AdventureModeManager.Instance!.MarkAdventureChallengesCompleteStatus();
        ShowPopup(rewardPopup);
        rewardTurn.SetProxyAndEnable(rewardPopup.Object);
        rewardPopup.LoadRewardChallenge(challenge.RewardAmountChallenge());
    }

    void ShowPopup(Component? shown)
    {
        // With null no popup matches, so all are hidden and the top group returns.
        foreach (var popup in new Component[] { machinesPopup, rewardPopup, completePopup }) popup.Object.SetActive(popup == shown);
        popUps.SetActive(shown is not null);
        topGroup.SetActive(shown is null);
        if (shown is null) statView.ForceUpdate();
    }
}

/// <summary>Shows the reward of a completed challenge and pays it; then the map moves on.</summary>
public sealed class ChallengeRewardPopup : Component
{
    const float SecondsUntilClosed = 3.5f;

    public Button collectButton;
    public Label amountLabel;

    public void LoadRewardChallenge(decimal amount)
    {
        collectButton.interactable = true;
        amountLabel.ShowAmount(amount);
    }

    void OnCollectButton()
    {
        if (!collectButton.interactable) return;
        // Disabled at the first click, so that further clicks can't collect the same reward again;
        // LoadRewardChallenge enables it for the next one.
        collectButton.interactable = false;
        // CollectReward is passed on as a callback and not called here, while the popup closes by
        // its own timer.
        CoinsEffects.Collect(amountLabel.Object, AdventureModeManager.Instance!.CollectReward);
        CallLater(nameof(CloseCollectPopup), SecondsUntilClosed);
    }

    void CloseCollectPopup()
    {
        // This has to come before the congratulation is opened, because the map's answer hides all
        // popups, that one included.
        NotificationCenter.Post(AdventureModeMap.ChallengeCompleted, this);
        if (AdventureRecord.Current.IsEndUntold) Object.GetAbove<AdventureModeMap>()!.ShowCompletePopup();
    }
}

/// <summary>Congratulates a player who has met the last challenge.</summary>
public sealed class AdventureModeCompletePopup : Component
{
    public Label description;

    protected override void OnEnable() => description.text = Localization.Format("adventure_complete_text", "Fantasy");
}
