namespace Brightwin;

/// <summary>
/// One of the nine pots that grow with time. Three are shared by all machines that take part in the jackpot, six belong
/// to two machines. None exists before <see cref="IsInitialized"/> has been asked.
/// </summary>
public sealed class ProgressiveJackpot
{
    const int FactorOfPerk = 5;
    const decimal QualifyingShareOfPack = 0.25m;

    static readonly PerGame<decimal> claimed = new(0m);

    readonly JackpotPots pots;
    decimal _totalValue;
    string? _totalText;
    bool _five_x_special;

    internal ProgressiveJackpot(Names name, JackpotPots pots) => (Name, this.pots) = (name, pots);

    public enum Names
    {
        Standard = 0,
        Mega = 1,
        Epic = 2,
        CC_Major = 3,
        CC_Grand = 4,
        DW_Mini = 5,
        DW_Minor = 6,
        DW_Major = 7,
        DW_Grand = 8,
    }

    /// <summary>What the jackpot that was won last is worth; its window counts up to it.</summary>
    public static ref decimal ClaimedTotalValue => ref claimed.Value;

    /// <summary>All pots, in the order of their names; asking loads them.</summary>
    public static IReadOnlyList<ProgressiveJackpot> Jackpots => JackpotPots.Load().All;

    public static ProgressiveJackpot? Standard => Loaded(Names.Standard);

    public static ProgressiveJackpot? Mega => Loaded(Names.Mega);

    public static ProgressiveJackpot? Epic => Loaded(Names.Epic);

    public static ProgressiveJackpot? CC_Major => Loaded(Names.CC_Major);

    public static ProgressiveJackpot? CC_Grand => Loaded(Names.CC_Grand);

    public static ProgressiveJackpot? DW_Mini => Loaded(Names.DW_Mini);

    public static ProgressiveJackpot? DW_Minor => Loaded(Names.DW_Minor);

    public static ProgressiveJackpot? DW_Major => Loaded(Names.DW_Major);

    public static ProgressiveJackpot? DW_Grand => Loaded(Names.DW_Grand);

    public Names Name { get; }

    /// <summary>Whether it is one of the three that all machines share. Only these grow with the jackpot level and the perk.</summary>
    public bool IsMain => Name <= Names.Epic;

    /// <summary>The pot's own value, the same for all players.</summary>
    public decimal BaseValue { get; internal set; }

    /// <summary>The server doesn't know yet that the pot has started anew.</summary>
    internal bool AwaitsClaim
    {
        get => field || JackpotClaims.Current.untold.Any(claim => claim.type == WireType);
        private set;
    }

    public JackpotFactors Factors { get; internal set; } = new(0, 0, 0, 0);

    public JackpotWinner LastWin { get; internal set; } = new();

    /// <summary>What a win pays this player now.</summary>
    public decimal TotalValue
    {
        get
        {
            pots.RequestRecalc();
            return _totalValue;
        }
    }

    /// <summary>The total without the perk, which displays name before the amount.</summary>
    public decimal ShownValue => TotalValue / PerkFactor;

    /// <summary>The total as displays show it.</summary>
    public string TotalText
    {
        get
        {
            pots.RequestRecalc();
            return _totalText ??= TextOf(_totalValue / PerkFactor, PerkFactor);
        }
    }

    /// <summary>How often the perk lets a win pay the amount that displays show.</summary>
    public int PerkFactor => _five_x_special ? FactorOfPerk : 1;

    /// <summary>Any such amount with the perk before it.</summary>
    public static string TextOf(decimal shown, int perkFactor) => perkFactor > 1 ? $"({perkFactor}x) {shown.InFull()}" : shown.InFull();

    /// <summary>As the game server calls it.</summary>
    internal string WireType => Name.ToString().ToLowerInvariant();

    static decimal Pack => CreditPacks.First;

    /// <summary>Loads the pots at the first call; from then on there are jackpots to win.</summary>
    public static bool IsInitialized() => Jackpots.Count > 0;

    /// <summary>Whether a spin of this price can win one of the main pots.</summary>
    public static bool IsAvailableForTotalBet(decimal totalBet) => totalBet > HighestBetWithout;

    /// <summary>Only spins that cost more can win one of them.</summary>
    public static decimal HighestBetWithout => Perks.IsOn(BenefitType.OpenJackpot) ? 0 : Pack * QualifyingShareOfPack;

    /// <summary>A spin is drawn that wins a pot: tells what it is worth, which the machine adds to its payout. The pot stays until that is paid.</summary>
    public static decimal Win(Names name) => ClaimedTotalValue = Jackpots[(int)name].TotalValue;

    /// <summary>Notes the total as won, starts the pot anew and tells the server. It pays nothing by itself.</summary>
    public void ClaimJackpot(decimal won)
    {
        App.Player.Properties.SyncJackpot = ClaimedTotalValue = won;
        StartAnew();
        JackpotRecords.StoreJackpots(pots);
        JackpotSync.Report(this, won);
    }

    /// <summary>Claims a pot that belongs to one machine, and that may have started anew before.</summary>
    public void ClaimPartnerJackpot(decimal won)
    {
        AwaitsClaim = false;
        ClaimJackpot(won);
    }

    /// <summary>
    /// Starts a pot anew that was won in a series of spins, which pays at its end. The server and the disk hear of it with
    /// the claim: should the program be killed before, the pot is full again.
    /// </summary>
    public void StartAnewUnclaimed()
    {
        AwaitsClaim = true;
        StartAnew();
    }

    /// <summary>With its fraction: where bets are small, a step is less than a credit.</summary>
    /// <param name="share">Where the step lies between the smallest and the largest, from 0 to 1.</param>
    internal decimal StepOfGrowth(double share) => Pack * (Factors.IncMin + (Factors.IncMax - Factors.IncMin) * (decimal)share);

    void StartAnew()
    {
        BaseValue = Factors.Default * Pack;
        Refresh();
    }

    internal void Refresh()
    {
        if (BaseValue > Factors.Max * Pack) BaseValue = Factors.Default * Pack;
        _five_x_special = IsMain && Perks.IsOn(SaleType.TimedSale1_Jackpot);
        // whole credits: a fraction would be lost with the next save of the balance
        _totalValue = Math.Round(BaseValue * (IsMain ? JackpotLevels.getJackpotLevelMultiplier : 1)) * PerkFactor;
        _totalText = null;
    }

    static ProgressiveJackpot? Loaded(Names name) => JackpotPots.Current?.All[(int)name];
}

/// <summary>How a pot runs, in first credit packs: the value that it starts from, its smallest and largest step, and its ceiling.</summary>
public sealed record JackpotFactors(decimal Default, decimal IncMin, decimal IncMax, decimal Max);

/// <summary>Who has won a pot last, as the game server tells it.</summary>
/// <param name="Image">The number of the winner's avatar.</param>
/// <param name="FbId">The winner's id in the social network.</param>
public sealed record JackpotWinner(string Name = "", string MemberId = "", int Image = 1, decimal Value = 0, string Machine = "", string FbId = "", int Time = 0);
