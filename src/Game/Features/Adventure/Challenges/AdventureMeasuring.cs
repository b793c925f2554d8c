using static Brightwin.AdventureModeEconomy.ChallengeGoalType;

namespace Brightwin;

/// <summary>Finds a machine's figures by counting its spins the way that tasks do.</summary>
public static class AdventureMeasuring
{
    /// <summary>What comes less often than once in so many spins makes no task: the player would wait for it far longer than for the others.</summary>
    const int RarestOnceIn = 250;

    /// <summary>The machine after each of its spins without reels or credits, paid and won ones alike, without end.</summary>
    public static IEnumerable<SlotMachine> Spins(LevelDefinition level)
    {
        var machine = new MachineKind(level.machineType, level.factoryMode).Create();
        machine.sampling = true;
        while (true)
        {
            if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, SlotsEngine.betLevelSelection, 1);
            machine.RunSampledSpin();
            yield return machine;
        }
    }

    public static AdventureMathTypeData Measure(LevelDefinition level, int spins)
    {
        var symbols = AdventureMachineDefinition.symbols.ToDictionary(code => code, _ => 0m);
        decimal spent = 0, rounds = 0, freeSpins = 0, wonFree = 0, fullRows = 0, declared = 0;
        var isInRound = false;

        foreach (var machine in Spins(level).Take(spins))
        {
            declared = machine.expectedRTP;
            if (machine.spinType == SpinType.NORMAL) (spent, isInRound) = (spent + machine.currentPlayPrice, false);
            var gained = AdventureGoals.GetTaskProgress(machine, SPIN_X_FREE_SPINS);
            if (gained > 0 && !isInRound) (rounds, isInRound) = (rounds + 1, true);
            freeSpins += gained;
            wonFree += AdventureGoals.GetTaskProgress(machine, WIN_X_DURING_FREE_SPINS);
            fullRows += AdventureGoals.GetTaskProgress(machine, GET_X_FIVE_OF_A_KIND);
            foreach (var code in AdventureMachineDefinition.symbols) symbols[code] += AdventureGoals.GetTaskProgress(machine, COLLECT_X_SYMBOLS, code);
        }

        var hasRounds = PerSpin(rounds) > 0;
        return new()
        {
            machineType = level.machineType,
            normalRTP = (float)declared,
            freeSpinRTP = hasRounds ? (float)Math.Round(wonFree / spent, 3) : 0,
            triggerFreeSpins = PerSpin(rounds),
            freeSpinQty = hasRounds ? (int)Math.Round(freeSpins / rounds) : 0,
            fiveOfAKindChance = PerSpin(fullRows),
            high1Chance = PerSpin(symbols["10"]),
            high2Chance = PerSpin(symbols["09"]),
            high3Chance = PerSpin(symbols["08"]),
            high4Chance = PerSpin(symbols["07"]),
            wildChance = PerSpin(symbols["wi"]),
            bonusChance = PerSpin(symbols["bo"]),
        };

        float PerSpin(decimal count) => count * RarestOnceIn < spins ? 0 : (float)Math.Round(count / spins, 4);
    }
}
