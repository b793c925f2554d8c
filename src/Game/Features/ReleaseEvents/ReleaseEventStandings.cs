using System.Collections;

namespace Brightwin;

/// <summary>The best hundred of the event, so far or at its end.</summary>
public sealed class ReleaseEventFinalStandingsPopup : ReleaseEventWindow
{
    public DynamicGrid dynamicGrid;
    public ReleaseEventMachineInfoPopupUI standing;
    public MachineInfoButton infoButtonComponent;

    /// <summary>Stands in the list's place while nobody is ranked.</summary>
    public SceneObject nobody;

    protected override bool ShowsResults => true;

    protected override void Fill()
    {
        standing.Show(Shown);
        // the machine's page makes it the current one, which only the lobby allows
        infoButtonComponent.Object.SetActive(MachineStateManager_03.Instance?.GetAMachineForLevel(Shown.machineName) is not null);
        infoButtonComponent.machineName = Shown.machineName;
        nobody.SetActive(Shown.Top100Players.Count == 0);
        StartRoutine(RefreshDisplay());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        dynamicGrid.DestroyChildren();
    }

    // the list has to be on show before it can tell which rows are in view
    IEnumerator RefreshDisplay()
    {
        yield return Wait.FrameEnd;
        dynamicGrid.Renew(Shown.Top100Players.FindAll(player => SocialManager.Instance.IsVisiblePlayer(player.memberId)));
    }
}

/// <summary>One player in the standings.</summary>
public sealed class ReleaseEventUserPlateUI : DynamicGridObject
{
    public Sprite plate;
    public AvatarSlot avatarUI;
    public Label nameLabel, rankLabel, eventLevelLabel;

    string memberId = "";

    public override void UpdateInfo(IProfileCellData data)
    {
        var player = (ReleaseEventRankedPlayer)data;
        plate.sprite = player.IsMe ? "list_row_gold" : "list_row";
        memberId = player.memberId;
        avatarUI.SetAvatarSprite(player.avatar, player.fbid);
        nameLabel.text = player.name;
        rankLabel.ShowAmount(player.rank, "0", suffix: ".");
        eventLevelLabel.ShowAmount(player.fortuneLevel, "0");
    }

    void GoToPlayerProfile()
    {
        if (!SocialManager.Instance.IsAvailable) return;
        Object.GetAbove<QueuedWindow>()!.Close();
        UIPlayerProfileHandler.ShowPlayerProfile(memberId);
    }
}

/// <summary>The player's level and place in the event.</summary>
public sealed class ReleaseEventMachineInfoPopupUI : FrameSkipper
{
    public Label currRankLabel, finalStandingLabel;

    /// <summary>Without one it tells of the current event.</summary>
    ReleaseEvent? given;

    public void Show(ReleaseEvent shown)
    {
        given = shown;
        UpdateLogic();
    }

    protected override void OnEnable() => UpdateLogic();

    // the server may tell of new places meanwhile
    protected override void UpdateLogic()
    {
        if ((given ?? ReleaseEventManager.Current) is not { } shown) return;
        var place = shown.myRank < 1 ? "100+" : Ordinal.GetOrdinalFormat(shown.myRank);
        currRankLabel.ShowAmount(shown.myFortuneLevel, "0");
        finalStandingLabel.text = $"{Localization.Localize("final_standing")}: {place}";
    }

    // the machine's page lies over all windows
    void OnTop100ButtonClicked()
    {
        TransitionUI.Instance?.DeactivateAllTransitions();
        ConnectionlessPopupManager.EnableWindow<ReleaseEventFinalStandingsPopup>();
    }
}
