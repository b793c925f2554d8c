namespace Brightwin;

/// <summary>A goal of the player's club on one machine, which the members' winnings there fill stage by stage.</summary>
public sealed class LeagueEvent : EncodableModel
{
    public const int Stages = 3;

    [EncodeToSource("id")] public int Id;
    [EncodeToSource("current")] public bool Current;
    [EncodeToSource("coins")] public string? CoinsMultiplier;
    [EncodeToSource("machine")] public string Machine = "";
    [EncodeToSource("paid")] public bool Paid;

    /// <summary>How many stages are complete.</summary>
    [EncodeToSource("stage")] public int Stage;

    /// <summary>The club level whose stages it has.</summary>
    [EncodeToSource("level")] public int Level;

    /// <summary>Its best players by member id, as the server sends them; null when it hasn't said.</summary>
    [EncodeToSource("mvps")] public Dictionary<string, object?>? Mvps;

    public bool IsComplete => Stage >= Stages;

    /// <summary>Won so far, in first credit packs.</summary>
    public decimal GetCoins => LeagueJson.Amount(CoinsMultiplier);

    /// <summary>What all its stages take together.</summary>
    public decimal Goal => LeaguesEconomy.GetReqForEvent(Stages - 1, Level);

    /// <summary>From 0 to 1.</summary>
    public decimal GetFullProgressPercent => Goal > 0 ? Math.Min(GetCoins / Goal, 1) : 0;

    /// <summary>1 for a stage that is complete; that of the present one can pass 1 before the server has moved on.</summary>
    /// <param name="stage">From 0.</param>
    public decimal ProgressOf(int stage)
    {
        if (stage != Stage) return stage < Stage ? 1 : 0;
        var before = stage == 0 ? 0 : LeaguesEconomy.GetReqForEvent(stage - 1, Level);
        var span = LeaguesEconomy.GetReqForEvent(stage, Level) - before;
        return span > 0 ? (GetCoins - before) / span : 0;
    }
}

/// <summary>The events of a club, one a machine.</summary>
public sealed class LeagueEvents : List<LeagueEvent>
{
    /// <summary>What isn't sent of an event that is held stays as it was.</summary>
    public void UpdateEvent(Dictionary<string, object?> sent)
    {
        if (sent.GetValueOrDefault("machine") is not string machine) return;
        if (Find(held => held.Machine == machine) is { } known) known.Decode(sent, TemplateModel.Server);
        else Add(LeagueJson.Read<LeagueEvent>(sent));
    }
}

/// <summary>One stage of the events of a club level, in first credit packs.</summary>
public sealed class LeagueStage : EncodableModel
{
    [EncodeToSource("requirement")] public string? coinsRequirement;
    [EncodeToSource("coins")] public string? coinsReward;
    [EncodeToSource("points")] public int pointsReward;

    /// <summary>Counted from the event's beginning.</summary>
    public decimal GetCoinReq
    {
        get => LeagueJson.Amount(coinsRequirement);
        set => coinsRequirement = StoredText.Of(value);
    }

    public decimal GetCoinReward
    {
        get => LeagueJson.Amount(coinsReward);
        set => coinsReward = StoredText.Of(value);
    }
}

/// <summary>What the player has earned with one stage of an event, and not yet collected.</summary>
public sealed class LeagueEventReward : EncodableModel
{
    [EncodeToSource("machine")] public string machine = "";
    [EncodeToSource("coins_multiple")] public string? amount;

    /// <summary>From 1; of a combined reward the last one.</summary>
    [EncodeToSource("stage")] public int stage;

    /// <summary>In Unix seconds.</summary>
    [EncodeToSource("date")] public int date;

    /// <summary>The first stage of a combined reward; -1 before. It isn't stored.</summary>
    public int startStage = -1;

    /// <summary>In first credit packs.</summary>
    public decimal GetAmount => LeagueJson.Amount(amount);

    /// <summary>Adds another stage of the same machine's event; one that is in already changes nothing.</summary>
    public void Combine(LeagueEventReward other)
    {
        if (startStage < 0) startStage = stage;
        if (machine != other.machine || (other.stage >= startStage && other.stage <= stage)) return;
        (startStage, stage) = (Math.Min(startStage, other.stage), Math.Max(stage, other.stage));
        amount = StoredText.Of(GetAmount + other.GetAmount);
    }
}

/// <summary>The rewards that wait for the player.</summary>
public sealed class LeagueEventRewards : List<LeagueEventReward>
{
    const int SecondsOfADay = 86400;

    /// <summary>The same reward counts once; the same stage of another day's event is another reward.</summary>
    public void AddReward(LeagueEventReward reward)
    {
        if (!Exists(held => (held.machine, held.stage, held.date) == (reward.machine, reward.stage, reward.date))) Add(reward);
    }

    /// <summary>Combines it with the one that waits from the same event: a machine has one a day.</summary>
    public void MergeEventRewards(LeagueEventReward reward)
    {
        if (Find(held => held.machine == reward.machine && held.date / SecondsOfADay == reward.date / SecondsOfADay) is { } held) held.Combine(reward);
        else Add(reward);
    }

    /// <summary>The newest first; where those of one machine follow each other, the highest stage first.</summary>
    public void SortRewards()
    {
        List<List<LeagueEventReward>> runs = [];
        foreach (var reward in this.OrderByDescending(reward => reward.date))
        {
            if (runs is [.., [var first, ..] run] && first.machine == reward.machine) run.Add(reward);
            else runs.Add([reward]);
        }
        Clear();
        AddRange(runs.SelectMany(run => run.OrderByDescending(reward => reward.stage)));
    }

    public string Save() => Json.Serialize(ConvertAll(reward => reward.Encode(TemplateModel.Prefs)));
}
