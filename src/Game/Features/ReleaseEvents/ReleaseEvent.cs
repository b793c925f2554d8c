using static Brightwin.ReleaseEventEconomy;

namespace Brightwin;

/// <summary>A week's race on one machine: its time, the player's progress, and the best hundred.</summary>
public sealed class ReleaseEvent
{
    public ReleaseEvent(GameEventV2 record) => UpdateData(record);

    public string machineName { get; private set; } = "";

    public DateTime eventEndTime { get; private set; }

    public int eventID { get; private set; }

    public decimal myTotalWinnings { get; set; }

    /// <summary>The highest level whose prize was paid. Winnings that are taken back and won again pay nothing more.</summary>
    public int paidLevel { get; set; }

    /// <summary>The level by which the server ranks the player; -1 while it has taken none.</summary>
    public int reportedLevel { get; set; } = -1;

    /// <summary>Whether the prize for the final place was paid.</summary>
    public bool isRewardCollected { get; set; }

    /// <summary>How many others have reached the player's level; -1 while the server hasn't told.</summary>
    public int rank_count { get; private set; } = -1;

    public List<ReleaseEventRankedPlayer> Top100Players { get; private set; } = [];

    public int myFortuneLevel => GetGemLevelFromWinnings(myTotalWinnings);

    public int nextFortuneLevel => Math.Min(myFortuneLevel + 1, MAX_FORTUNE_LEVEL);

    public bool IsAtTop => myFortuneLevel == MAX_FORTUNE_LEVEL;

    /// <summary>The way to the next level, from 0 to 1.</summary>
    public float Progress => IsAtTop
        ? 1
        : (float)((myTotalWinnings - GetReqForLevel(myFortuneLevel)) / (GetReqForLevel(nextFortuneLevel) - GetReqForLevel(myFortuneLevel)));

    /// <summary>-1 outside the best hundred.</summary>
    public int myRank => Top100Players.Find(player => player.IsMe)?.rank ?? -1;

    /// <summary>They were told after the event's end.</summary>
    public bool AreStandingsFinal { get; private set; }

    public bool WasOver => eventEndTime <= (GameEventsManager.Instance?.ServerTime ?? Time.UtcNow);

    public string TimeLeftText => TimeTool.FormatTimeRemainingDay(new(Math.Max((eventEndTime - DateTimeCheat.UtcNow).Ticks, 0)));

    /// <summary>An event of an earlier week, of which only the standings are left.</summary>
    public static ReleaseEvent FromResult(GameEventV2 record)
    {
        var ended = new ReleaseEvent(record);
        var level = ended.Top100Players.Find(player => player.IsMe)?.fortuneLevel ?? 0;
        ended.myTotalWinnings = GetReqForLevel(Math.Clamp(level, 0, MAX_FORTUNE_LEVEL));
        return ended;
    }

    public void UpdateData(GameEventV2 record)
    {
        (eventID, machineName, eventEndTime) = (record.id, record.machineName, record.timeEnd);
        var data = record.Data;
        rank_count = data.getInt("rank_count", rank_count);
        if (data.getList("leaderBoard") is not { } rows) return;

        AreStandingsFinal = record.lastTimestamp >= record.timeEnd;
        Top100Players = [];
        foreach (var row in rows.OfType<Dictionary<string, object?>>())
        {
            var player = new ReleaseEventRankedPlayer { rank = Top100Players.Count + 1 };
            player.LoadData(new(row));
            Top100Players.Add(player);
        }
    }

    public void UpdateWinnings(decimal amount) => myTotalWinnings = Math.Max(myTotalWinnings + amount, 0);
}

/// <summary>One row of a release event's standings.</summary>
public sealed class ReleaseEventRankedPlayer : IProfileCellData
{
    public string memberId = "", name = "", fbid = "";
    public int avatar, fortuneLevel, rank;

    public int cellType => 0;

    public bool IsMe => memberId != "" && memberId == App.Player.id;

    public void LoadData(JsonDictionary data)
    {
        memberId = data.getString("m_id")!;
        name = data.getString("name")!;
        (avatar, fbid) = (data.getInt("avatar"), data.getString("fbid")!);
        if (avatar == AvatarManager.None) avatar = DefaultAvatarsHandler.GetAvatarIdByPlayerId(memberId);
        fortuneLevel = data.getInt("f_level");
    }
}
