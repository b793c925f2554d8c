using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Keeps the players' progress in release events, and ranks it among simulated players who climb as the week goes on.</summary>
sealed class ReleaseStandings : ServerFeature
{
    public const int TopLevel = 250;

    const int Rivals = 400, Places = 100;

    /// <summary>The best rival ends near this level, and the hundredth near 15: two or three days of steady play at the opening bet.</summary>
    const double BestRival = 80, PlacesToHalve = 39;

    sealed record Entry(Member Member, int Level)
    {
        public string Id => Member.IdText;
    }

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE release_progress (
            event INTEGER NOT NULL, player TEXT NOT NULL REFERENCES players(id), level INTEGER NOT NULL, winnings TEXT NOT NULL,
            PRIMARY KEY (event, player));
        """,
        "ALTER TABLE release_progress ADD COLUMN settled INTEGER NOT NULL DEFAULT 0",
    ];

    /// <summary>After the event's end the standings are final.</summary>
    public void Report(CalendarEvent release, ServerPlayer player, int level, decimal winnings)
    {
        if (Now >= release.End) return;
        Database.Run("INSERT OR REPLACE INTO release_progress (event, player, level, winnings) VALUES ($1, $2, $3, $4)", release.Id, player.Id, level, winnings);
    }

    /// <summary>The event owes the player nothing more.</summary>
    public void Settle(CalendarEvent release, ServerPlayer player) =>
        Database.Run("UPDATE release_progress SET settled = 1 WHERE event = $1 AND player = $2", release.Id, player.Id);

    /// <summary>The expired events in which the player has won a place and not collected its prize, the oldest first.</summary>
    public List<CalendarEvent> Uncollected(ServerPlayer player)
    {
        List<CalendarEvent> owed = [];
        foreach (var id in Database.Read("SELECT event FROM release_progress WHERE player = $1 AND settled = 0 ORDER BY event", row => row.GetInt32(0), player.Id))
        {
            if (Server.Feature<EventCalendar>().FindRelease(id, Now) is not { } release || Now < release.Expire) continue;
            if (Ranked(release).Take(Places).Any(entry => entry.Id == player.Id)) owed.Add(release);
            else Settle(release, player);
        }
        return owed;
    }

    /// <summary>The event's data for one player. Nobody is ranked before the first level.</summary>
    public JsonObject For(CalendarEvent release, ServerPlayer player)
    {
        var ranked = Ranked(release);
        var ownLevel = ranked.Find(entry => entry.Id == player.Id)?.Level ?? 0;
        return new()
        {
            ["rank_count"] = ranked.Count(entry => entry.Level >= ownLevel && entry.Id != player.Id),
            ["leaderBoard"] = new JsonArray([.. ranked.Take(Places).Select(Row)]),
        };
    }

    static JsonNode Row(Entry entry) => new JsonObject
    {
        ["m_id"] = entry.Id, ["name"] = entry.Member.Name, ["avatar"] = entry.Member.ShownAvatar, ["fbid"] = entry.Member.NetworkId, ["f_level"] = entry.Level,
    };

    List<Entry> Ranked(CalendarEvent release) =>
        [.. PlayersOf(release).Concat(RivalsOf(release)).Where(entry => entry.Level > 0).OrderByDescending(entry => entry.Level)];

    IEnumerable<Entry> PlayersOf(CalendarEvent release) => Database
        .Read("SELECT player, level FROM release_progress WHERE event = $1 ORDER BY rowid", row => (Id: row.GetInt32(0), Level: row.GetInt32(1)), release.Id)
        .Select(row => new Entry(Server.Feature<Population>().Find(row.Id)!, row.Level));

    IEnumerable<Entry> RivalsOf(CalendarEvent release)
    {
        var dice = Server.Dice($"release/{release.Id}");
        var passed = Math.Clamp((Now - release.Start) / (release.End - release.Start), 0, 1);
        var rivals = Server.Feature<Population>().Some($"release/{release.Id}/rivals", Rivals);
        for (var i = 0; i < Rivals; i++)
        {
            var finalLevel = BestRival * Math.Pow(0.5, i / PlacesToHalve) * (0.9 + 0.2 * dice.NextDouble()) + 1;
            // the first levels come quickly, and to some sooner than to others
            var pace = 0.3 + 0.4 * dice.NextDouble();
            yield return new(rivals[i], (int)(finalLevel * Math.Pow(passed, pace)));
        }
    }
}
