namespace Brightwin;

/// <summary>What the player had reached in an event that another has followed. A clock that was ahead leads back to it.</summary>
public sealed class LeftReleaseEvent
{
    public int id, paidLevel;
    public decimal winnings;
    public bool rewardCollected;
}

/// <summary>The player's progress in release events, of which the server has a copy.</summary>
public sealed class ReleaseEventRecord : StoredRecord<ReleaseEventRecord>
{
    const int MostLeft = 5;

    [Stored("release_event_name")] public string releaseEventMachineName = "";
    [Stored("release_event_winnings")] public decimal releaseEventWinnings;
    [Stored("release_event_reward_collected")] public bool releaseEventRewardCollected;
    [Stored("release_event_last_rank")] public int releaseEventLastRank = -1;

    /// <summary>The event that this progress belongs to; -1 when it came from the server, which names only the machine.</summary>
    [Stored("release_event_id")] public int releaseEventId = -1;

    [Stored("release_event_paid_level")] public int releaseEventPaidLevel;

    /// <summary>The latest event whose final place was paid. Places are paid in the order of their events.</summary>
    [Stored("release_event_last_paid")] public int releaseEventLastPaid = -1;

    [Stored("release_events_left")] List<LeftReleaseEvent> left = [];

    /// <summary>The player's rank on each machine of the release event, as the server gave it.</summary>
    public Dictionary<string, int> releaseEventMachineRanks { get; private set; } = [];

    public void ReleaseEventUpdate(ReleaseEvent current)
    {
        if (releaseEventId != current.eventID) Leave();
        (releaseEventId, releaseEventMachineName) = (current.eventID, current.machineName);
        (releaseEventWinnings, releaseEventPaidLevel, releaseEventRewardCollected) = (current.myTotalWinnings, current.paidLevel, current.isRewardCollected);
    }

    /// <summary>Gives an event the progress that was made in it. An earlier event on the same machine has none for it.</summary>
    public void ReleaseEventLoad(ReleaseEvent current)
    {
        if (releaseEventMachineName == current.machineName && (releaseEventId == current.eventID || releaseEventId == -1))
        {
            (current.myTotalWinnings, current.isRewardCollected) = (releaseEventWinnings, releaseEventRewardCollected);
            current.paidLevel = Math.Max(releaseEventPaidLevel, current.myFortuneLevel);
        }
        else if (left.Find(one => one.id == current.eventID) is { } before)
        {
            (current.myTotalWinnings, current.isRewardCollected, current.paidLevel) = (before.winnings, before.rewardCollected, before.paidLevel);
        }
        ReleaseEventUpdate(current);
    }

    internal static void EncodeReleaseEvent(PlayerProperties player, Dictionary<string, object?> user)
    {
        user["release_event_name"] = Current.releaseEventMachineName;
        user["release_event_winnings"] = Current.releaseEventWinnings;
        user["release_event_reward_collected"] = Current.releaseEventRewardCollected;
        user["release_event_last_rank"] = Current.releaseEventLastRank;
    }

    internal static void UpdateReleaseEvent(PlayerProperties player, ServerRecord server) => Current.Update(server);

    void Leave()
    {
        var progress = new LeftReleaseEvent { id = releaseEventId, winnings = releaseEventWinnings, paidLevel = releaseEventPaidLevel, rewardCollected = releaseEventRewardCollected };
        left = [.. left.Where(one => one.id != releaseEventId).Append(progress).TakeLast(MostLeft)];
    }

    void Update(ServerRecord server)
    {
        if (server.TryText("release_event_name", out var machine) && machine != releaseEventMachineName)
            (releaseEventMachineName, releaseEventId, releaseEventPaidLevel) = (machine, -1, 0);
        if (server.TryDecimal("release_event_winnings", out var winnings)) releaseEventWinnings = winnings;
        if (server.TryFlag("release_event_reward_collected", out var collected)) releaseEventRewardCollected = collected;
        if (server.TryInt("release_event_last_rank", out var last)) releaseEventLastRank = last;
        if (server.Map("machine_ranks") is not { } ranks) return;
        releaseEventMachineRanks = [];
        var read = new ServerRecord(ranks);
        foreach (var name in ranks.Keys)
            if (read.TryInt(name, out var rank)) releaseEventMachineRanks[name] = rank;
    }
}
