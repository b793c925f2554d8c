namespace Brightwin;

/// <summary>How far the player has come in the first missions. Nothing is stored before his first spin.</summary>
public sealed class FtuxMissionStatus
{
    public const int None = -1;

    const string PREF_STATUS = "FtuxMissionStatus", OwedKey = "FtuxMissionOwed", TaskKey = "FtuxMissionTask", LastWordKey = "FtuxMissionLastWord";

    static readonly PerGame<FtuxMissionStatus> current = new(Load);

    public int MissionIndex = None;

    public int CompletedMissionsCount { get; private set; }

    /// <summary>The chain is over.</summary>
    public bool LastMissionRewarded { get; private set; }

    /// <summary>The completed mission whose reward waits.</summary>
    public int OwedIndex { get; private set; } = None;

    /// <summary>The task of the current mission; each run of the game registers its own.</summary>
    public int ChallengeId { get; private set; }

    /// <summary>The last reward is paid, and the player hasn't been told yet that the chain is over.</summary>
    public static bool OwesLastWord
    {
        get => Prefs.HasKey(LastWordKey);
        set
        {
            if (value) Prefs.SetInt(LastWordKey, 1);
            else Prefs.DeleteKey(LastWordKey);
        }
    }

    public static FtuxMissionStatus Current => current.Value;

    public bool IsCompleted => CompletedMissionsCount == Count;

    static int Count => FtuxMissionsData.GoalSet.Count;

    public static bool CheckEligibility() => Prefs.HasKey(PREF_STATUS);

    public void RegisterChallengeTracker(FtuxMissionInfo mission)
    {
        if (ChallengeTracker.Instance.getChallenge(ChallengeId) is not null) return;
        using var write = Prefs.InOneWrite();
        var type = mission.CountsSpins ? ChallengeType.PaidSpins : ChallengeType.RecordPlayerLevel;
        ChallengeId = ChallengeTracker.Instance.addChallenge(type, DailyGoalsManager.CHALLENGE_TASK_COMPLETE, mission.Condition);
        Prefs.SetInt(TaskKey, ChallengeId);
    }

    /// <summary>A player who has spun is no newcomer at the next start, and only what is stored keeps his missions.</summary>
    public void KeepBegun()
    {
        if (!CheckEligibility()) Save();
    }

    /// <summary>The current mission is completed: its reward is owed, and the next one follows.</summary>
    public void UpdateCurrentMissionStat()
    {
        using var write = Prefs.InOneWrite();
        OwedIndex = MissionIndex;
        MissionIndex = (MissionIndex + 1) % Count;
        CompletedMissionsCount = Math.Min(CompletedMissionsCount + 1, Count);
        RemoveTask();
        Save();
    }

    public void MarkRewarded()
    {
        OwedIndex = None;
        OwesLastWord = LastMissionRewarded = IsCompleted;
        Save();
    }

    /// <summary>Ends the chain, however far it has come.</summary>
    public void MarkLastMissionRewarded()
    {
        LastMissionRewarded = true;
        Save();
    }

    /// <summary>What they owed to the player before goes, and only a restored newcomer goes on with them.</summary>
    public void EndUnlessNewcomer()
    {
        if (MissionIndex == None) return;
        OwedIndex = None;
        OwesLastWord = false;
        LastMissionRewarded |= App.Player.level > 1 || IsCompleted;
        Save();
    }

    static FtuxMissionStatus Load()
    {
        // the game may have closed over the spin that met it
        var isMet = Prefs.HasKey(TaskKey) && ChallengeTracker.Instance.isChallengeComplete(Prefs.GetInt(TaskKey));
        RemoveTask();
        if (!CheckEligibility()) return new();

        var stored = new JsonDictionary(Json.Deserialize(Prefs.GetString(PREF_STATUS)) as Dictionary<string, object?>);
        var status = new FtuxMissionStatus
        {
            MissionIndex = Math.Clamp(stored.getInt("mission_index", None), None, Count - 1),
            CompletedMissionsCount = Math.Clamp(stored.getInt("completed"), 0, Count),
            LastMissionRewarded = stored.getBool("last_mission_rewarded"),
            OwedIndex = Math.Clamp(Prefs.GetInt(OwedKey, None), None, Count - 1),
        };
        if (isMet && status is { MissionIndex: not None, OwedIndex: None, LastMissionRewarded: false }) status.UpdateCurrentMissionStat();
        return status;
    }

    static void RemoveTask()
    {
        if (!Prefs.HasKey(TaskKey)) return;
        ChallengeTracker.Instance.removeChallenge(Prefs.GetInt(TaskKey));
        Prefs.DeleteKey(TaskKey);
    }

    void Save()
    {
        Prefs.SetString(PREF_STATUS, Json.Serialize(new Dictionary<string, object?>
        {
            ["mission_index"] = MissionIndex,
            ["completed"] = CompletedMissionsCount,
            ["last_mission_rewarded"] = LastMissionRewarded,
        }));
        Prefs.SetInt(OwedKey, OwedIndex);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
