using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>The events of the player's club, and their rewards, which are stored until he collects them.</summary>
public sealed class LeaguesEventsController
{
    const string save_key = "pp_event_reward";

    public LeaguesEventsController()
    {
        foreach (var stored in (Json.Deserialize(Prefs.GetString(save_key, "[]")) as List<object?> ?? []).OfType<Reply>())
            PendingRewards.Add(LeagueJson.Read<LeagueEventReward>(stored));
    }

    /// <summary>Rewards of one event wait as a single one, with the sum of its stages.</summary>
    public bool combineRewardTiers { get; set; }

    public LeagueEventRewards PendingRewards { get; } = [];

    public LeagueEvents CurrentEvents { get; } = [];

    /// <summary>How many events the club can have today, with those that are bought.</summary>
    public int ActiveEventMachinesCount { get; private set; }

    public List<LeagueEvent> GetCompletedEvents => CurrentEvents.FindAll(one => one.IsComplete);

    /// <summary>The furthest first.</summary>
    public List<LeagueEvent> GetSortedIncompleteEvents => [.. CurrentEvents.Where(one => !one.IsComplete).OrderByDescending(one => one.GetCoins)];

    public LeagueEvent? FindEventByMachine(string machineName) => CurrentEvents.Find(one => one.Machine == machineName);

    public bool IsEventMachine(string machineName) => FindEventByMachine(machineName) is not null;

    public bool IsEventCompleted(string machineName) => FindEventByMachine(machineName) is { IsComplete: true };

    /// <summary>The claim of a <see cref="Wallet.PayOnce"/>: false when one of them was collected before, and nothing is consumed then.</summary>
    public bool ConsumeAllPendingReward(IReadOnlyCollection<LeagueEventReward> rewards)
    {
        if (!rewards.All(PendingRewards.Contains)) return false;
        PendingRewards.RemoveAll(rewards.ToList().Contains);
        SavePending();
        return true;
    }

    /// <summary>Takes in what a reply says of events.</summary>
    internal void ProcessServerCall(Reply reply)
    {
        if (reply.ContainsKey("event_rewards")) ParseEventRewards(reply.Listed("event_rewards"));
        if (reply.ContainsKey("events") && LeaguesManager.DAO.IsNews("events", reply)) ParseCurrentEvents(reply.Listed("events"));
        if (reply.Part("event") is { } one && LeaguesManager.DAO.IsNews("events", reply)) CurrentEvents.UpdateEvent(one);
        ActiveEventMachinesCount = reply.Whole("active") ?? ActiveEventMachinesCount;
        // an answer that comes after the player has left tells of his former club
        if (!LeaguesManager.DAO.HasClub) CurrentEvents.Clear();
    }

    void ParseCurrentEvents(IEnumerable<Reply> list)
    {
        CurrentEvents.Clear();
        foreach (var one in list) CurrentEvents.UpdateEvent(one);
        LeaguesTracker.SetNumCompletedEvents(GetCompletedEvents.Count);
        LeaguesTracker.CheckDailyRollover();
    }

    void ParseEventRewards(IEnumerable<Reply> list)
    {
        using var write = Prefs.InOneWrite();
        var record = LeaguesRecord.Current;
        var had = record.receivedReward;
        // one without a number could never be confirmed, and would come with each reply
        foreach (var sent in list.Where(sent => sent.Whole("id") > had))
        {
            var reward = LeagueJson.Read<LeagueEventReward>(sent);
            if (combineRewardTiers) PendingRewards.MergeEventRewards(reward);
            else PendingRewards.AddReward(reward);
            record.receivedReward = Math.Max(record.receivedReward, sent.Whole("id")!.Value);
            Handover.Note();
        }
        PendingRewards.SortRewards();
        record.Save();
        SavePending();
    }

    void SavePending()
    {
        Prefs.SetString(save_key, PendingRewards.Save());
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
