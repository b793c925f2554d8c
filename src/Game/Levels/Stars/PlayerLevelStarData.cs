using static Brightwin.StarJackpotEconomy;

namespace Brightwin;

/// <summary>The stars of one run of ten levels and the wheel that they make, as it is stored.</summary>
public sealed class PlayerLevelStarData
{
    static readonly TimeSpan lifeOfStars = TimeSpan.FromDays(1);

    public bool spinAvailable;

    /// <summary>The wheel has stopped, and its prize waits.</summary>
    public bool rewardReady;

    /// <summary>What the wheel has shown there, with the boost of that moment.</summary>
    public WheelWedgeReward? wheelRewardToCollect;

    /// <summary>Where the wheel stops; -1 before it turns. Who leaves while it turns finds no other prize.</summary>
    public int drawnWedge = -1;

    /// <summary>The levels of the stars, in the order in which they were collected.</summary>
    public List<int> collectedStars = [];

    /// <summary>The rank of each wedge's coins; the star that is collected k-th takes the wedge of rank k.</summary>
    public int[] wheelCoinOrdinals = [.. Enumerable.Range(0, WHEEL_WEDGE_NUM).OrderBy(_ => Chance.Value)];

    public WheelWedgeReward[] wedgeData = [];

    /// <summary>When the stars go, unless the run has reached its spin.</summary>
    public DateTime timeStarExpire;

    public RunningTime running = new();

    public bool timerStarted;

    public bool IsSound() =>
        collectedStars is not null && wheelCoinOrdinals?.Order().SequenceEqual(Enumerable.Range(0, WHEEL_WEDGE_NUM)) == true
        && drawnWedge is >= -1 and < WHEEL_WEDGE_NUM && (!rewardReady || wheelRewardToCollect is { amount: >= 0 });

    /// <summary>The wheel as it stands with the first so many stars.</summary>
    public WheelWedgeReward[] WedgesWith(int stars) =>
        [.. wheelCoinOrdinals.Select(rank => rank < stars ? StarWedge(collectedStars[rank]) : new(false, GetJackpotCoinByOrdinal(rank)))];

    public void UpdateWedgeData() => wedgeData = WedgesWith(collectedStars.Count);

    /// <summary>Stars from outside the run that the player is in now make way.</summary>
    public void AddStar(int level)
    {
        var run = RunOf(App.Player.level);
        collectedStars.RemoveAll(star => star == level || RunOf(star) != run);
        collectedStars.Add(level);
        UpdateWedgeData();
        if (timerStarted) return;
        timeStarExpire = Moments.Beginning + lifeOfStars;
        timerStarted = true;
    }

    public TimeSpan GetTimeSpanRemaining() =>
        timeStarExpire > DateTime.UnixEpoch ? Moments.Left(timeStarExpire - lifeOfStars, lifeOfStars, running) : TimeSpan.MinValue;

    static WheelWedgeReward StarWedge(int level)
    {
        var type = GetStarRewardTypeForLevel(level);
        return new(true, GetStarJackpotReward(type), type);
    }
}
