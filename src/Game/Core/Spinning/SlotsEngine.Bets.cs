namespace Brightwin;

/// <summary>The selected bet per line, and its way up and down the bet ladder.</summary>
public sealed partial class SlotsEngine
{
    const string lastBetKey = "lastBet", lastPriceKey = "lastPrice", mostHeldKey = "mostHeldAtLastPrice";

    /// <summary>The part of his balance that the game bets for a player at most, and what it takes for safe.</summary>
    const decimal SuitedShare = 0.05m, SafeShare = 0.005m;

    /// <summary>Machines have different prices: without this room the price would creep down from machine to machine.</summary>
    const decimal PriceRoom = 1.3m;

    internal static readonly QuestionTable betHolders = new("a feature is played with the present bet");

    internal static readonly RuleTable<SlotsEngine, decimal> givenBets = new("the bet of the spins that are given to the player");

    static readonly PerGame<decimal> bet = new(1);

    /// <summary>Fewer would let one tap stake all that a newcomer has; with many more it would do nothing for him.</summary>
    const int SpinsToLast = 10;

    /// <summary>The player's own bet while another one is lent to him.</summary>
    decimal? ownBet;

    /// <summary>The bet of a spin that was there before the player asked for one, until he has seen what it has won.</summary>
    decimal? waitingBet;

    /// <summary>The same for a paid or given spin that has come back, until it and all that it wins are over.</summary>
    decimal? resumedBet;

    readonly int[] promptedBetIndexes = new int[4];

    /// <summary>The bet that the game selected by itself, on entering a machine or for want of credits, or that is noted as the player's choice.</summary>
    internal decimal? knownBet { get; private set; }

    /// <summary>The bet per line that the player has selected, on every machine.</summary>
    public static decimal SelectedBet => bet.Value;

    /// <summary>
    /// The bet per line at which the next spin is played: the selected one, unless a spin that waits or is given to the player has its
    /// own. All that shows what a spin pays goes by it.
    /// </summary>
    public static decimal betLevelSelection => (App.Player.IsOnlyMeasured ? null : Instance.waitingBet ?? givenBets.Ask(Instance)) ?? bet.Value;

    /// <summary>What the player stakes per line: the selected bet, or that of a paid spin that has come back.</summary>
    public static decimal StakedBet => Instance.resumedBet ?? SelectedBet;

    /// <summary>Place of the bet on the ladder: the last entry that isn't above it.</summary>
    public int betLevelIndex { get; private set; }

    public bool betSelectionLocked { get; private set; }

    /// <summary>A feature needs the bet as it is. Unlike a lock, that is the player's screen's to heed.</summary>
    public static bool IsBetHeld => betHolders.IsTrue();

    /// <summary>A spin that was paid before the game ended waits, and is played at its own bet.</summary>
    public bool IsPaidSpinWaiting => IsIdle && machine.NextToken() == SpinType.NORMAL;

    /// <summary>A paid or given spin has come back, and it or what it has won isn't over yet.</summary>
    public bool IsResuming => resumedBet is not null;

    /// <summary>The spin that waits, or has waited and is in progress, isn't played at the selected bet, which has no say yet.</summary>
    public bool PlaysOtherBet => waitingBet is { } waited && waited != SelectedBet;

    /// <summary>A step beyond an end of the ladder leads to its other end.</summary>
    public bool betWrapping { get; set; }

    static IEnumerable<decimal> Ladder
    {
        get
        {
            if (Economy.usingPercentageBets) Economy.recalcPercentageBets();
            return Enumerable.Range(0, Economy.getBetCount()).Select(Economy.getBet);
        }
    }

    internal static decimal TopBet => Ladder.LastOrDefault(Economy.getBet(0));

    /// <summary>Whether the player could bet enough for one of the main jackpots: the server, or his level, may keep all his bets below that.</summary>
    public bool CanBetForJackpot => ProgressiveJackpot.IsAvailableForTotalBet(machine.PlayPriceForBetLevel(TopBet));

    public void LockBetSelection() => betSelectionLocked = true;

    public void UnlockBetSelection()
    {
        betSelectionLocked = false;
        // the spin that ends a series is played at the lent one, and has to show it
        if (!HasState(State.SPINNING | State.REDEEMING)) GiveOwnBetBack();
    }

    /// <summary>Selects a bet in place of the player's own, which comes back as soon as he may choose again.</summary>
    public void LendBet(decimal level)
    {
        if (betSelectionLocked) return;
        ownBet ??= SelectedBet;
        SelectForPlayer(level);
    }

    void GiveOwnBetBack()
    {
        if (betSelectionLocked || ownBet is not { } own) return;
        ownBet = null;
        SelectForPlayer(own);
    }

