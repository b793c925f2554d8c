namespace Brightwin;

/// <summary>Asks the social client on behalf of one screen, and calls it back whether the answer comes at once or later.</summary>
public sealed class SocialDelegator : Component
{
    string? pendingMemberId;

    /// <summary>Gets null after a failure.</summary>
    public Action<PlayerProfile?>? onProfile { get; set; }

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

    void OnOnlineResponse(Notification reply) => onOnlinePlayers?.Invoke(reply.Get<bool>("success") ? Social.OnlinePlayer() : null);

    void Answer(PlayerProfile? profile)
    {
        pendingMemberId = null;
        onProfile?.Invoke(profile);
    }
}
