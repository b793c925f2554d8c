namespace Brightwin;

/// <summary>How a profile's owner stands to one other member. Following, follower and friend exclude each other.</summary>
public sealed class Relations
{
    bool iFollow, isFollowingMe;

    /// <summary>A block ends the following, both ways.</summary>
    public bool IBlocked
    {
        get;
        set
        {
            field = value;
            if (value) iFollow = isFollowingMe = false;
        }
    }

    public bool BlockingMe { get; set; }

    /// <summary>He plays because the profile's owner has invited him.</summary>
    public bool IsMyRecruit { get; set; }

    public bool IFollow { get => iFollow && !IsMyFriend; set => iFollow = value; }

    public bool IsFollowingMe { get => isFollowingMe && !IsMyFriend; set => isFollowingMe = value; }

    public bool IsMyFriend => iFollow && isFollowingMe && !IBlocked && !BlockingMe;

    public override string ToString() => $"Blocked {IBlocked} Follow {IFollow} FollowingMe {IsFollowingMe} Friend {IsMyFriend}";
}

/// <summary>All that the social server tells of one member: his figures, his wall and his relations.</summary>
public sealed class PlayerProfile : PlayerMember
{
    readonly OrderedDictionary<string, Relations> relations = [];

    public decimal bestBalance { get; set; }

    public decimal biggestWin { get; set; }

    public int level { get; set; }

    public string Location { get; set; } = "";

    /// <summary>On the player's own profile: the id under which the others know him.</summary>
    public string myMemberId { get; private set; } = "";

    public decimal currentBalance { get; set; }

    public int vipPoints { get; set; }

    public decimal experience { get; set; }

    /// <summary>His daily club and its place yesterday; empty without one.</summary>
    public string ClubName { get; private set; } = "";

    public string ClubPublicId { get; private set; } = "";

    public int ClubRank { get; private set; }

    /// <summary>His own place in it yesterday.</summary>
    public int ClubMvp { get; private set; }

    public decimal lifetimeDonationReceivedByPlayer { get; set; }

    public decimal monthlyDonationReceivedByPlayer { get; set; }

    public DateTime LastUpdate { get; set; }

    public bool needToUpdate { get; set; }

    public List<WallPost> WallPosts { get; set; } = [];

    public List<Donor> LifeTimeDonors { get; set; } = [];

    public List<Donor> MonthlyDonors { get; set; } = [];

    public List<PlayerMember> friends => Visible(relation => relation.IsMyFriend);

    public List<PlayerMember> followers => Visible(relation => relation.IsFollowingMe);

    public List<PlayerMember> following => Visible(relation => relation.IFollow);

    public List<PlayerMember> blocked => CalculateList(relation => relation.IBlocked);

    public List<PlayerMember> blockers => CalculateList(relation => relation.BlockingMe);

    public List<PlayerMember> recruits => Visible(relation => relation.IsMyRecruit);

    /// <summary>The entries of one of the lists of his page.</summary>
    public IReadOnlyList<PlayerMember> Listed(ProfileTab list) => list switch
    {
        ProfileTab.WallPost => WallPosts.FindAll(post => SocialManager.Instance.IsVisiblePlayer(post.MemberId)),
        ProfileTab.Donors => LifeTimeDonors,
        ProfileTab.Friends => friends,
        ProfileTab.Followers => followers,
        ProfileTab.Following => following,
        ProfileTab.Blocked => blocked,
        _ => [],
    };

    public override void LoadData(JsonDictionary data)
    {
        base.LoadData(data);
        // among the related members of another's page he comes without his figures
        bestBalance = data.getDecimal("balance", bestBalance);
        biggestWin = data.getDecimal("win", biggestWin);
        level = data.getInt("level", level);
        Location = data.getString("location", Location)!;
        myMemberId = data.getString("my_m_id", myMemberId)!;
        (ClubName, ClubPublicId) = (data.getString("club_name", ClubName)!, data.getString("club_public_id", ClubPublicId)!);
        (ClubRank, ClubMvp) = (data.getInt("club_previous_rank", ClubRank), data.getInt("member_previous_rank", ClubMvp));
        (currentBalance, experience) = (data.getDecimal("current_balance", currentBalance), data.getDecimal("experience", experience));
        vipPoints = data.getInt("vip_points", vipPoints);
    }

    public override string ToString() => $"[PlayerProfile id:{MemberId} avatar:{Avatar} name:{name} fbid:{fbid}]";

    /// <summary>The marks for this member, made when there are none.</summary>
    public Relations RelationTo(string memberId) => relations.TryGetValue(memberId, out var known) ? known : relations[memberId] = new();

    /// <summary>The same, for a member who comes last in the lists from now on.</summary>
    public Relations PutLast(string memberId)
    {
        var relation = RelationTo(memberId);
        relations.Remove(memberId);
        return relations[memberId] = relation;
    }

    public void ClearRelations() => relations.Clear();

    /// <summary>Sets one kind of mark for exactly these members, who come into the lists in this order.</summary>
    public void MarkOnly(IEnumerable<string> memberIds, Action<Relations, bool> mark)
    {
        foreach (var relation in relations.Values) mark(relation, false);
        foreach (var id in memberIds) mark(PutLast(id), true);
    }

    public bool IsBlockedMember(string memberId) => Known(memberId) is { IBlocked: true };

    public bool IsBlockingMe(string memberId) => Known(memberId) is { BlockingMe: true };

    public bool IsVisible(string memberId) => !IsBlockedMember(memberId) && !IsBlockingMe(memberId);

    /// <summary>Friends too.</summary>
    public bool Follows(string memberId) => Known(memberId) is { IFollow: true } or { IsMyFriend: true };

    public string GetRelation(string memberId) => Known(memberId) switch
    {
        { IsMyFriend: true } => "friends",
        { IFollow: true } => "following",
        { IsFollowingMe: true } => "follower",
        _ => "Other",
    };

    Relations? Known(string memberId) => relations.TryGetValue(memberId, out var relation) ? relation : null;

    List<PlayerMember> Visible(Func<Relations, bool> test) => CalculateList(test).FindAll(member => SocialManager.Instance.IsVisiblePlayer(member.MemberId));

    List<PlayerMember> CalculateList(Func<Relations, bool> test) =>
        [.. relations.Where(entry => test(entry.Value)).Select(entry => SocialManager.Instance.GetCachedMember(entry.Key)).OfType<PlayerMember>()];
}
