/*
 * Settles a tournament that has ended. Settle takes place, payout and presence once into a
 * TournamentEnd, and the step table hands that same record to the steps, so they judge by the same
 * facts. The steps store an unpaid prize, move the streak on, report to the tracker and update
 * TournamentForm, the saved record from which later difficulty is read. The window is told last,
 * when the rest is stored.
 */
namespace Brightwin;

/// <summary>What the end of a tournament sets off.</summary>
/// <param name="Duration">Seconds of its cycle.</param>
/// <param name="IsPresent">The player sat at one of its machines when it ended, and hadn't left it.</param>
sealed record TournamentEnd(int Duration, bool IsPresent, int Place, decimal Payout)
{
    const int SecondsOfPresence = 10, HarderFromPlace = 40, EasierFromPlace = 66, SecondsOfMinute = 60;

    /// <summary>
    /// KeepPrize has to precede ShowResult, because clearFinishedTourney finds a tournament only in
    /// the unpaid list that KeepPrize fills. ContinueStreak precedes TrackTournamentEnded, so that
    /// the reported streak includes this result.
    /// </summary>
    static readonly StepTable<SimTournament, TournamentEnd> steps = new("a tournament ends",
    [
        KeepPrize,
        ReportPlace,
        CountBoost,
        ContinueStreak,
        TrackTournamentEnded,
        AdjustDifficulty,
        ShowResult,
    ]);

    /// <summary>
    /// A payout alone is not enough: a player who left in a paying place has not won here.
    /// </summary>
    bool IsWon => IsPresent && Payout > 0;

    public static void Settle(SimTournament tourney, int duration)
    {
        // Settled 12 seconds after the end, a tournament finds the player absent even if he still
        // sits at its machine, as the limit is 10.
        var isPresent = GameLevelLoadLogic.InGame && IsRecent(tourney) && !tourney.abandoned
            && tourney.machineList.Contains(LevelManager.currentLevelName);
        steps.Run(tourney, new(duration, isPresent, tourney.getPlayerPlace(), tourney.getPlayerPayout()));
    }

    /// <summary>The player is at its machine, and will see how it has ended.</summary>
    static bool IsShown(SimTournament tourney) => UISimTournamentHandler.Instance?.Shows(tourney) == true;

    /// <summary>It runs, or has ended so lately that whoever sits at one of its machines counts as present.</summary>
    internal static bool IsRecent(SimTournament tourney) => tourney.getSecondsLeft() >= -SecondsOfPresence;

    /// <summary>A game that was paused over the end at this machine still shows the result, and pays it.</summary>
    static void KeepPrize(SimTournament tourney, TournamentEnd end)
    {
        // The |= keeps a doubling that was set earlier; LatePayment reads the flag, so the perk
        // may run out before the prize is paid.
        tourney.prizeDoubledFromPerk |= TournamentPrizes.IsDoubledNow;
        if (end.Payout > 0 && (end.IsPresent || IsShown(tourney))) TournamentPrizes.Keep(tourney);
    }

    static void ReportPlace(SimTournament tourney, TournamentEnd end)
    {
        if (end.IsWon) ChallengeTracker.Instance.PlacedInTournament(end.Place);
    }

    static void CountBoost(SimTournament tourney, TournamentEnd end)
    {
        // Counts the ends in a row without a win: 2 becomes 3, and a win sets it back to 0.
        TournamentForm.Current.boost = end.IsWon ? 0 : TournamentForm.Current.boost + 1;
        TournamentForm.Current.Save();
    }

    static void ContinueStreak(SimTournament tourney, TournamentEnd end)
    {
        if (SimTourneyJackpot.get(tourney.name) is not { } streak) return;
        if (!end.IsPresent || end.Place > SimTourneyJackpot.WorstPlace)
        {
            // An absent player loses the streak whatever his place; toldAt carries the end time
            // only if the result is on show.
            streak.addLost(end.Place, toldAt: IsShown(tourney) ? tourney.timeEnd : default);
            return;
        }

        // The reset must come before addWin, so that a win which can't continue the old streak
        // opens a new one.
        if (!streak.canStreak(tourney.timeEnd, end.Duration)) streak.reset();
        streak.addWin(end.Payout, tourney.timeEnd, end.Place);
    }

