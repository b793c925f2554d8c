namespace Brightwin;

/// <summary>
/// The tournament of forty spins on one machine, against opponents who spin after the player. It has nothing to do with the
/// server's tournaments, and no screen starts it.
/// </summary>
public static class SpinTournament
{
    public const int tournamentTotalPlayers = 100;

    const int SpinsOfTournament = 40, WorstPlaceOfFirstTournament = 10, BestPlaces = 5;

    /// <summary>Credits and experience in buy-ins, for each place up to the last of its tier.</summary>
    static readonly IReadOnlyList<(int LastPlace, decimal Payout, decimal Exp)> tournamentTiers =
        [(1, 25, 5), (2, 15, 4), (4, 11, 3), (10, 3, 2), (50, 0.25m, 1.5m), (int.MaxValue, 0, 1)];

    static readonly PerGame<TournamentTable> table = new(() => new());

    /// <summary>Spins cost tournament spins, and wins count as score.</summary>
    public static ref bool tournamentMode => ref table.Value.isPlayed;

    public static ref bool wasPlayingTournamentMode => ref table.Value.wasPlayed;

    public static ref int tournamentSpins => ref table.Value.spinsLeft;

    /// <summary>The price of entry, and the unit of all that can be won.</summary>
    public static ref decimal tournamentBuyin => ref table.Value.buyIn;

    /// <summary>The worst place to which the opponents can push the player.</summary>
    public static int tournamentMinPlace => table.Value.worstPlace;

    public static TourneyPlayer tournamentPlayer => table.Value.own;

    /// <summary>The best first.</summary>
    public static List<TourneyPlayer> tournamentPlayers => table.Value.entries;

    /// <summary>An entry of the table; the player's has the id -1, and so wins a tie.</summary>
    public sealed class TourneyPlayer(int id) : IComparable<TourneyPlayer>
    {
        public decimal score;

        public int id { get; } = id;

        public int CompareTo(TourneyPlayer? other) => score == other!.score ? id.CompareTo(other.id) : other.score.CompareTo(score);
    }

    sealed class TournamentTable
    {
        public readonly TourneyPlayer own = new(-1);
        public readonly List<TourneyPlayer> entries = [];
        public string name = "";
        public bool isPlayed, wasPlayed;
        public int spinsLeft, worstPlace = tournamentTotalPlayers;
        public decimal buyIn;
    }

    /// <summary>Sets the table up for a tournament of this name.</summary>
    public static void initTournamentSystem(string name)
    {
        Log.Info("activateTournamentMode");
        tournamentPlayer.score = 0;
        tournamentPlayers.Clear();
        tournamentPlayers.Add(tournamentPlayer);
        tournamentPlayers.AddRange(Enumerable.Range(0, tournamentTotalPlayers - 1).Select(id => new TourneyPlayer(id)));
        tournamentSpins = SpinsOfTournament;
        table.Value.name = name;
        table.Value.worstPlace = App.Data!.tournamentHistory.Count == 0 ? WorstPlaceOfFirstTournament : DrawWorstPlace();
    }

    /// <summary>A spin of the player has been added to his score: the opponents spin, and the last one ends the tournament.</summary>
    public static void playedTournamentSpin(SlotMachine machine)
    {
        tournamentSpins--;
        tournamentPlayers.Sort();
        var ahead = tournamentPlayers.IndexOf(tournamentPlayer);

        foreach (var opponent in tournamentPlayers.Skip(ahead < tournamentMinPlace ? 0 : ahead).Where(entry => entry != tournamentPlayer))
        {
            var reached = opponent.score + machine.RunOpponentTournamentSpin();
            if (ahead >= tournamentMinPlace - 1 && reached >= tournamentPlayer.score) continue;
            opponent.score = reached;
            if (reached > tournamentPlayer.score) ahead++;
        }

        tournamentPlayers.Sort();
        if (tournamentSpins == 0) EndTournament(tournamentPlayers.IndexOf(tournamentPlayer));
    }

    /// <param name="index">0 for the first place.</param>
    public static decimal getTournamentPayout(int index) =>
        tournamentTiers.First(tier => index < tier.LastPlace).Payout * tournamentBuyin * SpecialsManager.Times(2, SpecialsManager.half_price_tournament);

    /// <param name="index">0 for the first place.</param>
    public static decimal getTournamentExp(int index)
    {
        var isTop = index < BestPlaces && SpecialsManager.IsActive(SpecialsManager.ten_xp_top_tournament);
        return tournamentTiers.First(tier => index < tier.LastPlace).Exp * tournamentBuyin * (isTop ? 10 : SpecialsManager.Times(2, SpecialsManager.double_xp_tournament));
    }

    /// <summary>Four times in ten the player is kept in about the upper half.</summary>
    static int DrawWorstPlace()
    {
        if (RandomSet.singleInRange(1, 10) <= 6) return tournamentTotalPlayers;
        var place = tournamentTotalPlayers / 2 + RandomSet.singleInRange(-5, 5);
        Log.Info($">-- tournament minimum place is {place} --<");
        return place;
    }

    static void EndTournament(int index)
    {
        var (payout, exp) = (getTournamentPayout(index), getTournamentExp(index));
        SlotsEngine.Instance.CancelAutoAndPending();
        tournamentMode = false;
        NotificationCenter.Post("TournamentMoveObject");
        NotificationCenter.Post(News.OnExperienceWon, data: new() { ["amount"] = exp });
        Wallet.Pay(payout, CreditSource.Untracked("TournamentMode"));
        App.Tracker.track("Tournament Win " + StoredText.Whole(decimal.Truncate(tournamentBuyin)), new() { ["Amount"] = payout });

        Log.Info($"TOURNEY: complete.  Won {payout} credits, and {exp} exp");

        App.Data!.tournamentHistory.Add(new()
        {
            ["name"] = table.Value.name,
            ["date"] = Time.UtcNow,
            ["rank"] = index + 1,
            ["exp"] = exp,
            ["payout"] = payout,
        });
        App.Data.SaveTournaments();
    }
}
