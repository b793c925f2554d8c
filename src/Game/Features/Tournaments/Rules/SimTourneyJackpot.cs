using static Brightwin.TournamentValues;

namespace Brightwin;

/// <summary>
/// The streak in the tournaments of one name. Three good places in a row win their prizes once more, times a multiplier.
/// Every change is stored.
/// </summary>
public sealed class SimTourneyJackpot
{
    public const int WIN_STREAK_JACKPOT = 3, WorstPlace = 25;

    const string jackpotkey = "SimTourneyJackpots";

    static readonly PerGame<List<SimTourneyJackpot>> jackpots = new(() => Stored(jackpotkey, "tournament streaks", deserialize));

    public string tourneyName { get; private set; } = "";

    public int winStreak { get; private set; }

    /// <summary>The prizes of the streak together.</summary>
    public decimal prizePool { get; private set; }

    public decimal prizeMult { get; private set; }

    public DateTime lastStreakTime { get; private set; }

    /// <summary>The places of the streak, and after them the one that has broken it.</summary>
    public List<int> prevPositions { get; private set; } = [];

    /// <summary>A second chance was bought.</summary>
    public bool purchasedExtention { get; private set; }

    public bool jackpotLost { get; private set; }

    /// <summary>When the loss came that the player is to be told of. Not set for one that he wasn't there to see, until he is offered a second chance.</summary>
    public DateTime brokenAt { get; private set; }

    public static bool isAvailable => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.SIM_TOURNEY_JACKPOT);

    public bool IsComplete => winStreak >= WIN_STREAK_JACKPOT;

    /// <summary>There is a jackpot to collect, or a loss to buy back.</summary>
    public bool AwaitsPlayer => IsComplete || (winStreak > 0 && jackpotLost && brokenAt > DateTime.MinValue);

    /// <summary>In whole credits, as it is shown.</summary>
    public decimal Jackpot => Math.Round(prizePool * prizeMult, MidpointRounding.AwayFromZero);

    IEnumerable<int> Wins => prevPositions.Take(winStreak);

    /// <summary>The streak of a name, begun if need be; none while the feature is locked.</summary>
    public static SimTourneyJackpot? get(string name) => jackpots.Value.Find(one => one.tourneyName == name) ?? create(name);

    public void reset()
    {
        (winStreak, prizePool, lastStreakTime) = (0, 0, DateTime.MinValue);
        (jackpotLost, purchasedExtention) = (false, false);
        prizeMult = RandomSet.singleInRange(2, 4) / 2m;
        prevPositions.Clear();
        Store();
    }

    /// <summary>An unbroken streak goes on whenever the next good place comes.</summary>
    public bool canStreak(DateTime newTime, int durationSeconds) =>
        (winStreak > 0 && !jackpotLost) || (newTime - lastStreakTime).TotalSeconds < 2.0 * durationSeconds;

    public void addWin(decimal prize, DateTime time, int pos)
    {
        // one that comes in time after a loss makes up for that
        if (jackpotLost) (prevPositions, jackpotLost) = ([.. Wins], false);
        if (prevPositions.Count >= WIN_STREAK_JACKPOT) return;
        prizePool = decimal.Truncate(prizePool + prize);
        winStreak++;
        lastStreakTime = time;
        prevPositions.Add(pos);
        Store();
    }

    /// <summary>The first loss can still be bought back; the second ends the streak.</summary>
    /// <param name="toldAt">See <see cref="brokenAt"/>.</param>
    public void addLost(int pos, DateTime toldAt = default)
    {
        if (jackpotLost)
        {
            reset();
        }
        else if (prevPositions.Count < WIN_STREAK_JACKPOT)
        {
            prevPositions.Add(pos);
            (jackpotLost, brokenAt) = (true, toldAt);
            Store();
        }
    }

    /// <summary>The second chance: takes the loss back, if there is one.</summary>
    public void updateStreakTime(DateTime time)
    {
        if (!jackpotLost) return;
        lastStreakTime = time;
        prevPositions = [.. Wins];
        (purchasedExtention, jackpotLost) = (true, false);
        Store();
    }

    /// <summary>Makes a package the second chance of this streak. It carries the streak, for it may be paid when that has been given up.</summary>
    public void OfferSecondChance(PurchaseModel package)
    {
        // a loss that he wasn't there to see is told with the offer
        if (brokenAt == DateTime.MinValue)
        {
            brokenAt = Time.UtcNow;
            Store();
        }
        package.SaleType = SaleType.TourneyJackpot_2nd_Chance;
        package.Good = $"streak {tourneyName} {StoredText.Of(brokenAt)}";
        package.ExtraInfo = Json.Serialize(new List<object?> { serialize(), StoredText.Of(brokenAt) });
    }

    public void collect()
    {
        if (IsComplete) Wallet.Pay(Jackpot, "TournamentJackpotReward", claim: reset);
    }

    internal static void DropAll()
    {
        jackpots.Value.Clear();
        Store();
        NotificationCenter.Post(TournamentJackpotUI.Refresh);
    }

    public static void GrantSecondChance(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (purchase.SaleType != SaleType.TourneyJackpot_2nd_Chance || Json.Deserialize(purchase.ExtraInfo) is not List<object?> offer) return;
        var bought = deserialize(offer[0]);
        get(bought.tourneyName)?.BuyBack(bought, Date(offer[1]));
        NotificationCenter.Post(TournamentJackpotUI.Refresh);
    }

    static SimTourneyJackpot? create(string name)
    {
        if (!isAvailable) return null;
        var made = new SimTourneyJackpot { tourneyName = name };
        jackpots.Value.Add(made);
        made.reset();
        return made;
    }

    static void Store()
    {
        Prefs.SetString(jackpotkey, Json.Serialize(jackpots.Value.ConvertAll(one => one.serialize())));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    static SimTourneyJackpot deserialize(object? stored)
    {
        var read = new SimTourneyJackpot();
        ReadInOrder(
            Items(stored),
            item => read.tourneyName = Json.TextOf(item),
            item => read.winStreak = Whole(item),
            item => read.prizePool = Amount(item),
            item => read.prizeMult = Amount(item),
            item => read.lastStreakTime = StoredText.TryDate(Json.TextOf(item), out var time) ? time : DateTime.MinValue,
            item => read.prevPositions = Items(item).ConvertAll(Integer),
            item => read.purchasedExtention = Flag(item),
            item => read.jackpotLost = Flag(item),
            item => read.brokenAt = StoredText.TryDate(Json.TextOf(item), out var time) ? time : DateTime.MinValue);
        return read;
    }

    /// <summary>Wins that have come while the payment was on its way are added to those that it brings back.</summary>
    void BuyBack(SimTourneyJackpot bought, DateTime brokenAt)
    {
        var isStillThere = winStreak > 0 && lastStreakTime <= brokenAt;
        if (!isStillThere && !purchasedExtention)
        {
            prevPositions = [.. bought.Wins.Concat(Wins).Take(WIN_STREAK_JACKPOT)];
            (winStreak, prizePool, prizeMult) = (prevPositions.Count, prizePool + bought.prizePool, bought.prizeMult);
            jackpotLost = true;
        }
        updateStreakTime(lastStreakTime > brokenAt ? lastStreakTime : brokenAt);
    }

    List<object?> serialize() =>
    [
        tourneyName, winStreak, StoredText.Of(prizePool), StoredText.Of(prizeMult), StoredText.Of(lastStreakTime),
        prevPositions, StoredText.Of(purchasedExtention), StoredText.Of(jackpotLost), StoredText.Of(brokenAt),
    ];
}