    /// <summary>Goes over to the bet of the spin that waits, if one does. A spin that is bought has the selected one.</summary>
    void FollowWaitingSpin()
    {
        // what the last spin of a series has won belongs to it
        if (!machine.HasWonSpins) GiveOwnBetBack();
        var before = (betLevelSelection, resumedBet);
        waitingBet = machine.NextToken() is SpinType.NONE or SpinType.TOURNAMENT ? null : machine.NextTokenBetLevel();
        if (waitingBet is null) resumedBet = null;
        if ((betLevelSelection, resumedBet) == before) return;
        NotificationCenter.Post(News.OnBetSelectionChange, this);
        NotificationCenter.Post(News.BetLockRefresh, this);
    }

    /// <summary>Selects a bet that the player goes along with: the next machine still goes by the one that he chose himself.</summary>
    public void SelectForPlayer(decimal level)
    {
        SelectUnasked(() => SetBetLevel(level, true));
        knownBet = SelectedBet;
    }

    /// <summary>Selects a bet, which need not be on the ladder.</summary>
    /// <param name="autoadjust">The game lowers the bet by itself; the player can change it only while nothing goes on.</param>
    public void SetBetLevel(decimal lev, bool autoadjust)
    {
        if (!CanChangeBet(autoadjust)) return;
        AdsNonBuyerScore.Instance.CurrentBet = bet.Value;
        bet.Value = lev;
        betLevelIndex = Math.Max(0, Ladder.Count(entry => entry <= lev) - 1);
        NotificationCenter.Post(News.OnBetSelectionChange, this);
    }

    /// <summary>Sets the bet as it is, whatever the controller does, and tells nobody.</summary>
    public void AdjustBetLevel(decimal value) => bet.Value = value;

    public void IncrementBet(bool autoadjust)
    {
        if (CanIncrementBet()) SetBetLevel(Ladder.First(entry => entry > SelectedBet), autoadjust);
        else if (betWrapping) SetBetLevel(Economy.getBet(0), autoadjust);
    }

    public void DecrementBet(bool autoadjust)
    {
        if (CanDecrementBet()) SetBetLevel(Ladder.Last(entry => entry < SelectedBet), autoadjust);
        else if (betWrapping) SetBetLevel(TopBet, autoadjust);
    }

    public bool CanIncrementBet() => Ladder.Any(entry => entry > SelectedBet);

    public bool CanDecrementBet() => Ladder.Any(entry => entry < SelectedBet);

    public void SetMaxBetLevel() => SetBetLevel(TopBet, false);

    /// <summary>Doubles the bet, which may then lie between two of the ladder.</summary>
    public void DoubleBetLevel() => SetBetLevel(Math.Min(SelectedBet * 2, TopBet), false);

    /// <summary>Selects the bet above the one that the player uses most, or the top; where bets follow the balance, that one itself.</summary>
    public void SetBetLevelFromMode()
    {
        var usual = CurrencyMode.getCreditBetMode();
        SetBetLevel(Ladder.Where(entry => entry > usual).DefaultIfEmpty(Economy.usingPercentageBets ? usual : TopBet).First(), false);
    }

    /// <summary>Selects the highest bet that the player can pay; false when there is none.</summary>
    public bool SetHighestAffordableBet(bool autoadjust)
    {
        if (!CanChangeBet(autoadjust)) return false;

        foreach (var entry in Ladder.Reverse())
        {
            if (machine.PlayPriceForBetLevel(entry) > App.Player.credits) continue;
            SetBetLevel(entry, autoadjust);
            return true;
        }

        return false;
    }

    /// <summary>The highest bet of which the balance pays some spins, or the present one where that is higher.</summary>
    public decimal HighestLastingBet() =>
        Ladder.Where(entry => machine.PlayPriceForBetLevel(entry) * SpinsToLast <= App.Player.credits).Append(SelectedBet).Max();

    /// <summary>The bet of the last paid spin, or one that suits the balance of a player who has never paid for any.</summary>
    public void SetDefaultBet() => SelectUnasked(() =>
    {
        if (StoredText.TryDecimal(Prefs.GetString(lastBetKey), out var last)) SetBetLevel(last, false);
        else SetPercentBetLevel(SuitedShare);
    });

    /// <summary>
    /// Lets a spin cost about what the player last chose, whatever the machine's lines: the last bet is one per line, and the same one can
    /// cost a hundred times as much here as there. It may be a twentieth of his balance if it always was; whoever has lost half of the
    /// most that he held with it goes on with a two-hundredth, which lasts for a visit, or each further machine would take a share of the rest.
    /// </summary>
    void KeepPrice()
    {
        if (machine.noCharge) return;
        if (StoredText.TryDecimal(Prefs.GetString(lastPriceKey), out var chosen))
            SelectUnasked(() => SetBetUpTo(PriceRoom * Math.Min(chosen, App.Player.credits * ShareFor(chosen)), autoadjust: true));
        knownBet = SelectedBet;
    }