    static void TrackTournamentEnded(SimTournament tourney, TournamentEnd end)
    {
        var played = tourney.timeEnd - tourney.firstPlayed;
        // Skips a tournament without a score, and one whose first play lies after its end or more
        // than a cycle before it.
        if (tourney.playerScore <= 0 || played < TimeSpan.Zero || played.TotalSeconds > end.Duration) return;

        var facts = new Dictionary<string, object?>();
        if (!string.IsNullOrEmpty(tourney.lastMachinePlayed)) facts["Machine"] = tourney.lastMachinePlayed;
        facts["Tournament Name"] = tourney.name;
        facts["Tournament Total Duration"] = (float)(end.Duration / SecondsOfMinute);
        facts["Place"] = end.Place;
        // The divisor is at least 1, so a tournament without paid spins doesn't divide by zero;
        // 1000 spent over 3 spins gives 333.
        facts["Average Bet"] = decimal.Truncate(tourney.totalPlayerSpent / Math.Max(tourney.totalPlayerPaidSpins, 1));
        // Holds the minutes from the first play to the end.
        facts["Remaining Time Before Play"] = played.TotalMinutes;
        facts["Win"] = end.Payout > 0;
        facts["Paused"] = tourney.resumed;
        facts["Difficulty"] = SimTournamentManager.currentTourneyDifficulty;
        App.Tracker.track(Events.TOURNAMENT_ENDED, facts);
        if (SimTourneyJackpot.get(tourney.name) is { } streak) TrackTournamentJackpotEnded(streak);
    }

    static void TrackTournamentJackpotEnded(SimTourneyJackpot streak)
    {
        var facts = new Dictionary<string, object?> { ["tournament name"] = streak.tourneyName };
        foreach (var (index, place) in streak.prevPositions.Index()) facts["progress " + index] = place;
        facts["multiplier"] = streak.prizeMult;
        facts["2nd chance tournament LTO"] = streak.purchasedExtention;
        facts["tournament jackpoit credits"] = streak.prizePool;
        App.Tracker.track(Events.TOURNAMENT_JACKPOT, facts);
    }

    /// <summary>Only a player who has really played makes the next fields harder or easier.</summary>
    static void AdjustDifficulty(SimTournament tourney, TournamentEnd end)
    {
        if (SlotMachine.Current is not { } machine || !IsRecent(tourney)) return;
        if (tourney.playerScore <= machine.lowestPlayPrice) return;
        // Place 40 adds 1, places 41 to 65 change nothing, and 66 takes 1 away.
        var change = end.Place <= HarderFromPlace ? 1 : end.Place >= EasierFromPlace ? -1 : 0;
        TournamentForm.Current.SetDifficulty(TournamentForm.Current.difficulty + change);
    }

    static void ShowResult(SimTournament tourney, TournamentEnd end)
    {
        if (IsShown(tourney)) UISimTournamentHandler.Instance!.checkTournamentStatus();
    }
}

/// <summary>How the player has fared, which decides what fields he meets.</summary>
public sealed class TournamentForm : StoredRecord<TournamentForm>
{
    const int Easiest = 1, Hardest = 10;

    /// <summary>
    /// Rises when a prize leaves the unpaid list, not when the tournament ends.
    /// </summary>
    [Stored("pp_tournaments_wins")] public decimal TournamentWins;
    [Stored("SimTournamentBoost")] public int boost;
    [Stored("SimTourneyDifficulty")] public int difficulty = 4;

    internal static void AddWins(Player player, Dictionary<string, object?> facts) => facts["tournament_wins"] = Current.TournamentWins;

    public void SetDifficulty(int wanted)
    {
        // Keeps the value within 1 to 10, so a step up from 10 stays at 10.
        difficulty = Math.Clamp(wanted, Easiest, Hardest);
        Save();
    }
}
