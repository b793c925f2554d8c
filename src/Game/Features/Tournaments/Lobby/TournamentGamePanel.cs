using System.Numerics;

namespace Brightwin;

/// <summary>One running tournament in the lobby, with some of its machines. The row can be spread out, and then leafed through.</summary>
public sealed class TournamentGamePanel : TournamentPanel
{
    const float SecondsToResize = 1;

    /// <summary>Until the way into a machine covers the list. Closed at once, it would let the lobby flash up.</summary>
    const float SecondsUntilCovered = 0.3f;

    public Label tournamentLabel, prizePoolLabel, playersLabel, timeLeftLabel, moreLabel;
    public UIGrid gameGrid;
    public Sprite goldPanel, cup;

    /// <summary>Keeps to the right edge of the gold panel.</summary>
    public SceneObject arrowGroup;

    public SceneObject plusButton, minusButton;

    /// <summary>Folded and spread out: the distance of the machines, and the width of the gold panel.</summary>
    public Vector2 gridWidthLimits, bgWidthLimits;

    public LaunchTournamentButton[] logoObjects = [];

    List<string> machines = [];
    int firstShown, room;
    bool isSpreading, isExpanded;
    Tween? resizing;

    public void SetUpPanel()
    {
        tournamentLabel.text = Tourney.name;
        // by the prize that it starts with, so that a tournament keeps its cup while the pools grow
        cup.sprite = SimTournamentManager.Instance?.Definitions.CountAbove(Tourney.name) switch
        {
            0 => "cup_gold",
            1 => "cup_silver",
            _ => "cup_bronze",
        };
        SetActiveGameList();
        ScaleGoldPanelUI(goldPanel.Size.X);
        ShowState();
    }

    protected override void UpdateLogic()
    {
        ShowState();
        // a boost of the VIP level may end meanwhile
        ToggleVipLocks(isExpanded);
        if (Tourney.getSecondsLeft() < 0) NotificationCenter.Post(SimTournamentManager.TournamentExpired, this);
    }

    void ShowState()
    {
        var left = Tourney.timeEnd - Time.UtcNow;
        prizePoolLabel.ShowAmount(Tourney.prize);
        playersLabel.ShowAmount(Tourney.totalPlayers, "0");
        timeLeftLabel.text = left < TimeSpan.Zero ? "[ff0000]0:00:00[-]" : TimeTool.FormatTimeRemainingHour(left);
    }

    // the machine of a release event may stand in a running tournament's list, but isn't played for it
    void SetActiveGameList() =>
        machines = Tourney.machineList.FindAll(name => SimTournamentManager.Instance?.getTournamentForMachine(name) == Tourney
            && LevelManager.IsMachineTrulyAvailable(name) && !LevelManager.isMachineComingsoon(name));

    void ShowMachines()
    {
        if (firstShown >= machines.Count) firstShown = 0;
        foreach (var (index, logo) in logoObjects.Index())
        {
            var machine = index < room ? machines.ElementAtOrDefault(firstShown + index) : null;
            logo.Object.SetActive(machine is not null);
            if (machine is not null) logo.setLevel(machine);
        }

        gameGrid.Reposition();
        ToggleVipLocks(isExpanded);
        var unseen = machines.Count - logoObjects.Count(static logo => logo.Object.ActiveSelf);
        moreLabel.text = unseen > 0 ? Localization.Format("tournament_more_machines", unseen) : "";
        plusButton.SetActive(unseen > 0);
    }

    /// <summary>From the lobby as by its own button, and from a machine straight to this one.</summary>
    public void LaunchMachine(string machineName, SceneObject logo)
    {
        if (CameraManager.Instance?.EnableCamerasExcept(SecondsUntilCovered, Object.GetAbove<CameraOperator>()!.Object) != true) return;
        if (GameLevelLoadLogic.InLobby) MachineStateManager_03.Instance?.RunLaunchLevelCoroutine(machineName, logo);
        else InGameLoadLevel.LoadNewMachineFromMachine(machineName);
    }

    /// <summary>Spreads the row out; then each press brings the next machines.</summary>
    void PlusButton()
    {
        if (!isSpreading)
        {
            TweenFloat(forward: true);
            return;
        }

        // the second tap of a double one would leaf past machines that nobody has seen
        if (!isExpanded) return;
        firstShown += logoObjects.Length;
        ShowMachines();
    }

    void MinusButton()
    {
        (firstShown, isExpanded) = (0, false);
        TweenFloat(forward: false);
    }

    void TweenFloat(bool forward)
    {
        isSpreading = forward;
        resizing?.Stop();
        resizing = Tweens.Value(goldPanel.Size.X, forward ? bgWidthLimits.Y : bgWidthLimits.X, SecondsToResize, ScaleGoldPanelUI)
            .For(this)
            .Ease(Ease.QuadOut)
            .Then(() => OnTweenFloatComplete(forward));
    }

    void ScaleGoldPanelUI(float width)
    {
        goldPanel.Size = goldPanel.Size with { X = width };
        arrowGroup.LocalPosition = new(width, 0, 0);
        gameGrid.cellWidth = float.Lerp(gridWidthLimits.X, gridWidthLimits.Y, (width - bgWidthLimits.X) / (bgWidthLimits.Y - bgWidthLimits.X));
        room = (int)MathF.Round((width - gameGrid.Object.LocalPosition.X) / gameGrid.cellWidth);
        ShowMachines();
    }

    void OnTweenFloatComplete(bool forward)
    {
        isExpanded = forward;
        minusButton.SetActive(forward);
        ToggleVipLocks(forward);
    }

    void ToggleVipLocks(bool state)
    {
        foreach (var logo in logoObjects.Where(one => one.Object.ActiveSelf)) logo.ToggleVipLocks(state);
    }
}

/// <summary>A machine of a tournament; a tap enters it.</summary>
public sealed class LaunchTournamentButton : Component
{
    const float accidentalDragMagnitude = 16, LockedAlpha = 0.75f;

    public Texture gameTexture;
    public SceneObject vipLabel, shadowTexture;

    string machineName = "";
    Vector2 draggedAmountSincePressed;

    bool isUnlockedVipMachine => LevelManager.getLevelDefinition(machineName, true) is { IsVipLocked: false };

    public void setLevel(string name)
    {
        machineName = name;
        gameTexture.picture = name + "_tile";
    }

    public void ToggleVipLocks(bool state)
    {
        var isLocked = state && !isUnlockedVipMachine;
        vipLabel.SetActive(isLocked);
        shadowTexture.SetActive(!isLocked);
        gameTexture.alpha = isLocked ? LockedAlpha : 1;
    }

    void OnPress(bool isHeld)
    {
        if (isHeld) draggedAmountSincePressed = Vector2.Zero;
    }

    void OnDrag(Vector2 way) => draggedAmountSincePressed += way;

    void OnClick()
    {
        if (draggedAmountSincePressed.Length() > accidentalDragMagnitude || !isUnlockedVipMachine) return;
        Object.GetAbove<TournamentGamePanel>()!.LaunchMachine(machineName, Object);
    }
}