    /// <summary>Runs what selects a bet for the player, so that it doesn't pass for a change that he has made.</summary>
    internal void SelectUnasked(Action select)
    {
        var score = AdsNonBuyerScore.Instance;
        var (hasSpun, isOwnChoice) = (score.CurrentBet != 0, SelectedBet != knownBet);
        select();
        score.CurrentBet = hasSpun ? SelectedBet : 0;
        if (!isOwnChoice) knownBet = SelectedBet;
    }

    /// <summary>Another progress takes the place of the one that chose them, and begins with a bet that suits its own balance.</summary>
    internal static void ForgetBets()
    {
        Prefs.DeleteKey(lastBetKey);
        Prefs.DeleteKey(lastPriceKey);
        Prefs.DeleteKey(mostHeldKey);
        CurrencyMode.resetData();
    }

    /// <summary>Selects a bet that suits the balance, also for a player who has chosen another or been given one without a spin.</summary>
    internal void SuitBet()
    {
        if (machine.noCharge) return;
        SelectUnasked(() => SetBetUpTo(App.Player.credits * SuitedShare, autoadjust: true));
        knownBet = SelectedBet;
    }

    static decimal ShareFor(decimal chosen)
    {
        StoredText.TryDecimal(Prefs.GetString(mostHeldKey), out var held);
        if (App.Player.credits > held) Prefs.SetString(mostHeldKey, StoredText.Of(held = App.Player.credits));
        return App.Player.credits <= held / 2 ? SafeShare : Math.Clamp(chosen / held, SafeShare, SuitedShare);
    }

    /// <summary>Notes what a paid spin costs, unless the player only went along with a bet that his balance forced on him.</summary>
    void RememberPrice()
    {
        if (SelectedBet == knownBet && Prefs.HasKey(lastPriceKey)) return;
        knownBet = SelectedBet;
        Prefs.SetString(lastPriceKey, StoredText.Of(machine.currentPlayPrice));
        Prefs.SetString(mostHeldKey, StoredText.Of(App.Player.credits));
    }

    /// <summary>
    /// Selects a bet for want of credits, which isn't the player's choice. If he had gone down himself, only not far enough, that is.
    /// </summary>
    bool GoDownToAffordableBet()
    {
        var (isOwnChoice, wanted) = (SelectedBet != knownBet, machine.currentPlayPrice);
        if (!SetHighestAffordableBet(true)) return false;
        knownBet = SelectedBet;
        if (isOwnChoice && StoredText.TryDecimal(Prefs.GetString(lastPriceKey), out var before) && wanted < before) Prefs.SetString(lastPriceKey, StoredText.Of(wanted));
        return true;
    }

    /// <summary>Selects the highest bet whose spin costs at most this share of the balance, at least the lowest one.</summary>
    public void SetPercentBetLevel(decimal percent) => SetBetUpTo(App.Player.credits * percent, autoadjust: false);

    void SetBetUpTo(decimal target, bool autoadjust)
    {
        var affordable = Ladder.TakeWhile(entry => machine.PlayPriceForBetLevel(entry) <= target).ToList();
        SetBetLevel(affordable.Count > 0 ? affordable[^1] : Economy.getBet(0), autoadjust);
    }

    /// <summary>Play prices to offer a player: a low one, the ones just below and at the jackpot's minimum, and a high one.</summary>
    public List<decimal> GetPromptedBets()
    {
        var last = Economy.getBetCount() - 1;
        var jackpot = 2;
        while (jackpot < last && !ProgressiveJackpot.IsAvailableForTotalBet(PriceOf(jackpot))) jackpot++;
        var high = jackpot;
        while (high < last && PriceOf(high) <= CreditPacks.UpTo(4.99f)) high++;

        (promptedBetIndexes[0], promptedBetIndexes[1], promptedBetIndexes[2], promptedBetIndexes[3]) = (1, jackpot - 1, jackpot, high);
        return [.. promptedBetIndexes.Select(PriceOf)];
    }

    /// <summary>Selects one of the bets offered last.</summary>
    public void SetPromptedBet(int index)
    {
        if (!IsBetHeld) SetBetLevel(Economy.getBet(promptedBetIndexes[index]), true);
    }

    decimal PriceOf(int index) => machine.PlayPriceForBetLevel(Economy.getBet(index));

    bool CanChangeBet(bool autoadjust) => !betSelectionLocked && (autoadjust || (IsIdle && !IsPaidSpinWaiting));
}
