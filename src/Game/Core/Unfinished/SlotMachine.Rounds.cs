namespace Brightwin;

/// <summary>The round that waits, as it is stored and taken up again.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Whether the game helps a round that has been taken up; what it knew of its player then may be gone.</summary>
    internal bool? helpsRound { get; private set; }

    /// <summary>All that is owed to the player, or null when nothing is.</summary>
    internal UnfinishedRound? ToUnfinishedRound()
    {
        List<UnfinishedRound.Spins> waiting = [];
        foreach (var (type, bet, lines, _) in tokens)
        {
            if (type is not (SpinType.FREESPIN or SpinType.RESPIN or SpinType.BONUS)) continue;
            var spins = new UnfinishedRound.Spins(type, bet, lines, 1);
            if (waiting is [.., var last] && last == spins with { Count = last.Count }) waiting[^1] = last with { Count = last.Count + 1 };
            else waiting.Add(spins);
        }
        if (waiting.Count == 0 && !owesChoice) return null;

        return new(
            kind.Type, kind.Mode, levelName, SlotsEngine.machinePrice, numbers.MadeFrom, numbers.Next, waiting,
            !GameLevelLoadLogic.InGame || NextToken() == SpinType.NORMAL, SlotsRNGGod.isActive() && rules.HelpsFreeSpins, SlotsEngine.playsForChallenge.IsTrue(),
            Math.Max(RoundTotal.Open ?? 0, NextToken() == SpinType.RESPIN ? totalRespinPayout - streakOpeningWin : 0), MachineMemory.WriteAndGoOn(this));
    }

    /// <summary>The screen shows what the paid spin will find that waits, on a first board like any other.</summary>
    internal void Recall(SpinOrigin waits)
    {
        var (board, first) = (slotResults.Text, stops);
        MachineMemory.Read(this, waits.Memory);
        (slotResults.Text, stops) = (board, first);
    }

    internal void TakeUp(UnfinishedRound round)
    {
        const int mostSpins = 5000;
        MachineMemory.Read(this, round.Memory);
        foreach (var spins in Enumerable.Reverse(round.Waiting))
            for (var i = 0; i < Math.Min(spins.Count, mostSpins); i++)
                tokens.Push(new(spins.Type, spins.Bet, spins.Lines, isCounted: false));
        (numbers.Next, helpsRound) = (round.Numbers, round.IsHelped);
    }
}
