using System.Collections;

namespace Brightwin.Machines;

/// <summary>
/// The track with its prize and runners. It opens the race window, and sees to it that a prize which was won is paid
/// even if the player never taps on it.
/// </summary>
public sealed class RacetrackUXDisplay : Component
{
    public TickUpLabel prizeLabel;
    public RacetrackPlayer player, opponent;

    /// <summary>Start, the four corners and finish.</summary>
    public System.Numerics.Vector2[] course = [];

    RacetrackSlotMachine? race;

    /// <summary>The lead and the end of the race as the last update knew them; each is told once.</summary>
    RacetrackPlayer? newLeader;

    bool endIsUntold, showsEndedRace;
    Routine? tellingEnd;

    /// <summary>The race is over, and its window waits for the win of the spin.</summary>
    public bool IsEndComing => tellingEnd is { IsDone: false };

    public void SetInitialValues(RacetrackSlotMachine machine)
    {
        race = machine;
        NotificationCenter.Observe(this, "OnMovementEnd", "ResetDisplay", News.OnLevelLoadingSoon, News.OnMenuLoadingSoon);
        var track = new RacetrackCourse(course, machine.totalSteps);
        player.SetCourse(track);
        opponent.SetCourse(track);
        // a spin that has come back after the program was killed goes on with its race
        if (machine.playerWins || machine.opponentWins) Clear();
        else Place(machine.prize, machine.playerPosition, machine.opponentPosition);
        // a prize can be left from a game that was killed
        if (machine.unpaidPrize > 0) Show(window => window.ShowPlayerWinPopup(machine));
        else OpenInfo();
    }

    public void OpenInfo() => Show(window => window.ShowInitialPopup());

    public void BeginSpin()
    {
        ResetDisplay();
        prizeLabel.TickTo(race!.prize, options: TickOptions.TickUpOnly);
        UpdateDisplay();
    }

    /// <summary>Lets the runners go where the machine has them; false when they are there.</summary>
    public bool UpdateDisplay()
    {
        newLeader = race!.playerTookLead ? player : race.opponentTookLead ? opponent : null;
        endIsUntold = showsEndedRace = race.playerWins || race.opponentWins;
        if (race.playerMoved < 1 && race.opponentMoved < 1)
        {
            OnMovementEnd();
            return false;
        }
        player.MovePlayer(race.playerPosition, race.playerMoved);
        opponent.MovePlayer(race.opponentPosition, race.opponentMoved);
        return true;
    }

    void OnMovementEnd()
    {
        newLeader?.ShowNewLeader();
        newLeader = null;
        if (!endIsUntold) return;

        endIsUntold = false;
        tellingEnd = StartRoutine(TellEnd());
    }

    IEnumerator TellEnd()
    {
        while (WinTelling.IsOn) yield return null;
        if (race!.playerWins) Show(window => window.ShowPlayerWinPopup(race));
        else Show(window => window.ShowOpponentWinPopup());
    }

    void ResetDisplay()
    {
        if (showsEndedRace) Clear();
    }

    void Clear()
    {
        showsEndedRace = false;
        Place(0, 0, 0);
    }

    void Place(decimal prize, int playersStep, int opponentsStep)
    {
        prizeLabel.TickTo(prize, options: TickOptions.Instant);
        player.StandAt(playersStep);
        opponent.StandAt(opponentsStep);
    }

    void OnLevelLoadingSoon() => race?.PayPrize();

    void OnMenuLoadingSoon() => race?.PayPrize();

    protected override void OnQuit() => race?.PayPrize();

    // each view has a turn of its own, so none replaces another
    static void Show(Action<RacetrackPopup> view) => ConnectionlessPopupManager.EnableWindowInTurn(WindowAttributes.DefaultPriorityIndex, view);
}
