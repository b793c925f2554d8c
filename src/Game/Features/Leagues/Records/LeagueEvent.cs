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
    public decimal GetCoinReq => LeagueJson.Amount(coinsRequirement);

    public decimal GetCoinReward => LeagueJson.Amount(coinsReward);
}

/// <summary>What the player has earned with one stage of an event, and not yet collected.</summary>
public sealed class LeagueEventReward : EncodableModel
{
    [EncodeToSource("machine")] public string machine = "";
    [EncodeToSource("coins_multiple")] public string? amount;

    /// <summary>From 1.</summary>
    [EncodeToSource("stage")] public int stage;

    /// <summary>In Unix seconds.</summary>
    [EncodeToSource("date")] public int date;

    /// <summary>In first credit packs.</summary>
    public decimal GetAmount => LeagueJson.Amount(amount);
}

/// <summary>The rewards that wait for the player.</summary>
public sealed class LeagueEventRewards : List<LeagueEventReward>
{
    /// <summary>The same reward counts once; the same stage of another day's event is another reward.</summary>
    public void AddReward(LeagueEventReward reward)
    {
        if (!Exists(held => (held.machine, held.stage, held.date) == (reward.machine, reward.stage, reward.date))) Add(reward);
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
