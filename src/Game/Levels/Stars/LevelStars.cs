using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>
/// Each collected level turns a coin wedge of the star wheel into a jackpot, and every tenth level brings a spin of it.
/// A run that takes more than a day loses its stars.
/// </summary>
public sealed class LevelStars : StoredRecord<LevelStars>
{
    [Stored("lup_star_data")] PlayerLevelStarData stored = new();

    /// <summary>Stars whose time was up. They come back when it wasn't, as after a clock that was ahead.</summary>
    [Stored("lup_star_data_lost")] PlayerLevelStarData? lost;

    /// <summary>The uncollected levels that have brought their star, as those do whose perk was put off. It may be spun or gone by now.</summary>
    [Stored("lup_star_given")] List<int> given = [];

    /// <summary>For staff: the wheel stops on its best wedge.</summary>
    public bool guaranteeBestRewardAvailable;

    public PlayerLevelStarData Data => stored.IsSound() ? stored : stored = new();

    /// <summary>A spin or its prize waits for the player.</summary>
    public bool IsWheelWaiting => stored.spinAvailable || stored.rewardReady;

    /// <summary>The wheel at today's prices.</summary>
    public WheelWedgeReward[] WedgeData
    {
        get
        {
            Data.UpdateWedgeData();
            return stored.wedgeData;
        }
    }

    /// <summary>The run has come to its spin, though the player hasn't collected that level yet.</summary>
    static bool HasReachedSpin =>
        PlayerLevelUpController.Instance.PendingRewards.Any(level => GetRewardTypeForLevel(level) == LevelUpRewardType.STAR_JACKPOT_SPIN);

    public bool HasGiven(int level) => given.Contains(level);

    /// <summary>The caller saves.</summary>
    public void Forget(int level) => given.Remove(level);

    public void AddStarAndSave(int level)
    {
        ValidateStars();
        Data.AddStar(level);
        given.Add(level);
        SaveLevelStarData();
    }

    public void SetSpinAvailable()
    {
        Data.spinAvailable = true;
        SaveLevelStarData();
    }

    /// <summary>Draws the wedge. The spin is used up only when the wheel has stopped on it.</summary>
    public int SpinWheel()
    {
        var wedges = WedgeData;
        if (guaranteeBestRewardAvailable) stored.drawnWedge = wedges.Index().MaxBy(wedge => wedge.Item.amount).Index;
        else if (stored.drawnWedge < 0) stored.drawnWedge = Chance.Range(0, StarJackpotEconomy.WHEEL_WEDGE_NUM);

        var drawn = wedges[stored.drawnWedge];
        stored.wheelRewardToCollect = drawn with { amount = drawn.amount * StarJackpotEconomy.Boost };
        SaveLevelStarData();
        return stored.drawnWedge;
    }

    public void SetRewardReady()
    {
        if (Data.wheelRewardToCollect is null) return;
        (stored.spinAvailable, stored.rewardReady) = (false, true);
        SaveLevelStarData();
    }

    /// <summary>Pays the wedge that waits, if one does, and begins a new wheel.</summary>
    public void CollectStarJackpotReward()
    {
        if (Data is not { rewardReady: true, wheelRewardToCollect: { } wedge }) return;
        var facts = new Dictionary<string, object?> { ["StarJackpot Slices"] = stored.collectedStars.Count };
        Wallet.Pay(wedge.amount, "StarJackpot", ResetWheel, facts: facts);
    }

    public void ValidateStars()
    {
        if (lost is { } before && !stored.timerStarted && before.GetTimeSpanRemaining() >= TimeSpan.Zero) (stored, lost) = (before, null);
        if (!stored.timerStarted || IsWheelWaiting || stored.GetTimeSpanRemaining() >= TimeSpan.Zero || HasReachedSpin) return;
        KSGLogger.Log("Time up for level stars, clearing them up.");
        before = stored;
        ResetWheel();
        lost = before;
        SaveLevelStarData();
    }

    /// <summary>A few stars, for windows that are only looked at.</summary>
    public void FillWithSample()
    {
        foreach (var level in Enumerable.Range(1, 7)) Data.collectedStars.Add(level);
        (stored.timerStarted, stored.timeStarExpire) = (true, DateTimeCheat.UtcNow.AddHours(17));
    }

    internal void ResetWheel()
    {
        (stored, lost) = (new(), null);
        KSGLogger.Log("Resetting wheel");
        SaveLevelStarData();
    }

    void SaveLevelStarData()
    {
        Save();
        KSGLogger.Log("Level Star Data Saved");
    }
}
