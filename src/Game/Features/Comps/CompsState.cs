namespace Brightwin;

/// <summary>A wedge of the comps wheel: credits, or one of the drinks.</summary>
public readonly record struct CompsWheelWedge(decimal credits, int? drinkID);

/// <summary>What the player has of the comps. All that was won or bought is stored until it is paid or used.</summary>
public sealed class CompsRecord : StoredRecord<CompsRecord>
{
    /// <summary>A bit for each drink.</summary>
    [Stored("Comps_DrinksRecieved")] public int drinks;

    /// <summary>When the latest drinks were won, in the binary form of dates.</summary>
    [Stored("Comps_SpinsTimes")] public List<long> spinTimes = [];

    [Stored("Comps_WheelWinnings")] public decimal wheelWinnings;

    [Stored("Comps_JackpotWinnings")] public decimal jackpotWinnings;

    /// <summary>Visits to the wheel that were bought or begun, and that no drink has ended.</summary>
    [Stored("Comps_Visits")] public int visits;

    /// <summary>An earlier version had one such visit at most.</summary>
    [Stored("Comps_VisitOpen")] public bool earlierVisit;
}

/// <summary>One way through the comps, from no drink to the jackpot.</summary>
public sealed class CompsState
{
    const int PrizesToWin = 3;

    int[] PrizesLeft = [];

    public CompsState(CompsRules rules)
    {
        Rules = rules;
        for (var i = 0; i < CompsRules.Drinks; i++)
        {
            Wheel.Add(new(Math.Floor(CreditPacks.First * rules.WheelPrizeMultipliers[i]), null));
            Wheel.Add(new(0, i));
        }
        if (Record.earlierVisit) (Record.earlierVisit, Record.visits) = (false, Record.visits + 1);
        ResetHiddenSpinCounter();
    }

    public CompsRules Rules { get; }

    public List<CompsWheelWedge> Wheel { get; } = [];

    /// <summary>Spins on a machine until a drink is offered.</summary>
    public int HiddenSpinCounter { get; set; }

    /// <summary>A drink has been served. Unlike a bought visit it doesn't follow the player to the next machine.</summary>
    public bool DrinkIsReady { get; set; }

    public int SpinsLeft => Record.visits + (DrinkIsReady ? 1 : 0);

    public decimal WheelWinnings => Record.wheelWinnings;

    public bool IsInJackpot => Enumerable.Range(0, CompsRules.Drinks).All(HasDrink);

    static CompsRecord Record => CompsRecord.Current;

    public bool HasDrink(int drink) => (Record.drinks >> drink & 1) != 0;

    public decimal GetJackpotReward(int kind) => CreditPacks.First * Rules.JackpotConfig[kind];

    /// <summary>Each drink of the last hours makes the wait longer.</summary>
    public void ResetHiddenSpinCounter()
    {
        var (oldest, now) = ((DateTimeCheat.UtcNow - Rules.ResetTime).ToBinary(), DateTimeCheat.UtcNow.ToBinary());
        Record.spinTimes.RemoveAll(time => time <= oldest || time > now);
        HiddenSpinCounter = Chance.Range(Rules.SpinCountDownMin, Rules.SpinCountDownMax) * Math.Max(Record.spinTimes.Count, 1);
    }

    /// <summary>Credits let the visit go on; a drink ends it.</summary>
    public void Take(CompsWheelWedge wedge)
    {
        if (DrinkIsReady) (DrinkIsReady, Record.visits) = (false, Record.visits + 1);
        Record.wheelWinnings += wedge.credits;
        if (wedge.drinkID is { } drink)
        {
            Record.visits = Math.Max(Record.visits - 1, 0);
            Record.drinks |= 1 << drink;
            if (CompsManager.Instance is { testingJackpot: true } comps && int.PopCount(Record.drinks) > 1)
                (comps.testingJackpot, Record.drinks) = (false, (1 << CompsRules.Drinks) - 1);
            Record.spinTimes.Add(DateTimeCheat.UtcNow.ToBinary());
            ResetHiddenSpinCounter();
        }
        Record.Save();
    }

    /// <summary>Fills the pool of the pick game.</summary>
    public void EnterJackpot() => PrizesLeft = [.. Rules.Prizes];

    /// <summary>Takes a prize out of the pool and tells its kind; a pool that is empty has Minis.</summary>
    public int DrawPrize()
    {
        var drawn = Chance.Range(0, PrizesLeft.Sum(left => Math.Max(left, 0)));
        var kind = CompsManager.Instance?.forceJackpotType ?? Math.Max(Array.FindIndex(PrizesLeft, left => (drawn -= Math.Max(left, 0)) < 0), 0);
        PrizesLeft[kind]--;
        return kind;
    }

    /// <summary>Whether three of this kind have been drawn; its jackpot is then won.</summary>
    public bool CheckForWin(int kind)
    {
        if (Rules.Prizes[kind] - PrizesLeft[kind] < PrizesToWin) return false;
        Record.jackpotWinnings = GetJackpotReward(kind);
        Record.Save();
        return true;
    }
}
