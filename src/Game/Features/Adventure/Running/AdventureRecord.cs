using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>How far the player has come in the adventure.</summary>
public sealed class AdventureRecord : StoredRecord<AdventureRecord>
{
    /// <summary>The number of his challenge, of which the server has a copy.</summary>
    [Stored("adventure_challenge")] public int adventureChallengeId = 1;

    /// <summary>The version of the game that last ran it.</summary>
    [Stored("AdventureModeVersion")] public string version = "";

    /// <summary>1 while the machine that was entered last was a challenge's.</summary>
    [Stored("AdventureLastPlayed")] public int lastPlayed;

    /// <summary>The number of a challenge, a blank, and the machine that was last picked for it.</summary>
    [Stored("AdventureLastPlayedMachineInfo")] public string LastPlayedMachineInfo = "";

    [Stored("AdventureCompleted")] public bool AllChallengesCompleted;

    /// <summary>The last reward is collected, and the player hasn't seen yet that his journey has ended.</summary>
    [Stored("AdventureEndUntold")] public bool IsEndUntold;

    /// <summary>How many challenges there were when the player last came from the lobby's button.</summary>
    [Stored("AdventureTotalChallengeCount")] public int TotalChallengeCount;

    [Stored("AdventureTotalFreeCredits")] public decimal TotalAdventureFreeCredits;

    [Stored("AdventureMathTypeDebugString")] public string MathTypeDebugString = "";

    /// <summary>The machine that was picked for the present challenge, or null.</summary>
    public string? PickedMachine =>
        LastPlayedMachineInfo.Split(' ', 2) is [var number, var name] && number == $"{AdventureModeManager.CurrentChallengeId}" ? name : null;

    internal static void TellServer(PlayerProperties player, Dictionary<string, object?> user) => user["adventure_challenge"] = Current.adventureChallengeId;

    internal static void TakeFromServer(PlayerProperties player, ServerRecord server)
    {
        if (server.TryInt("adventure_challenge", out var challenge)) Current.adventureChallengeId = challenge;
    }

    public void Pick(string machineName)
    {
        LastPlayedMachineInfo = $"{AdventureModeManager.CurrentChallengeId} {machineName}";
        Save();
    }
}

/// <summary>Tells whether the game has been updated since the adventure last ran.</summary>
public static partial class AdventureVersion
{
    public static bool ShouldDoVersionUpgrade(string stored) => stored == "" || CompareVersions(DeviceIdPlugin.GetClientVersion(), stored) > 0;

    /// <summary>Above 0 when the first is the later one, and when two different texts can't be compared.</summary>
    public static int CompareVersions(string a, string b)
    {
        if (a == b) return 0;
        if (!Comparable().IsMatch(a) || !Comparable().IsMatch(b)) return Forced("correct format", KSGLogger.LogError);
        var (first, second) = (a.Split('.'), b.Split('.'));
        if (first.Length != second.Length) return Forced("equal length", KSGLogger.LogWarning);
        return first.Zip(second, (one, other) => int.Parse(one).CompareTo(int.Parse(other))).FirstOrDefault(order => order != 0);

        int Forced(string lacking, Action<string> log)
        {
            log($"AdventureMode: Version string \"{a}\" and/or string \"{b}\" does not have {lacking}. Force upgrading.");
            return 1;
        }
    }

    [GeneratedRegex(@"^[0-9]{1,9}(\.[0-9]{1,9})?$")]
    private static partial Regex Comparable();
}
