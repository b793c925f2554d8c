namespace Brightwin;

/// <summary>How long it is from one gift to newcomers to the next.</summary>
public sealed class NewPlayerGiftsConfig
{
    public int daysToGift = 4, hoursToGift, minutesToGift;
}

/// <summary>The gifts to new players for which the player has been paid already.</summary>
public sealed class NewPlayerGiftsRecord : StoredRecord<NewPlayerGiftsRecord>
{
    /// <summary>The members whose gifts the server hasn't answered for.</summary>
    [Stored("new_player_gifts_unsent")] public List<string> unsent = [];
}

/// <summary>Once a period the player may welcome three new players with a gift. It costs him nothing, and he gets as much as they do together.</summary>
public sealed class NewPlayerGiftsManager : MonoSingleton<NewPlayerGiftsManager>
{
    /// <summary>The first is posted as players come on offer, and when there are none until others have come.</summary>
    public const string OnEnableNewPlayerGifts = "OnEnableNewPlayerGifts", OfferEnded = "ResetRewardTimer";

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

    static List<string> Unsent => NewPlayerGiftsRecord.Current.unsent;

    bool TimerToRequestPeopleFinished => SocialManager.Instance.IsAvailable && (DateTimeCheat.UtcNow - LastGiftedTime).TotalSeconds >= TotalSecondsToGift;

    public static decimal RewardsWhenSelecting(int players) => CreditPacks.First * players / GiftsOfAPack;

    /// <summary>Gives to those who are on offer, once.</summary>
    public void DonateToMembers()
    {
        var members = PlayersToGift;
        if (members.Count == 0) return;
        void Promise()
        {
            PlayersToGift = [];
            Unsent.AddRange(members.Select(member => member.MemberId));
            LastGiftedTime = DateTimeCheat.UtcNow;
        }
        Wallet.Pay(RewardsWhenSelecting(members.Count), CreditSource.Untracked("NewPlayerGifts"), Promise, SecondsUntilShown);
        SendNext();
    }

    /// <summary>The player blocks somebody. Once the server knows, another takes his place.</summary>
    internal void LeaveOut(string memberId)
    {
        if (!PlayersToGift.Exists(member => member.MemberId == memberId)) return;
        PlayersToGift = [];
        NotificationCenter.Post(OnEnableNewPlayerGifts, this);
    }

    static void SendNext()
    {
        if (Unsent is [var member, ..]) SocialManager.Instance.SendDonation(member, RewardsWhenSelecting(1), DonationSource);
    }

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, SocialManager.OnProfileResponse, SocialManager.OnNewPlayerGiftsResponse, SocialManager.OnDonationsResponse,
            SocialManager.OnBlockedResponse, OfferEnded);

    void OnProfileResponse(Notification reply)
    {
        if (!reply.Get<bool>("success")) return;
        SendNext();
        AskForPlayers();
    }

    void AskForPlayers()
    {
        if (TimerToRequestPeopleFinished) SocialManager.Instance.NewSocialRequest(SocialAction.GET, SocialObject.new_player_gifts, PlayerMember.Me);
    }

    // a reply must not change an offer that the player may be looking at
    void OnNewPlayerGiftsResponse(Notification reply)
    {
        if (!reply.Get<bool>("success") || !TimerToRequestPeopleFinished || CanMemberGift) return;
        PlayersToGift = SocialManager.Instance.RewardablePlayers;
        NotifyIfGiftingEnabled();
    }

    void OnBlockedResponse()
    {
        if (!CanMemberGift) AskForPlayers();
    }

    /// <summary>The server counts a gift once, and a refused one would never be taken.</summary>
    void OnDonationsResponse(Notification reply)
    {
        if (reply.Get<SocialRequest>("request") is not { action: SocialAction.UPDATE } request) return;
        if (reply.Get<SRequestStatus>("status") == SRequestStatus.NoReachable)
        {
            NoConnectionPopup.ShowPopup("NewPlayerGifts", Localization.Localize("new_player_gifts_wait"), again =>
            {
                if (again) SendNext();
            });
        }
        else if (Unsent.Remove(request.MemberId))
        {
            NewPlayerGiftsRecord.Current.Save();
            SendNext();
        }
    }

    void ResetRewardTimer() => (PlayersToGift, LastGiftedTime) = ([], DateTimeCheat.UtcNow);

    void NotifyIfGiftingEnabled()
    {
        if (CanMemberGift) NotificationCenter.Post(OnEnableNewPlayerGifts, this);
    }
}
