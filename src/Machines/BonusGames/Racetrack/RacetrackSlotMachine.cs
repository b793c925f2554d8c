using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// The classic sevens with a race beside them: every spin moves the player and a rival, who has a draw of his own, and
/// a win moves further. Each visit begins a new race; only a prize that was won is kept, until it is paid.
/// </summary>
public sealed class RacetrackSlotMachine : ZidazirSevensSlotMachine
{
    const int WholeRoll = 1_000_000;

    [Stored("racetrack_unpaid_prize")]
    decimal unpaid;

    bool opponentSpun;

    /// <summary>Wins below this count as small.</summary>
    decimal lowWin;

    /// <summary>The share of rolls that move one step, after a small win and after the largest.</summary>
    decimal default1Segment, baseline1Segment;

    decimal sample_RaceWinnings, sample_RaceCompletions, sample_RaceVictories;

    /// <summary>The prize with its fractions: a small bet adds less than a credit.</summary>
    [Remembered] decimal exactPrize;

    /// <summary>What the race is run for so far; never nothing.</summary>
    public decimal prize => Math.Ceiling(exactPrize);

    /// <summary>What this spin has added to that.</summary>
    public decimal playerContribute { get; private set; }

    /// <summary>What the player has won in races and not yet got.</summary>
    public decimal unpaidPrize => Math.Max(unpaid, 0);

    public decimal opponentPayout { get; private set; }

    public int totalSteps { get; private set; }

    [field: Remembered] public int playerPosition { get; private set; }

    [field: Remembered] public int opponentPosition { get; private set; }

    /// <summary>Steps of the last move: the free one as a spin starts, the rolled ones once its reels stand.</summary>
    public int playerMoved { get; private set; }

    public int opponentMoved { get; private set; }

    /// <summary>Stays as it is while the runners are level.</summary>
    [field: Remembered] public bool playerLeading { get; private set; }

    public bool playerTookLead { get; private set; }

    public bool opponentTookLead { get; private set; }

    /// <summary>The race has ended with this spin; the next one begins another.</summary>
    [field: Remembered] public bool playerWins { get; private set; }

    [field: Remembered] public bool opponentWins { get; private set; }

    /// <summary>Every spin begins with a free step, and this one wins the race.</summary>
    public override bool owesNextSpin => base.owesNextSpin || (!opponentWins && playerPosition == totalSteps - 1);

    public override decimal expectedRTP => 0.95m;

    public override decimal tableRTP => expectedRTP;

    public override IEnumerable<(string Name, string Value)> DebugFacts => [("race", printRace)];

