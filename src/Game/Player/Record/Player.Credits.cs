/*
 * Changes the player's balance and keeps count of what was gained and from where. AddCredits
 * remembers the old balance, applies the change and hands a gain to AddFreeCredits. That one
 * reports it through TrackFreeCredits, whose answer then tells AddToFreeCredits which total by
 * source to raise. SetCredits goes round all this counting. Both ways of changing the balance end
 * in a check whether the player can still afford the cheapest spin.
 */
namespace Brightwin;

public sealed partial class Player
{
    /// <summary>Sources whose gains are no free credits.</summary>
    static readonly IReadOnlyList<string> invalidTrackPoints = ["PurchasesHandler", "Reel", "ChainBonus", "GameEvent", "DailyGoals", CreditSource.NotTracked, "DoubleUp"];

    [Stored("player_total_free_credits_collected")] public decimal TotalFreeCreditsCollected;
    [Stored("player_average_daily_credits")] decimal average_free_daily_credits;
    [Stored("player_previous_average_daily_credits")] decimal previous_average_free_daily_credits;
    [Stored("player_last_free_credits", IsPast = true)] DateTime last_free_credits = DateTimeCheat.UtcNow;

    [Stored("player_total_bonus_wheel")] public decimal total_bonus_wheel;
    [Stored("player_total_bonus_collect")] public decimal total_bonus_collect;
    [Stored("player_total_treasure")] public decimal total_treasure;
    [Stored("player_total_secret_gift")] public decimal total_secret_gift;
    [Stored("player_total_clubs")] public decimal total_clubs;
    [Stored("player_total_level_up")] public decimal total_level_up;
    /// <summary>
    /// Takes the rewards of tournaments and their jackpots together.
    /// </summary>
    [Stored("player_total_tournaments")] public decimal total_tournaments;
    [Stored("player_total_rating_flow")] public decimal total_rating_flow;
    [Stored("player_total_awards")] public decimal total_awards;
    [Stored("player_total_daily_goals")] public decimal total_daily_goals;
    [Stored("player_total_brightwinJackpot")] public decimal total_brightwinJackpot;

    readonly CreditTrace trace = new();

    /// <summary>The latest gains of this run, told only on the maker's own devices.</summary>
    public IReadOnlyCollection<string> DebugTracedCreditGains => trace.Lines;

    /// <summary>The balance before the last change.</summary>
    public decimal prevBalance { get; private set; }

    /// <summary>
    /// The plain mean of the two figures: 4,000 and 6,000 give 5,000. While the previous one is
    /// still 0, the result is half of the present one.
    /// </summary>
    public decimal AverageDailyFreeCredits => (previous_average_free_daily_credits + average_free_daily_credits) / 2;

    /// <summary>Sets the balance without counting anything as gained.</summary>
    public void SetCredits(decimal amount)
    {
        // The previous balance is left as it was, so it still belongs to the last change made
        // through AddCredits.
        credits = amount;
        TrackWhenOut();
    }

    /// <summary>For the <see cref="Wallet"/> alone: changes the balance, which stays at 0 or above, and counts a gain by its source.</summary>
    public void AddCredits(decimal amount, CreditSource? source = null, Dictionary<string, object?>? externalParams = null)
    {
        // Must be taken before the change, as the event for a gain reports it as the previous
        // balance.
        prevBalance = credits;
        credits += amount;
        // Runs after the change, for gains too: a small gain can leave the player still unable to
        // spin.
        TrackWhenOut();
        if (amount < 0)
        {
            // Spending lowers this figure by the same amount and ends here, so it touches neither
            // the best balance nor the counts of gains. An amount of 0 goes on as a gain.
            Properties.CreditsPurchased += amount;
            return;
        }
        Properties.best_balance = Math.Max(Properties.best_balance, credits);
        AddFreeCredits(amount, source ?? "", externalParams);
    }

