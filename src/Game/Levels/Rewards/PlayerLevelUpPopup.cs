using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>The window of a new level: shows what it brings and its star, which the player then collects.</summary>
public sealed class PlayerLevelUpPopup : Component, HasSample
{
    public Label levelLabel;
    public Sprite starTexture;
    public Label rewardLabel;
    public Sprite[] rewardSprites = [];

    /// <summary>How much it is, for rewards that are counted.</summary>
    public CountUpLabel amountLabel;

    /// <summary>Tells of the slice that the level's star adds to the wheel.</summary>
    public SceneObject starGroup;

    public Sprite starRewardSprite;
    public Label starRewardLabel;

    /// <summary>Lights up for every tenth level.</summary>
    public SceneObject roundLevelGroup;

    /// <summary>Among its lights the wheel that such a level lets the player spin, where levels have one.</summary>
    public SceneObject starWheel;

    /// <summary>Both close up around what the reward doesn't need.</summary>
    public UIGrid words, buttons;

    public Button collectButton, doubleCoinsButton, infoButton;

    /// <summary>Turns the offer of a video down, and so collects the plain reward.</summary>
    public Button closeButton;

    public LevelUpReward? CurrentReward { get; private set; }

    static PlayerLevelUpPopup? OnShow => Find.One<PlayerLevelUpPopup>() is { Running: true, CurrentReward: not null } popup ? popup : null;

    /// <summary>The video was watched to its end.</summary>
    public static void DoubleCoins()
    {
        DoubleLevelUpCoins.Current.Earn();
        ResumeAfterVideo();
    }

    /// <summary>Offers the same coins again, whatever the server says of levels by now.</summary>
    public static void ResumeAfterVideo()
    {
        if (OnShow is { } popup) popup.Setup(DoubleLevelUpCoins.Current.Offer(DoubleLevelUpCoins.Whole(popup.CurrentReward!)));
    }

    public void Setup(LevelUpReward reward)
    {
        CurrentReward = reward;
        var isCounted = reward.levelUpRewardType is LevelUpRewardType.FREE_COINS or LevelUpRewardType.FREE_VIP_POINTS;
        if (!PlayerLevelUpEconomy.UseStarJackpot && isCounted)
            Log.Error("PlayerLevelUpPopup: Trying to set up old flow with coin or vip reward type");
        levelLabel.ShowAmount(reward.level, "0");
        roundLevelGroup.SetActive(reward.level % 10 == 0);
        var look = LevelRewardLook.Of(reward.levelUpRewardType);
        rewardLabel.text = look.ShortName;
        // an amount between two coins or medals needs no word
        rewardLabel.Object.SetActive(!isCounted);
        foreach (var icon in rewardSprites) icon.sprite = look.Icon;

        // a gift stays secret until it is opened
        amountLabel.Object.SetActive(isCounted);
        amountLabel.startValue = 0;
        amountLabel.SetText(reward.amount);

        var star = StarLook.OfLevel(reward.level);
        starTexture.sprite = star.BigStar;
        starRewardSprite.sprite = star.WheelSlice;
        starRewardLabel.text = star.Name;
        starGroup.SetActive(PlayerLevelUpEconomy.UseStarJackpot && !LevelStars.Current.HasGiven(reward.level));
        starWheel.SetActive(PlayerLevelUpEconomy.UseStarJackpot);

        collectButton.interactable = doubleCoinsButton.interactable = closeButton.interactable = true;
        infoButton.Object.SetActive(!reward.isDoubleCoinsEligible);
        doubleCoinsButton.Object.SetActive(reward.isDoubleCoinsEligible);
        closeButton.Object.SetActive(reward.isDoubleCoinsEligible);
        Arrange();
    }

    protected override void OnEnable() => Arrange();

    void Arrange()
    {
        words.Reposition();
        buttons.Reposition();
    }

    void OnCollectClicked()
    {
        if (CurrentReward is not { } reward || !collectButton.interactable) return;
        CurrentReward = null;
        PlayerLevelUpController.Instance.HandleCollectClicked(reward);
        Object.SetActive(false);
    }

    void OnInfoClicked()
    {
        OnCollectClicked();
        NewStarJackpotSlicePopup.Show();
    }

    void OnDoubleCoinsClicked()
    {
        if (CurrentReward is not { isDoubleCoinsEligible: true } reward) return;
        collectButton.interactable = doubleCoinsButton.interactable = closeButton.interactable = false;
        DoubleLevelUpCoins.Current.PlayVideo(reward.level);
    }

    public void FillWithSample() => Setup(GetRewardForLevel(11) with { isDoubleCoinsEligible = true });
}
