namespace Brightwin.Machines;

/// <summary>
/// A small machine inside a cell of <see cref="VuraDidazuSlotMachine"/>, which spins it with each of its own draws. It pays
/// in total bets of that machine, and mixed symbols pay as the lowest family that they have in common.
/// </summary>
public class VuraDidazuBonus9Line : WeightedStopsSlotMachine
{
    ThreeSymbolRule rule;

    /// <summary>The lines of the large machine.</summary>
    int lineCount = 1;

    public override bool supportsJackpot => false;

    protected sealed override void InitMachineData()
    {
        type = MachineType.VuraDidazu;
        numberOfReels = 3;
        numberOfRows = 3;
        rule = new(this, Judge);
        InitGame();
    }

    protected virtual void InitGame()
    {
        lineStrings = Lines("111 000 222 012 210 101 121 010 212");
        payoutData = Pays("be: 0 1", "ab: 0 2", "a7: 0 3", "1b: 0 4", "2b: 0 5", "17: 0 7", "27: 0 9", "37: 0 12");
        symbolFamilies = FamilyTables.From("ab: 1b 2b", "a7: 17 27 37");

        SetWeightedStrips(
            "1b/13 27/18 be/8 2b/8 1b/9 37/20 1b/13 be/8 2b/27 1b/28 2b/8 17/13 27/13 17/13",
            "1b/13 27/18 be/8 2b/13 1b/8 37/10 1b/25 be/8 2b/20 1b/25 2b/15 17/13 27/13 17/13",
            "1b/18 27/18 be/7 2b/15 1b/13 37/20 1b/13 be/8 2b/9 37/25 27/12 17/25 27/30 17/25");
    }

    public void SetupToken(decimal betLevel, int lineCount)
    {
        spinType = SpinType.NORMAL;
        spinBetLevel = betLevel;
        spinLineLevel = numberOfLines;
        this.lineCount = lineCount;
    }

    public override void RunMachineReelsSpinning()
    {
        PrepMachine();
        SetSlotResults(null);
    }

    /// <summary>Only what the large board shows is worth a tally.</summary>
    public override void RunMachinePayout()
    {
        TallyLines();
        SetFinalPayout();
    }

    protected override decimal GetLineValue(int[] line, int[] winningSymbols) =>
        rule.Mark(line, winningSymbols) is > 0 and var pay ? pay * lineCount * spinBetLevel : 0;

    LinePay Judge(params ReadOnlySpan<string> symbols)
    {
        var (key, depth) = (symbols[0], 0);

        foreach (var shown in symbols[1..])
        {
            if (IsWild(shown)) continue;
            var symbol = shown;
            for (var step = 0; step < depth; step++) symbol = FamilyBeside(symbol, key);

            for (; symbol != key && symbolFamilies.Of(key) != key; depth++)
                (key, symbol) = (FamilyBeside(key, symbol), FamilyBeside(symbol, key));

            if (symbol != key) return default;
        }

        return new(payoutData[key][^1], ThreeSymbolRule.AllReels);
    }

    /// <summary>The family as which a symbol goes on when it meets another one.</summary>
    protected virtual string FamilyBeside(string symbol, string other) => symbolFamilies.Of(symbol);
}
