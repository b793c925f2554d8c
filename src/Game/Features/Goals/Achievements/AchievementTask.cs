/*
 * Holds one requirement of an achievement level as a kind with raw parameters, and turns these
 * into the numbers to count against, the text for the player and a JSON form. Progress isn't kept
 * here: it is looked up in ChallengeTracker by taskId, until completed is set, which then answers
 * without the tracker. ToText and FromText are a pair and must agree on their keys.
 */
using static Brightwin.ChallengeType;

namespace Brightwin;

/// <summary>One task of an achievement level.</summary>
public sealed class AchievementTask
{
    /// <summary>Its challenge in the tracker.</summary>
    public int taskId = -1;

    /// <summary>Its place in its level, from when it is done.</summary>
    public int index;

    public ChallengeType TaskType;

    /// <summary>For credits: so many times the first credit pack.</summary>
    public float multiplier;

    /// <summary>For levels and days.</summary>
    public string targetValue = "";

    public bool completed;

    /// <summary>
    /// The guard covers all four kinds of its arm, so a targetValue that isn't a number falls
    /// through to 1. HaveAmountCredits gets 1 as well, since its amount is in ParamValue.
    /// </summary>
    public decimal TargetValue => TaskType switch
    {
        RecordWinAmount or RecordCreditBalance => Credits,
        RecordPlayerLevel or RecordVIPLevel or RecordHousePrizeLevel or ReturnDaysInARow when StoredText.TryDecimal(targetValue, out var value) => value,
        _ => 1,
    };

    public decimal ParamValue => TaskType == HaveAmountCredits ? Credits : 1;

    public bool IsCumulative => TaskType is not (HaveAmountCredits or RecordPlayerLevel);

    /// <summary>
    /// A half goes to the even neighbour: a first pack of 25 with multiplier 0.5 makes 12.5 and
    /// gives 12.
    /// </summary>
    decimal Credits => Math.Round(CreditPacks.First * (decimal)multiplier);

    string? TextKey => TaskType switch
    {
        FacebookTask => "goal_facebook_connect",
        HaveAmountCredits => "abl_have_credit_balance",
        RecordWinAmount => "abl_biggest_win_above",
        RecordCreditBalance => "abl_record_credit_balance",
        RecordPlayerLevel => "abl_record_player_level",
        RecordVIPLevel => "abl_record_vip_level",
        RecordHousePrizeLevel => "abl_reach_house_prize_level",
        ReturnDaysInARow => "abl_return_consecutive_days",
        _ => null,
    };

    public string GetDescriptionForTask()
    {
        if (TextKey is null) return $"Unsupported = {TaskType}";
        // At most one of the two carries an amount and the other is 1, so the larger is the one to
        // show.
        var value = MetricSystem.Abbreviate(Math.Max(TargetValue, ParamValue), maxValueWithoutAbbr: 1000);
        var text = Localization.Format(TextKey, value);
        return TaskType == ReturnDaysInARow ? $"{text} ({GetChallengeProgress()}/{value})" : text;
    }

    /// <summary>How far the task has come; "?" where nothing counts it.</summary>
    public string GetChallengeProgress()
    {
        if (completed) return StoredText.Of(TargetValue);
        if (ChallengeTracker.Instance.getChallenge(taskId) is { } challenge) return StoredText.Told(challenge.progress);
        Log.Warn("Attempting to show achievement days-in-a-row progress when a taskId that can't be found.");
        return "?";
    }

    /// <summary>
    /// Compares only what is asked, not taskId, index or completed. targetValue is compared as
    /// text, so "5" and "5.0" differ.
    /// </summary>
    public bool AsksTheSameAs(AchievementTask other) => (TaskType, multiplier, targetValue) == (other.TaskType, other.multiplier, other.targetValue);

    public AchievementTask Copy() => (AchievementTask)MemberwiseClone();

    /// <summary>
    /// TaskType is stored as its number, so renumbering ChallengeType would change what stored
    /// tasks mean. index isn't written and comes back as 0.
    /// </summary>
    public string ToText() => Json.Serialize(new Dictionary<string, object?>
    {
        ["taskId"] = taskId,
        ["TaskType"] = (int)TaskType,
        ["targetValue"] = targetValue,
        ["multiplier"] = multiplier,
        ["completed"] = completed,
    });

    /// <summary>Null when the text is no task.</summary>
    public static AchievementTask? FromText(string text)
    {
        var fields = new JsonDictionary(Json.Deserialize(text) as Dictionary<string, object?>);
        var type = (ChallengeType)fields.getInt("TaskType", -1);
        return !Enum.IsDefined(type) ? null : new()
        {
            taskId = fields.getInt("taskId", -1),
            TaskType = type,
            targetValue = fields.getString("targetValue")!,
            multiplier = fields.getFloat("multiplier"),
            completed = fields.getBool("completed"),
        };
    }
}
