namespace Brightwin.Tests;

/// <summary>A small machine whose board the tests write: five reels of three rows unless they set it up otherwise.</summary>
sealed class TestMachine(Action<TestMachine>? setUp = null) : SlotMachine
{
    protected override void InitMachineData()
    {
        type = MachineType.Knight;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines("11111 00000 22222");
        reelsData = Strips([.. Enumerable.Repeat("03 04 05 06 07 08 09 10 wi sc bo mg xp", 5)]);
        payoutData = Pays("03 04 05 06 07 08 09 10: 0 5 15 50", "wi: 0 100 200 300", "sc: 0 1 5 100", "bo mg: 0 0 0 0");
        freespinSymbolsToTrigger = 3;
        setUp?.Invoke(this);
    }

    protected override SlotMachine CreateOpponent() => new TestMachine(setUp);

    /// <summary>Sets the strips, one text for all reels.</summary>
    public void SetStrip(string strip) => reelsData = Strips([.. Enumerable.Repeat(strip, numberOfReels)]);

    public void Rebuild(Action change) => RebuildMachine(change);

    /// <summary>A symbol that is wild beside "wi".</summary>
    public string SecondWild { get; set; } = "";

    public override bool IsWild(string symbol) => symbol == SecondWild || base.IsWild(symbol);

    public void SetLines(string lines) => lineStrings = Lines(lines);

    public void AddPays(params string[] rows)
    {
        payoutData = Pays(rows).Concat(payoutData).DistinctBy(pay => pay.Key).ToDictionary();
    }

    /// <summary>Writes the board, one text a row, and tallies it as a spin of this type with all lines.</summary>
    public TestMachine Show(SpinType type, params string[] rows)
    {
        InsertToken(type, 2, 1);
        LoadNextToken();
        PrepMachine();
        BeginBoard();

        for (var row = 0; row < rows.Length; row++)
        {
            var codes = rows[row].Split(' ');
            for (var reel = 0; reel < codes.Length; reel++) slotResults[reel, row] = codes[reel];
        }

        for (var reel = 0; reel < numberOfReels; reel++) CountReel(reel);
        Tally();
        return this;
    }

    /// <summary>Plays one spin through to its payout.</summary>
    public TestMachine Spin(SpinType type = SpinType.NORMAL, params int[] stops)
    {
        SlotsEngine.Instance.debugForceFixed = stops.Length > 0;
        SlotsEngine.Instance.debugReelStops = stops;
        InsertToken(type, 1, 1);
        RunMachineReelsSpinning();
        RunMachineReelsStopped();
        RunMachinePayout();
        return this;
    }

    /// <summary>What outcome control wishes of a spin of this type: the wish, its range and the redraws it allows.</summary>
    public (SpinControl Wish, decimal Low, decimal High, int Redraws) Wish(SpinType type = SpinType.NORMAL)
    {
        spinType = type;
        wish.Clear();
        AnalyzeRNGControl();
        return wish.control.HasFlag(SpinControl.TARGET_RANGE)
            ? (wish.control, wish.rngTargetRangeLow, wish.rngTargetRangeHigh, wish.rngRetriesLeft)
            : (wish.control, 0, 0, wish.rngRetriesLeft);
    }

    /// <summary>Adds this wish to the next spins.</summary>
    public SpinControl Forced { get; set; }

    /// <summary>Boards drawn for the last spin.</summary>
    public int Draws { get; private set; }

    protected override void AnalyzeRNGControl()
    {
        Draws = 0;
        base.AnalyzeRNGControl();
        wish.control |= Forced;
    }

    protected override void PrepMachine()
    {
        Draws++;
        base.PrepMachine();
    }

    public string Row(int row) => string.Join(' ', Enumerable.Range(0, numberOfReels).Select(reel => slotResults[reel, row]));

    /// <summary>What each line pays when it is followed by itself.</summary>
    public decimal[] LineByLine() => [.. lineStrings.Select(line => GetLineValue(line, new int[numberOfReels]))];

    public decimal Promised(int beforeReel) => PotentialLinePayout(beforeReel);

    public void Anticipate(int reel, decimal threshold, float mult) => AnticipateLinesFrom(reel, threshold, mult);

    public void NearMiss() => SetFreespinNearMiss();

    public void MissLine() => SetLineNearMiss();

    public void Recalculate() => CalcReelSpinModifiers();

    public decimal Payout() => CalcPayout();
}