    /// <summary>Both runners, and the prize with what each has added in this spin: the rival adds nothing.</summary>
    string printRace => $"PlPos: {playerPosition}/{totalSteps} (+{playerMoved})  OpPos: {opponentPosition}/{totalSteps} (+{opponentMoved})  "
        + $"PlLead: {playerLeading}  PlTook: {playerTookLead}  OpTook: {opponentTookLead}  prize: {prize} (+{playerContribute}, +0)";

    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.Racetrack;
        hitrateAvg = 0.1207m;
        freespinHitrate = 74.14m;
        freespinRTP = 0.1897m;
        minigameHitrate = 87.79m;
        minigameRTP = 0.2454m;
        bigWinSmallFactor = 16;
        bigWinMediumFactor = 34;
        bigWinLargeFactor = 50;
        initRace();
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("race-won", () => playerWins) { Before = () => PlaceRunners(totalSteps - 1, totalSteps - 20), DrawUntil = () => true },
        new("race-lost", () => opponentWins) { Before = () => PlaceRunners(totalSteps - 20, totalSteps - 1), DrawUntil = () => true },
    ];

    /// <summary>Puts the runners of the running race, or of the next one, at these steps.</summary>
    public void PlaceRunners(int player, int opponent)
    {
        if (playerWins || opponentWins) initRace();
        (playerPosition, opponentPosition, playerLeading) = (player, opponent, player >= opponent);
    }

    void initRace()
    {
        exactPrize = playerContribute = 0;
        totalSteps = (int)Math.Round(250 * hitrateAvg) + 150;
        playerPosition = opponentPosition = playerMoved = opponentMoved = 0;
        lowWin = Math.Round(CreditPacks.First / 20);
        playerLeading = true;
        playerWins = opponentWins = false;
        default1Segment = (totalSteps * 0.007407m / hitrateAvg - 2.375m) / -1.375m;
        baseline1Segment = default1Segment / 2;
    }

    protected override void OneTimeSpinPrep()
    {
        if (playerWins || opponentWins) initRace();
        opponentSpun = playerTookLead = opponentTookLead = false;
        opponentPayout = 0;
        var before = prize;
        exactPrize += RandomSet.singleInRange(250, 500) * PlayPriceForBetLevel(spinBetLevel) / 100_000;
        playerContribute = prize - before;
        Move(1, 1);
    }

    /// <summary>The first draw of a spin is the rival's, and uses up no retry. Where there is only one, both have the same.</summary>
    protected override void TestRNGControl()
    {
        if (opponentSpun) base.TestRNGControl();
        else (opponentSpun, opponentPayout) = (true, CalcPayout());
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        Move(rollSegmentsFromWin(CalcPayout()), rollSegmentsFromWin(opponentPayout));
        if (playerPosition != opponentPosition)
        {
            var leads = playerPosition > opponentPosition;
            (playerTookLead, opponentTookLead) = (leads && !playerLeading, !leads && playerLeading);
            playerLeading = leads;
        }
        playerWins = playerPosition == totalSteps;
        opponentWins = !playerWins && opponentPosition == totalSteps;
        if (playerWins && !sampling) unpaid = unpaidPrize + prize;
    }

    void Move(int player, int opponent)
    {
        (playerMoved, opponentMoved) = (player, opponent);
        playerPosition = Math.Min(playerPosition + player, totalSteps);
        opponentPosition = Math.Min(opponentPosition + opponent, totalSteps);
    }

    /// <summary>The steps that a win brings.</summary>
    public int rollSegmentsFromWin(decimal winnings)
    {
        if (winnings <= 0) return 0;
        var share = winnings < lowWin
            ? default1Segment
            : baseline1Segment + (default1Segment - baseline1Segment) * (decimal)Math.Pow((double)(lowWin / winnings), 0.25);
        var oneStep = Math.Round(share * WholeRoll);
        return ((RandomSet.singleInRange(0, WholeRoll) - oneStep) / (WholeRoll - oneStep)) switch
        {
            <= 0 => 1,
            <= 0.75m => 2,
            <= 0.9m => 3,
            <= 0.975m => 4,
            _ => 5,
        };
    }

    /// <summary>Pays what was won in races; asked again, it pays nothing.</summary>
    public void PayPrize()
    {
        if (unpaidPrize == 0 || sampling) return;
        PayBesideSpins(unpaidPrize, "RacetrackSlotsWin", claim: () =>
        {
            unpaid = 0;
            StoreState();
        });
    }

    public override void Discard() => PayPrize();

    /// <summary>A game that closes before the race's window has come tells of the prize at its next start.</summary>
    public override void ChooseForPlayer() => PayPrize();

    public override bool owesChoice => unpaidPrize > 0;

    public override void AddSessionFacts(Dictionary<string, object?> facts)
    {
        facts["Racetrack player progress"] = (float)playerPosition / totalSteps;
        facts["Racetrack opponent progress"] = (float)opponentPosition / totalSteps;
        facts["Racetrack player leading"] = playerLeading;
    }

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType != SpinType.NORMAL || !(playerWins || opponentWins)) return;
        sample_RaceCompletions++;
        if (!playerWins) return;
        sample_RaceVictories++;
        sample_RaceWinnings += prize;
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        sample_RaceWinnings = sample_RaceCompletions = sample_RaceVictories = 0;
    }

    protected override string ReturnReport()
    {
        samplingResultRTP = perc(sampleMG.Win + sample_RaceWinnings, sampleSpend);
        var text = new StringBuilder($"{report.Head()}        MG             :  {perc(sampleMG.Win, sampleSpend)}\n");
        report.AddShare(text, "        Race           :  ", sample_RaceWinnings);
        text.Append("\n    Main Game\n");
        if (sampleMG.Hits > 0) text.Append($"        hitrate        :  {MachineReport.HitRate(sampleMG)}\n");

        if (sample_RaceCompletions > 0)
        {
            text.Append($"        Race finished  :  every {div(sampleMG.Spins, sample_RaceCompletions, 2)}\n");
            text.Append($"        Race won       :  {perc(sample_RaceVictories, sample_RaceCompletions)}\n");
        }

        return text.Append(MachineReport.FirstPlayRemark).ToString();
    }
}
