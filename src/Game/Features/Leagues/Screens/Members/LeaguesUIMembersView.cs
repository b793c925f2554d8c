using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>What one row of a member list shows.</summary>
/// <param name="Rank">From 1; 0 for one who asks to join.</param>
public sealed record MemberListing(GuildMember Member, int Rank, GuildJoinRequest? Request = null);

/// <summary>The members of a club, for its leaders below those who ask to join; or last season's best.</summary>
public sealed class LeaguesUIMembersView : ScrollingList<MemberListing, LeaguesUIMemberGridItem>
{
    public Label? clubMemberCountText;

    /// <summary>The list of the player's own club in the clubs scene: only there can members be managed.</summary>
    public bool myMainGuildView;

    public bool MVPsView;

    int currentGuildId = GuildMember.None;

    Guild? CurrentGuild => currentGuildId == GuildMember.None ? DAO.MyGuild : DAO.GetGuild(currentGuildId);

    public void Refresh(int club)
    {
        if (club != currentGuildId) ShowAnother();
        currentGuildId = club;
        DoRefresh();
    }

    public void DoRefresh()
    {
        try
        {
            ShowMembers();
        }
        catch (Exception e) when (CurrentGuild is not null)
        {
            Log.Error($"LeaguesUIMembersView::DoRefresh():{Name} REFRESH ~~ {currentGuildId} ~~ MEMBERS ~~ {CurrentGuild.members}\n{e}");
        }
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnDataUpdate), nameof(OnError_Null_Response));

    protected override void OnEnable() => DoRefresh();

    protected override void Fill(LeaguesUIMemberGridItem row, MemberListing item, int index) =>
        row.UpdateUIFromMember(item, showLeaders: CurrentGuild == DAO.MyGuild, showLeadersOptions: myMainGuildView, specialMVPMode: MVPsView);

    static IEnumerable<MemberListing> Ranked(IEnumerable<GuildMember> members) => members.Select((member, i) => new MemberListing(member, i + 1));

    /// <summary>While the club's record is missing the rows stay as they are.</summary>
    void ShowMembers()
    {
        if (MVPsView && Running) ShowItems([.. Ranked(DAO.LastSeason.Mvps.Values.Where(member => member.mvp))]);
        if (MVPsView || CurrentGuild is not { } club) return;

        var count = $"{club.MemberCount}/{club.maximumMembers}";
        clubMemberCountText?.text = myMainGuildView ? count : $"{Localization.Localize("members_upper")} {count}";
        if (!Running) return;
        var requests = myMainGuildView && DAO.MyProfile.IsLeaderOrCoLeader ? club.pendingRequests : [];
        ShowItems([.. requests.Select(request => new MemberListing(request.sender, 0, request)), .. Ranked(club.Ranking)]);
        if (Items.Count == 0) states.ShowLoading();
        else states.ShowResult(Items.Count);
    }

    void OnDataUpdate() => DoRefresh();

    void OnError_Null_Response()
    {
        DoRefresh();
        if (Running) states.ShowResult(Items.Count, hasCome: false);
    }

    void TryAgain()
    {
        states.ShowLoading();
        DAO.GetGuildAndMembers(currentGuildId == GuildMember.None ? DAO.MyProfile.GuildServerId : currentGuildId);
    }
}

/// <summary>Asks before a member is removed from the club.</summary>
public sealed class LeaguesUIRemovePlayerConfirmDialog : LeaguesScreenPopup
{
    public Label are_you_sure_text;

    GuildMember? member;

    public void ShowDialog(GuildMember memberToRemove)
    {
        member = memberToRemove;
        are_you_sure_text.text = Localization.Format("are_you_sure_remove_player", "<color=#ffffff>", Markup.Escape(member.name), "</color>");
        Open();
    }

    protected override void OnDisable() => member = null;

    // he may have lost the right to it, or his club
    protected override void Redraw()
    {
        if (!DAO.MyProfile.IsLeaderOrCoLeader) Close();
    }

    void ConfirmRemove()
    {
        if (member is not null) DAO.RemoveGuildMember(member);
        Close();
    }
}
