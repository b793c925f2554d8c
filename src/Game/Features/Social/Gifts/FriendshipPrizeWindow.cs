/*
 * Shows friendship prizes in a window and in an entry of the bonus menu, both with the same pair
 * of faces. A tap on the entry has FriendshipPrizeManager pick the friend and call Setup, which
 * decides whether the window sends or collects. Collecting pays from the stored prizes; sending
 * waits for the server and the post, and by then the window may be closed or show another friend.
 */
namespace Brightwin;

/// <summary>The two faces of a friendship prize, its sender's first.</summary>
public sealed class FriendshipPrizeMiniDisplay : Component
{
    public AvatarSlot profile1, profile2;

    /// <summary>
    /// The giver is on profile1 and the receiver on profile2. With isSender false the player is
    /// therefore on profile2 and the friend on profile1.
    /// </summary>
    public void RefreshDisplay(bool isSender, Profile friend)
    {
        (isSender ? profile1 : profile2).SetPlayerAvatarSprite();
        (isSender ? profile2 : profile1).Setup(friend);
    }
}

/// <summary>Sends a friendship prize, or collects one.</summary>
public sealed class FriendshipPrizeWindow : FrameSkipper, HasSample
{
    public Label rewardAmount, description, collectButtonText, ErrorText;
    public FriendshipPrizeMiniDisplay faces;
    public CollectingButtons collecting;
    public SceneObject loadingScreen, DisableOnError, EnableOnError;

    Profile otherUser = new();
    bool sends;

    public void Setup(bool isSender, Profile friend)
    {
        (sends, otherUser) = (isSender, friend);
        // Clears what an earlier use may have left: the loading screen, the error text and the
        // panels it swapped.
        ShowError(null);
        faces.RefreshDisplay(isSender, friend);
        UpdateLogic();
        description.text = Localization.Format(isSender ? "fshp_prz_for_you_and_other" : "fshp_prz_other_sent_you", friend.Name);
        collectButtonText.text = Localization.Localize(isSender ? "send_and_collect" : "collect_upper");
    }

    public void FillWithSample() => Setup(isSender: true, new() { Name = "Rosa M.", AvatarId = 14 });

    protected override void OnDisable() => NotificationCenter.Post(News.OnBonusMenuReturnCheck);

    // the server may change what a prize is worth
    protected override void UpdateLogic()
    {
        // Once paid, the label stays as it is, so a new value can't alter the sum while its coins
        // fly.
        if (!collecting.HasPaid) rewardAmount.ShowAmount(FriendshipPrizeManager.FriendshipPrizeValue);
    }

    void OnClick_Collect()
    {
        if (!sends)
        {
            collecting.Pay(() => FriendshipPrizeManager.CollectFriendshipPrize(otherUser));
            return;
        }
        // Kept apart from the field, which another Setup may change before the answer comes; Shows
        // compares the two.
        var friend = otherUser;
        collecting.Unlock(false);
        loadingScreen.SetActive(true);
        FriendshipPrizeManager.Instance!.SendFriendshipPrize(friend, pay => OnSendResponse(friend, pay), error =>
        {
            if (Shows(friend)) ShowError(error);
        });
    }

    /// <summary>The player may have closed the window while he waited.</summary>
    bool Shows(Profile friend) => this != null && Running && otherUser == friend;

    void OnSendResponse(Profile friend, Action? pay)
    {
        // A post has earned the coins even if the window has moved on, so they are paid here
        // without the flight. A null pay means that he hasn't posted, and nothing happens.
        if (!Shows(friend))
        {
            pay?.Invoke();
            return;
        }
        loadingScreen.SetActive(false);
        if (pay is null) Object.SetActive(false);
        else collecting.Pay(pay);
    }

    void ShowError(string? text)
    {
        loadingScreen.SetActive(false);
        ErrorText.text = text ?? "";
        DisableOnError.SetActive(text is null);
        EnableOnError.SetActive(text is not null);
    }
}

/// <summary>Leads to the next friendship prize, or to the sign-in that it takes.</summary>
public sealed class BMI_Friendship : BMI_Abstract
{
    const float SecondsOfTooltip = 4.5f;

    public SceneObject NoFriends, tooltip;
    public FriendshipPrizeMiniDisplay HasFriendsMiniDisplay;

    Profile? shown;

    protected override BonusMenuController.Bonuses BonusType => BonusMenuController.Bonuses.FRIENDSHIP;

    protected override bool FeatureShowsTimer => false;

    protected override string? LockedExplanation => FriendshipPrizeManager.IsAvailable ? null
        : FacebookPlugin.IsLoggedIn ? LevelRequired(FeatureLockerConfig.FeatureNames.FRIENDSHIP_PRIZE)
        : Required(Localization.Localize("social_network_upper"));

    public override void UpdateDisplay()
    {
        base.UpdateDisplay();
        // Stored prizes outlast a sign-out, and GetFriendToShow would still name their senders, so
        // IsAvailable is asked first.
        var friend = FriendshipPrizeManager.IsAvailable ? FriendshipPrizeManager.GetFriendToShow() : null;
        NoFriends.SetActive(friend is null);
        HasFriendsMiniDisplay.Object.SetActive(friend is not null);
        if (friend is not null && friend != shown) HasFriendsMiniDisplay.RefreshDisplay(isSender: !FriendshipPrizeManager.HasPrizeToCollect, friend);
        shown = friend;
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, FriendshipPrizeManager.Synced);

    protected override void OnDisable()
    {
        HideToolTip();
        // either of the two may have another face next time
        shown = null;
    }

    protected override void HandleBonusClicked()
    {
        if (!HasNetwork("FriendshipBonusMenu", "fshp_friendship_prize")) return;
        if (FriendshipPrizeManager.IsReady)
        {
            CloseBonusMenuPopup(returnToMenuAfter: true);
            FriendshipPrizeManager.SetupAndShowWindow();
        }
        else if (FriendshipPrizeManager.IsAvailable)
        {
            // Drops the hiding that an earlier tap has planned. After a second tap at 4 seconds
            // the tooltip would otherwise vanish half a second later, not after its full 4.5.
            CancelCalls();
            tooltip.SetActive(true);
            CallLater(nameof(HideToolTip), SecondsOfTooltip);
        }
        else
        {
            FacebookPlugin.PerformTask(FBTasks.TASK_LOGIN);
        }
    }

    /// <summary>
    /// Must bear the name in FriendshipPrizeManager.Synced, by which the notification finds it.
    /// </summary>
    void OnFriendshipPrizeSync() => UpdateDisplay();

    void HideToolTip() => tooltip.SetActive(false);
}
