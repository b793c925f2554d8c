namespace Brightwin;

/// <summary>Asks the social client on behalf of one screen, and calls it back whether the answer comes at once or later.</summary>
public sealed class SocialDelegator : Component
{
    string? pendingMemberId, donationsMemberId;
    bool subscribe;

    /// <summary>Gets null after a failure.</summary>
    public Action<PlayerProfile?>? onProfile { get; set; }

    /// <summary>Gets null after a failure.</summary>
    public Action<PlayerProfile?>? onDonations { get; set; }

    /// <summary>Gets null after a failure.</summary>
    public Action<List<PlayerMember>?>? onOnlinePlayers { get; set; }

    static SocialManager Social => SocialManager.Instance;

    public static SocialDelegator Get(Component owner) => owner.Object.GetOrAdd<SocialDelegator>();

    /// <summary>Whoever was awaited before is forgotten.</summary>
    public void GetProfile(string? memberId)
    {
        NotificationCenter.Observe(this, SocialManager.OnProfileResponse);
        pendingMemberId = SocialManager.IdOf(memberId);
        var known = Social.GetPlayerProfile(memberId);
        if (known is not null || ServerSecret.MustRegister) Answer(known);
    }

    /// <summary>Has the screen told of each later reply about a member, without asking for one.</summary>
    public void SubscribeProfile(string? memberId)
    {
        NotificationCenter.Observe(this, SocialManager.OnProfileResponse);
        (subscribe, pendingMemberId) = (true, SocialManager.IdOf(memberId));
    }

    public void GetDonations(string? memberId)
    {
        NotificationCenter.Observe(this, SocialManager.OnDonationsResponse);
        donationsMemberId = SocialManager.IdOf(memberId);
        var known = Social.GetDonations(memberId);
        if (known is not null || ServerSecret.MustRegister) AnswerDonations(known);
    }

    public void GetOnlinePlayers()
    {
        NotificationCenter.Observe(this, SocialManager.OnOnlineResponse);
        var known = Social.OnlinePlayer();
        if (known is not null || ServerSecret.MustRegister || !Social.IsAvailable) onOnlinePlayers?.Invoke(known);
    }

    void OnProfileResponse(Notification reply)
    {
        if (reply.Get<SocialRequest>("request") is { socialObject: SocialObject.profile } request && request.MemberId == pendingMemberId)
            Answer(reply.Get<bool>("success") ? Social.GetCachedProfile(request.MemberId) : null);
    }

    void OnDonationsResponse(Notification reply)
    {
        if (reply.Get<SocialRequest>("request") is { action: SocialAction.GET } request && request.MemberId == donationsMemberId)
            AnswerDonations(reply.Get<bool>("success") ? Social.GetCachedProfile(request.MemberId) : null);
    }

    // only looks: a reply without a list would otherwise be followed by the next request, and so on
    void OnOnlineResponse(Notification reply) => onOnlinePlayers?.Invoke(reply.Get<bool>("success") ? Social.KnownOnlinePlayers : null);

    void Answer(PlayerProfile? profile)
    {
        if (!subscribe) pendingMemberId = null;
        onProfile?.Invoke(profile);
    }

    void AnswerDonations(PlayerProfile? profile)
    {
        donationsMemberId = null;
        onDonations?.Invoke(profile);
    }
}