    /// <summary>Reports and counts a gain.</summary>
    public void AddFreeCredits(decimal amount, CreditSource source, Dictionary<string, object?>? externalParams = null)
    {
        if (source.Tag == "") D.LogClientError("Adding Free Credits w/o souce. An obsolete call was made.");
        // small callers are missing from the stack, as the compiler merges them with others: the source is told in any case
        if (amount > 0 && CompanyDevices.CompanyDevice) trace.Add(amount, source, Environment.StackTrace);
        // The event is dealt with first, because its answer is the source for the totals. A caller
        // that comes here directly reports the previous balance of the last AddCredits.
        AddToFreeCredits(amount, TrackFreeCredits(amount, source.Tag, prevBalance, externalParams));
    }

    /// <summary>The price of the cheapest spin on this machine.</summary>
    public decimal GetMinimumBet()
    {
        // Without any bets there is no lowest one to ask for, so a fixed 25 stands in for it.
        if (Economy.getBetCount() < 1) return 25;
        var lowest = Economy.getBet(0);
        // The machine turns the bet into the price of a spin; with no machine open the bare bet
        // serves as the price.
        return SlotMachine.Current?.PlayPriceForBetLevel(lowest) ?? lowest;
    }

    void TrackWhenOut()
    {
        // A balance equal to the price is still enough. The event is sent at each change that
        // leaves the balance below it, not just at the first.
        if (credits < GetMinimumBet()) TrackerManager.Instance.track("Out of Credits");
    }

    /// <summary>Sends the event and answers the source it named; empty when none was sent.</summary>
    internal string TrackFreeCredits(decimal amount, string source, decimal balanceBefore, Dictionary<string, object?>? externalParams = null)
    {
        // The empty answer matches no case in the switch of AddToFreeCredits, so these sources
        // raise none of the totals by source.
        if (invalidTrackPoints.Contains(source)) return "";
        if (source == "")
        {
            // The gain is still reported, under a name that has no total of its own.
            Log.Error("No source found for free credits addition. Please include a source for free credits additions!");
            source = "Unknown";
        }

        // Without reporting no event goes out, but the source is answered all the same, so that
        // the totals by source keep growing.
        if (!TrackerManager.Instance.IsReporting) return source;
        var data = new Dictionary<string, object?>
        {
            ["Previous Balance"] = Math.Max(0, balanceBefore),
            ["Amount Collected"] = amount,
            ["timestamp"] = StoredText.Of(DateTimeCheat.UtcNow),
            ["Source"] = source,
            ["current_level"] = level,
            ["vip_level"] = VipHandler.EarnedLevel,
        };
        foreach (var (name, value) in externalParams ?? [])
        {
            if (data.ContainsKey(name)) Log.Error($"Possibly unintentionally overwriting Free Credits event data with external param {name}. Is this desired?");
            // The caller's value wins over the standard one of the same name; the clash is only
            // logged.
            data[name] = value;
        }
        TrackerManager.Instance.track("Free Credits", data);
        return source;
    }

    void AddToFreeCredits(decimal amount, string source)
    {
        TotalFreeCreditsCollected += amount;
        var now = DateTimeCheat.UtcNow;
        if (now > last_free_credits)
        {
            last_free_credits = now;
            previous_average_free_daily_credits = average_free_daily_credits;
            average_free_daily_credits = amount;
        }
        else average_free_daily_credits += amount;

        // Names must match exactly. A jackpot of 500 from "TournamentJackpotReward" adds 500 to
        // the tournament total, while a source without a case here leaves all of these totals
        // alone.
        switch (source)
        {
            case "BonusWheel": total_bonus_wheel += amount; break;
            case "BonusCollect": total_bonus_collect += amount; break;
            case "DailyTreasure": total_treasure += amount; break;
            case "SecretGift": total_secret_gift += amount; break;
            case "ClubsReward": total_clubs += amount; break;
            case "LevelUpReward": total_level_up += amount; break;
            case "TournamentReward" or "TournamentJackpotReward": total_tournaments += amount; break;
            case "RatingFeedback": total_rating_flow += amount; break;
            case "Award": total_awards += amount; break;
            case "Brightwin Jackpot Math": total_brightwinJackpot += amount; break;
        }
    }
}
