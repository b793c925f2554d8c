using System.Text.Json.Serialization;
using static Brightwin.AdventureModeEconomy;

namespace Brightwin;

/// <summary>The challenge that the player is on: a task on each of its machines, of which any one completes it.</summary>
public sealed class AdventureChallenge : JsonSerializable<AdventureChallenge>
{
    public const string Theme = "fantasy";

    const string SpentKey = "Adventure_Challenge_Total_Spent", GainsKey = "Adventure_Challenge_Total_Gains";
    const decimal PlaceholderGoal = 3;
    const int RewardDecimals = 6;

    public int challengeId;

    /// <summary>The machine that it introduces, if any.</summary>
    public string unlock = "";

    /// <summary>In first credit packs.</summary>
    public decimal rewardAmount = 0.002m;

    public AdventureMachine[] machines = [];
    public AdventureModeEconomy.ChallengeType type;
    public ChallengeSubType subType;

    public AdventureChallenge() { }

    public AdventureChallenge(AdventureChallengeDefinition definition)
    {
        (challengeId, type, subType, unlock) = (definition.challengeID, definition.type, definition.subType, definition.Introduces ?? "");
        machines = Array.ConvertAll(definition.machines, slot => new AdventureMachine { name = slot.name, goalType = slot.goalType, symbol = slot.symbol, goal = PlaceholderGoal });
    }

    /// <summary>The task on one machine, and how far it has come.</summary>
    public sealed class AdventureMachine
    {
        public string name = "";
        public ChallengeGoalType goalType;
        public decimal goal, progression;
        public string symbol = "";

        /// <summary>From 0 to 1.</summary>
        [JsonIgnore]
        public decimal Progress => goal == 0 ? 0 : Math.Min(progression / goal, 1);
    }

    public decimal TotalSpent
    {
        get => Total(SpentKey);
        set => Prefs.SetString(challengeId + SpentKey, StoredText.Of(value));
    }

    public decimal TotalGains
    {
        get => Total(GainsKey);
        set => Prefs.SetString(challengeId + GainsKey, StoredText.Of(value));
    }

    [JsonIgnore]
    public AdventureChallengeDefinition.Status status => AdventureChallengeDefinition.StatusOf(challengeId);

    [JsonIgnore]
    public bool IsReward => type == AdventureModeEconomy.ChallengeType.REWARD;

    public bool HasMachine(string name) => Array.Exists(machines, machine => machine.name == name);

    /// <summary>A machine that isn't offered has an empty task.</summary>
    public AdventureMachine GetMachine(string name) => Array.Find(machines, machine => machine.name == name) ?? new();

    public decimal GetProgress(string name) => GetMachine(name).Progress;

    public void UpdateProgress(string name, decimal amount) => GetMachine(name).progression += amount;

    public bool HasStarted() => Array.Exists(machines, machine => machine.Progress > 0);

    public bool IsCompleted() => Array.Exists(machines, machine => machine.Progress >= 1);

    public void SetComplete()
    {
        foreach (var machine in machines) machine.progression = machine.goal;
    }

    /// <summary>The float's last digit would show as a few odd credits.</summary>
    public void SetReward(float factor) => rewardAmount = Math.Round((decimal)factor, RewardDecimals);

    public decimal RewardAmountChallenge() => rewardAmount * CreditPacks.First;

    public string GetChallengeSubTypeForTracking() => $"{subType} - {GetMachine(LevelManager.currentLevelName).goalType}";

    decimal Total(string key) => StoredText.TryDecimal(Prefs.GetString(challengeId + key), out var total) ? total : 0;
}
