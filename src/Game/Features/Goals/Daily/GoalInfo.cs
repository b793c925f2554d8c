using System.Globalization;

namespace Brightwin;

/// <summary>What a goal's row shows beside its text.</summary>
public enum GoalUIType { Text, DefaultButton, FacebookButton, TwitterButton, MachineButton, StoreButton, LeaguesButton }

/// <summary>One entry of the catalogue of goals and, once it has been drawn, the goal of the day that it has become.</summary>
/// <param name="tier">Its pool, 1 to 9: the place in the day that it can fill.</param>
/// <param name="range">The values to choose from.</param>
/// <param name="rewards">The reward for each of them.</param>
public sealed class GoalInfo(string identifier, int tier, IReadOnlyList<decimal> range, IReadOnlyList<decimal> rewards)
{
    const string MachineKey = "machine";

    public decimal currentGoalValue, currentReward;

    /// <summary>Its task in the tracker; 0 until its turn has come.</summary>
    public int challengeId;

    public bool completed;

    /// <summary>The key of its text, where that depends on the moment at which it was first shown.</summary>
    public string localization = "";

    /// <summary>The machine that it has to be played on, if any.</summary>
    public string machine = "";

    public string identifier { get; } = identifier;

    public int tier { get; } = tier;

    public IReadOnlyList<decimal> range { get; } = range;

    public IReadOnlyList<decimal> rewards { get; } = rewards;

    public int weight { get; init; } = 10;

    /// <summary>A beginner draws only these, anybody else only the others.</summary>
    public bool firstGoal { get; init; }

    /// <summary>On the maker's devices it is always drawn.</summary>
    public bool forceTest { get; init; }

    public GoalUIType uiType { get; init; }

    /// <summary>Whether it makes sense for this player now.</summary>
    public Func<bool>? condition { get; init; }

    public GoalKind Kind => GoalKind.Of(identifier);

    public bool NamesMachine => Kind.Type is ChallengeType.SpinOnMachine or ChallengeType.UnlockAndPlayAMachine;

    public ChallengeTask? Task => ChallengeTracker.Instance.getChallenge(challengeId);

    /// <summary>Draws the day's value and reward.</summary>
    public void setUp()
    {
        var choice = Chance.Range(0, range.Count);
        (currentGoalValue, currentReward) = (range[choice], rewards[choice]);
        (challengeId, completed, localization) = (0, false, "");
    }

    public override string ToString() =>
        FormattableString.Invariant($"id:{identifier} cid:{challengeId} tier:{tier} weight:{weight} range:{string.Join(',', range)} reward[0]:{rewards[0]}");

    public Dictionary<string, object?> getSerializableObject() => new()
    {
        ["goal_id"] = identifier,
        ["goal_tier"] = tier,
        ["challenge_id"] = challengeId.ToString(CultureInfo.InvariantCulture),
        ["goal_goalvalue"] = StoredText.Of(currentGoalValue),
        ["goal_reward"] = StoredText.Of(currentReward),
        ["goal_completed"] = completed,
        ["goal_localization"] = localization,
        ["goal_parameters"] = NamesMachine ? new() { [MachineKey] = machine } : new Dictionary<string, object?>(),
    };

    /// <summary>False, and nothing changes, when what was stored is another goal or none.</summary>
    public bool parseSerializableObject(JsonDictionary stored)
    {
        var (value, reward) = (stored.getDecimal("goal_goalvalue"), stored.getDecimal("goal_reward"));
        if (stored.getString("goal_id") != identifier || stored.getInt("goal_tier") != tier || value <= 0 || reward <= 0) return false;

        (currentGoalValue, currentReward) = (value, reward);
        challengeId = stored.getInt("challenge_id");
        // its task also counts while the server has the goals switched off, and nobody hears of it
        completed = stored.getBool("goal_completed") || ChallengeTracker.Instance.isChallengeComplete(challengeId);
        localization = stored.getString("goal_localization")!;
        machine = stored.getJsonDictionary("goal_parameters")?.getString(MachineKey) ?? "";
        return true;
    }
}
