namespace Brightwin;

/// <summary>Who somebody in a social list is; the base of all richer records of members. Two with the same id are equal.</summary>
public class PlayerMember
{
    /// <summary>The id of the player's own record.</summary>
    public const string Me = "me";

    int avatar = AvatarManager.None;

    public string MemberId { get; set; } = "";

    /// <summary>"None" leaves a chosen avatar alone, and gives a member without one the default of his id.</summary>
    public int Avatar
    {
        get => avatar;
        set
        {
            if (value != AvatarManager.None) avatar = value;
            else if (avatar == AvatarManager.None) avatar = DefaultAvatarsHandler.GetAvatarIdByPlayerId(MemberId);
        }
    }

    public string fbid { get; set; } = "";

    public string name { get; set; } = "";

    public int vip { get; set; }

    /// <summary>The VIP points from him that wait to be collected.</summary>
    public int vipPointsRewarded => VipGifts.Current.GetVipPointsRewarded(MemberId);

    public int AchievementLevel { get; set; }

    /// <summary>The player hasn't seen him in this list yet.</summary>
    public bool isNew { get; set; }

    public bool me => MemberId == Me;

    public virtual void LoadData(JsonDictionary data)
    {
        fbid = data.getString("fbid")!;
        MemberId = data.getString("m_id")!;
        Avatar = data.getInt("avatar");
        name = data.getString("name")!;
        vip = Math.Max(data.getInt("vip"), 1);
        AchievementLevel = data.getInt("achievement_level");
        if (data.getBool("me")) MemberId = Me;
    }

    public void LoadData(PlayerMember other) => (MemberId, Avatar, fbid, name, vip) = (other.MemberId, other.Avatar, other.fbid, other.name, other.vip);

    /// <summary>The record as it could be loaded again.</summary>
    public virtual Dictionary<string, object?> encode() =>
        new() { ["avatar"] = Avatar, ["fbid"] = fbid, ["me"] = me, ["m_id"] = MemberId, ["name"] = name, ["vip"] = vip };

    /// <summary>Who he is, without all that a richer record knows of him.</summary>
    public PlayerMember Clone()
    {
        var copy = new PlayerMember();
        copy.LoadData(this);
        return copy;
    }

    public override bool Equals(object? obj) => obj is PlayerMember other && other.MemberId == MemberId;

    public override int GetHashCode() => MemberId.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => $"[PlayerMember me: {me} id:{MemberId} avatar:{Avatar} name:{name} fbid:{fbid}]";

    /// <summary>Becomes the cached member whom the data names under this key. One who isn't cached leaves the record without an id.</summary>
    protected void LoadNamed(JsonDictionary data, string key)
    {
        if (SocialManager.Instance.GetCachedMember(data.getString(key)) is { } member) LoadData(member);
    }
}

/// <summary>A post on a wall; the member is its writer.</summary>
public class WallPost : PlayerMember
{
    public string message { get; set; } = "";

    /// <summary>Unix seconds; the server knows the post by it.</summary>
    public int timestamp { get; set; }

    public override void LoadData(JsonDictionary data)
    {
        LoadNamed(data, "poster");
        (message, timestamp) = (data.getString("message")!, data.getInt("timestamp"));
    }

    public override string ToString() => $"[WallPost Message:{message} TimeStamp {timestamp}]";
}

/// <summary>A member with what he has donated in all, or this month; in first credit packs.</summary>
public sealed class Donor : PlayerMember
{
    public decimal donation { get; set; }

    public override void LoadData(JsonDictionary data)
    {
        LoadNamed(data, "donor");
        TakeAmount(data);
    }

    public override Dictionary<string, object?> encode() => new() { ["donor"] = base.encode(), ["uncollected"] = StoredText.Of(donation) };

    /// <summary>Reads what <see cref="encode"/> has written.</summary>
    public void LoadFromLocal(JsonDictionary data)
    {
        if (data.getJsonDictionary("donor") is { } donor) LoadData(SocialManager.Instance.AddPlayerMember(donor));
        TakeAmount(data);
    }

    /// <summary>Of all time, of this month, or what waits to be collected.</summary>
    void TakeAmount(JsonDictionary data)
    {
        if (new[] { "lifetime", "monthly", "uncollected" }.FirstOrDefault(data.Contains) is { } kind) donation = data.getDecimal(kind);
    }
}
