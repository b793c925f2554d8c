/*
 * Shows the running win streak of the current tournament in place of the shared jackpot displays,
 * and marks its results on a row of trophies. UISimTournamentHandler posts the refresh notice when
 * it takes up a tournament or the player leaves one; the handler here then reads the streak
 * afresh, keeping none of it. The trophies are filled through a static method that takes the row
 * and the streak.
 */
namespace Brightwin;

/// <summary>The tournament jackpot beside the reels. While a streak runs it stands in the place of the shared jackpots.</summary>
public sealed class TournamentJackpotUI : Component
{
    /// <summary>
    /// Observe is given this as the notice's name, and it is also the name of the method that
    /// answers it.
    /// </summary>
    public const string Refresh = nameof(OnRefreshTournamentJackpotUI);

    public SceneObject uiGroup;
    public TournamentJackpotTrophyUI[] jackpotTrophyUI = [];
    public Label tournamentJackpotLabel;
    public UIJackpot[] jackpots = [];

    /// <summary>
    /// Leaving keeps currentTornament set, so the status has to be tested to get null here.
    /// </summary>
    static SimTournament? Tourney =>
        UISimTournamentHandler.Instance is { status: not UISimTournamentHandler.TournamentStatus.hidden } handler ? handler.currentTornament : null;

    protected override void OnCreate() => NotificationCenter.Observe(this, Refresh);

    void OnRefreshTournamentJackpotUI()
    {
        var streak = Tourney is { } tourney && SimTourneyJackpot.get(tourney.name) is { winStreak: > 0, jackpotLost: false } running ? running : null;
        if (streak is not null)
        {
            tournamentJackpotLabel.ShowAmount(streak.Jackpot);
            TournamentJackpotTrophyUI.ShowStreak(jackpotTrophyUI, streak, withLoss: false);
        }

        // Amount and trophies are already renewed above, so a streak that goes on still updates;
        // only a change of visibility goes further.
        if (uiGroup.ActiveSelf == streak is not null) return;
        uiGroup.SetActive(streak is not null);
        foreach (var display in jackpots.Where(one => one.Object.Active))
        {
            // else it would grow into sight with its first frame
            display.Init();
            display.Show(streak is null, 0);
        }
    }

    void OpenTournJackpotPopup()
    {
        if (Tourney is { } tourney) TournamentJackpotPopUp.ShowProgress(tourney);
    }
}

/// <summary>One result of a streak: kept, broken or still to come.</summary>
public sealed class TournamentJackpotTrophyUI : Component
{
    static readonly Color grey = new(0.5f, 0.5f, 0.5f, 1);

    public Label? positionLabel;
    public Sprite trophySprite;
    public SceneObject tickGroup, crossGroup;

    public static void ShowStreak(TournamentJackpotTrophyUI[] trophies, SimTourneyJackpot streak, bool withLoss)
    {
        // Capped by the stored positions, so the index below stays in range. With winStreak 2,
        // three positions and withLoss, results is 3: two ticks, then a cross, and the rest blank.
        var results = Math.Min(streak.winStreak + (withLoss ? 1 : 0), streak.prevPositions.Count);

        foreach (var (index, trophy) in trophies.Index())
        {
            if (index < results) trophy.SetAchievedUI(streak.prevPositions[index], index < streak.winStreak);
            else trophy.SetBlankUI();
        }
    }

    void SetAchievedUI(int position, bool achieved)
    {
        positionLabel?.text = Ordinal.GetOrdinalFormat(position);
        tickGroup.SetActive(achieved);
        crossGroup.SetActive(!achieved);
        trophySprite.color = achieved ? Color.White : grey;
    }

    /// <param name="worstPlace">Tells which places count; 0 doesn't.</param>
    void SetBlankUI(int worstPlace = 0)
    {
        positionLabel?.text = worstPlace > 0 ? $"1 - {Ordinal.GetOrdinalFormat(worstPlace)}" : "";
        tickGroup.SetActive(false);
        crossGroup.SetActive(false);
        // Undoes the grey that a broken result may have left.
        trophySprite.color = Color.White;
    }
}
