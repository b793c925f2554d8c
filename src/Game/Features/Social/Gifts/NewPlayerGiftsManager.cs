namespace Brightwin;

/// <summary>How long it is from one gift to newcomers to the next.</summary>
public sealed class NewPlayerGiftsConfig
{
    public int daysToGift = 4, hoursToGift, minutesToGift;
}

/// <summary>Once a period the player may welcome three new players with a gift. It costs him nothing, and he gets as much as they do together.</summary>
public sealed class NewPlayerGiftsManager : MonoSingleton<NewPlayerGiftsManager>
{
    public const string OnEnableNewPlayerGifts = "OnEnableNewPlayerGifts", OnNewPlayerGiftsButtonClicked = "ResetRewardTimer";

    const string LastGiftedTimeKey = "last_gifted_time", DonationSource = "new_gift";
    const int MinNumberOfNewPlayers = 3, GiftsOfAPack = 20;
    const float SecondsUntilShown = 0.3f;

    public NewPlayerGiftsConfig config;

    public List<PlayerMember> PlayersToGift { get; private set; } = [];

    /// <summary>The first period begins when it is first asked for.</summary>
    public DateTime LastGiftedTime
    {
        get => StoredTimes.StoredTime(LastGiftedTimeKey) is var time && time > DateTime.MinValue ? time : LastGiftedTime = DateTimeCheat.UtcNow;
        set
        {
            Prefs.SetString(LastGiftedTimeKey, StoredText.Of(value));
            PrefsSerializationManager.SavePlayerPrefs();
            NotifyIfGiftingEnabled();
        }
    }

    public double TotalSecondsToGift => new TimeSpan(config.daysToGift, config.hoursToGift, config.minutesToGift, 0).TotalSeconds;

    public bool CanMemberGift => PlayersToGift.Count == MinNumberOfNewPlayers && TimerToRequestPeopleFinished;

    bool TimerToRequestPeopleFinished => SocialManager.Instance.IsAvailable && (DateTimeCheat.UtcNow - LastGiftedTime).TotalSeconds >= TotalSecondsToGift;

    public static decimal RewardsWhenSelecting(int players) => Game.base199CreditPackSize * players / GiftsOfAPack;

    /// <summary>Gives to those who are on offer, once.</summary>
    public void DonateToMembers()
    {
        var members = PlayersToGift;
        if (members.Count == 0) return;
        Wallet.Pay(RewardsWhenSelecting(members.Count), CreditSource.Untracked("NewPlayerGifts"), () => PlayersToGift = [], SecondsUntilShown);
        foreach (var member in members) SocialManager.Instance.SendDonation(member.MemberId, RewardsWhenSelecting(1), DonationSource);
    }

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, SocialManager.OnProfileResponse, SocialManager.OnNewPlayerGiftsResponse, OnNewPlayerGiftsButtonClicked);

    void OnProfileResponse(Notification reply)
    {
        if (reply.Get<bool>("success") && TimerToRequestPeopleFinished)
            SocialManager.Instance.NewSocialRequest(SocialAction.GET, SocialObject.new_player_gifts, PlayerMember.Me);
    }

    // a reply that comes after the button was pressed must not change the offer
    void OnNewPlayerGiftsResponse(Notification reply)
    {
        if (!reply.Get<bool>("success") || !TimerToRequestPeopleFinished) return;
        PlayersToGift = SocialManager.Instance.RewardablePlayers;
        NotifyIfGiftingEnabled();
    }

    void ResetRewardTimer() => LastGiftedTime = DateTimeCheat.UtcNow;

    void NotifyIfGiftingEnabled()
    {
        if (CanMemberGift) NotificationCenter.Post(OnEnableNewPlayerGifts, this);
    }
}
