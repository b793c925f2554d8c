namespace Brightwin.Tests;

/// <summary>The exact return of each machine, in play prices, from its tables and the rules of its features.</summary>
static class ExactReturns
{
    public static double Of(MachineType type)
    {
        var machine = SlotMachine.CreateMachine(type);

        return type switch
        {
            MachineType.ZidazirSevens => LinePay(machine, 0),
            MachineType.ReelsOne => ReelsOne(machine),
            MachineType.Age1 => Age1(machine),
            MachineType.WaysOne => WaysOne(machine),
            MachineType.Knight => Knight(machine),
            MachineType.HauntedManor => HauntedManor(machine),
            _ => throw new ArgumentException($"Nobody has worked out {type}."),
        };
    }

    static string[][] Set(SlotMachine machine, int set) =>
        [.. machine.reelsData.Skip(set * machine.numberOfReels).Take(machine.numberOfReels).Select(strip => strip.ToArray())];

    static double LinePay(SlotMachine machine, int set) =>
        StripMath.Line([.. Set(machine, set).Select(StripMath.CellChances)], machine.payoutData, machine.symbolFamilies).Pay;

    static double Triggers(SlotMachine machine, int set, string symbol = "bo") =>
        StripMath.BoardCounts(Set(machine, set), symbol).Where(pair => pair.Key >= 3).Sum(pair => pair.Value);

    /// <summary>Mean number of free spins after one trigger, when each trigger within them adds as many again.</summary>
    static double Round(double spins, double retrigger) => spins / (1 - spins * retrigger);

    // 30 lines at 50 bets a spin; 10 free spins on strip set 3
    static double Age1(SlotMachine machine) =>
        (LinePay(machine, 0) + Triggers(machine, 0) * Round(10, Triggers(machine, 3)) * LinePay(machine, 3)) * 30 / 50;

    // 10 bets a spin; 10, 15 or 20 free spins on strip set 1
    static double WaysOne(SlotMachine machine)
    {
        double Pay(int set) => StripMath.Ways(Set(machine, set), machine.payoutData);
        return (Pay(0) + Triggers(machine, 0) * Round(15, Triggers(machine, 1)) * Pay(1)) / 10;
    }

    // 50 lines at 50 bets a spin; lockets bring 10 spins on strip set 1 with tripled wins, spirits 5 on set 2, and neither more
    static double HauntedManor(SlotMachine machine) =>
        LinePay(machine, 0) + Triggers(machine, 0, "mg") * 10 * 3 * LinePay(machine, 1) + Triggers(machine, 0) * 5 * LinePay(machine, 2);

    // three bonus symbols pay 2 and bring 7 free spins with wild reels, times a multiplier of 2 to 5
    static double Knight(SlotMachine machine)
    {
        var patterns = new (int[] Reels, double Chance)[]
        {
            ([1], 0.14), ([2], 0.21), ([3], 0.26), ([1, 2], 0.06), ([1, 3], 0.12), ([2, 3], 0.14), ([1, 2, 3], 0.07),
        };

        var free = patterns.Sum(pattern => pattern.Chance * StripMath.Line(
            [.. Set(machine, 1).Select((strip, reel) => pattern.Reels.Contains(reel) ? new() { ["wi"] = 1 } : StripMath.CellChances(strip))],
            machine.payoutData,
            machine.symbolFamilies).Pay);

        var multiplier = 2 * 0.42 + 3 * 0.32 + 4 * 0.21 + 5 * 0.05;
        return LinePay(machine, 0) + Triggers(machine, 0) * (2 + 7 * free * multiplier);
    }

    // lines, scatters and a mini-game worth 23.5; free spins repeat them all under a growing multiplier
    static double ReelsOne(SlotMachine machine)
    {
        double Counted(string symbol, Func<int, double> pay) =>
            StripMath.BoardCounts(Set(machine, 0), symbol).Sum(pair => pair.Value * pay(pair.Key));

        double TablePay(string symbol, int count) => count < 2 ? 0 : machine.payoutData[symbol][count - 2];

        var spin = LinePay(machine, 0) + Counted("sc", count => TablePay("sc", count)) + Counted("mg", count => count >= 3 ? 23.5 : 0);
        return spin * (1 + Triggers(machine, 0) * CollectedMultipliers(machine)) + Counted("bo", count => TablePay("bo", count));
    }

    /// <summary>Mean sum of the multipliers of all spins of one round: collected symbols raise them and add spins.</summary>
    static double CollectedMultipliers(SlotMachine machine)
    {
        var bonuses = StripMath.BoardCounts(Set(machine, 0), "bo");
        var states = new Dictionary<(int Collected, int Left), double> { [(0, 10)] = 1 };
        var sum = 0.0;

        while (states.Count > 0)
        {
            sum += states.Sum(state => state.Value * (state.Key.Collected >= 8 ? 3 : state.Key.Collected >= 3 ? 2 : 1));

            states = (from state in states
                      from bonus in bonuses
                      let now = Math.Min(state.Key.Collected + bonus.Key, 13)
                      let added = new[] { 3, 8, 13 }.Count(target => state.Key.Collected < target && now >= target)
                      let left = state.Key.Left - 1 + 2 * added
                      where left > 0
                      group state.Value * bonus.Value by (now, left)).ToDictionary(sums => sums.Key, sums => sums.Sum());
        }

        return sum;
    }
}
