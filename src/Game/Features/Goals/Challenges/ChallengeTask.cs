namespace Brightwin;

/// <summary>One registered challenge: what is counted, how far it has come, and what is posted when it gets there.</summary>
public sealed class ChallengeTask
{
    public int id;
    public ChallengeType subject;
    public decimal progress;
    public decimal target = 1;

    /// <summary>Once complete, it stays so whatever it is set to.</summary>
    public bool sticky = true;

    /// <summary>A reset clears what it has gathered.</summary>
    public bool accumulate = true;

    /// <summary>The least amount that counts, or the worst place.</summary>
    public decimal param;

    /// <summary>The one machine that counts, or those that have been counted, each followed by a comma.</summary>
    public string extra = "";

    public string notif = "";

    public bool isComplete() => progress >= target;

    public float getPercent() => isComplete() ? 1 : (float)Math.Max(progress / target, 0);

    /// <summary>True when this gain has completed the task.</summary>
    public bool gainProgress(decimal amount)
    {
        if (isComplete()) return false;
        progress = Math.Min(progress + amount, target);
        return isComplete();
    }

    /// <summary>True when the task stands at its target afterwards, unless it is sticky and stood there before.</summary>
    public bool setProgress(decimal value)
    {
        if (isComplete() && sticky) return false;
        progress = Math.Min(value, target);
        return isComplete();
    }

    /// <summary>As it is registered.</summary>
    public void Begin()
    {
        // the day of the registration is the first of the row
        progress = subject == ChallengeType.ReturnDaysInARow ? 1 : 0;
        if (subject == ChallengeType.PlayAnyAmountMachines) extra = "";
    }

    public void reset()
    {
        if (accumulate) Begin();
    }

    public Dictionary<string, object?> serialize() => new()
    {
        ["id"] = id,
        ["sub"] = subject.ToString(),
        ["pr"] = StoredText.Of(progress),
        ["t"] = StoredText.Of(target),
        ["st"] = StoredText.Of(sticky),
        ["ac"] = StoredText.Of(accumulate),
        ["pa"] = StoredText.Of(param),
        ["ex"] = extra,
        ["no"] = notif,
    };

    /// <summary>Null when what was stored is no task.</summary>
    public static ChallengeTask? deserialize(object? stored)
    {
        var fields = new JsonDictionary(stored as Dictionary<string, object?>);
        var task = new ChallengeTask { id = fields.getInt("id"), extra = fields.getString("ex")!, notif = fields.getString("no")! };
        var isWhole = task.id > 0
            && Enum.TryParse(fields.getString("sub"), out task.subject) && Enum.IsDefined(task.subject)
            && StoredText.TryDecimal(fields.getString("pr"), out task.progress) && task.progress >= 0
            && StoredText.TryDecimal(fields.getString("t"), out task.target)
            && StoredText.TryDecimal(fields.getString("pa"), out task.param)
            && StoredText.TryFlag(fields.getString("st"), out task.sticky)
            && StoredText.TryFlag(fields.getString("ac"), out task.accumulate);
        return isWhole ? task : null;
    }
}
