namespace Brightwin.Machines;

/// <summary>What one jackpot has paid in a spin.</summary>
public readonly record struct JackpotAward(int Tier, decimal Credits);

/// <summary>A machine with jackpots of its own, which grow on this device. They are stored as one list of decimal texts.</summary>
public abstract class OwnJackpotsSlotMachine(string storageKey) : SlotMachine
{
    /// <summary>As the last paid spin began: it counts for all that this wins, though a new level may have raised it since.</summary>
    [Remembered] decimal? leastBet;

    /// <summary>What the spin has won of them; filled when its reels have stopped.</summary>
    public List<JackpotAward> jackpotAwards { get; } = [];

    /// <summary>The numbers of its jackpots, the smallest first.</summary>
    public abstract IEnumerable<int> Tiers { get; }

    /// <summary>The total bet from which a jackpot pays what has grown in it.</summary>
    public virtual decimal MinJackpotBet => 0;

    /// <summary>The same for what the player sees coming: the next paid spin, or the round that he is in.</summary>
    public decimal LeastBetInPlay =>
        leastBet is { } least && (HasWonSpins || SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING)) ? least : MinJackpotBet;

    public bool BetQualifies => TotalBet >= (leastBet ?? MinJackpotBet);

    public override bool supportsJackpot => false;

    protected decimal TotalBet => spinBetLevel * betBaseMult;

    protected abstract IEnumerable<decimal> StoredValues { get; }

    /// <summary>What a jackpot is worth before it has grown, in total bets.</summary>
    public abstract decimal FixedBets(int tier);

    /// <summary>What a jackpot is worth at the selected bet.</summary>
    public abstract decimal GetJackpotValue(int tier);

    public virtual string JackpotName(int tier) => Localization.Localize($"jackpot_name_{type}_{tier}");

    /// <summary>A shorter run of wilds mostly pays as the symbol after it, and is left out.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) =>
        base.PayRowsOf(key).Where(row => key != SYMBOL_WILD || paysLeadingWilds || row.Count == numberOfReels || CanStandAlone(row.Count));

    /// <summary>Whether so many wilds may begin a line before a symbol that they don't stand in for.</summary>
    bool CanStandAlone(int wilds) => reelsData.Chunk(numberOfReels).Any(strips =>
        strips.Take(wilds).All(strip => strip.Any(IsWild)) && strips[wilds].Any(symbol => !IsWild(symbol) && !IsLineSymbol(symbol)));

    /// <summary>Takes over what was stored; null stands for a value that can't be read.</summary>
    protected abstract void Restore(decimal?[] values);

    protected override void OneTimeSpinPrep()
    {
        jackpotAwards.Clear();
        if (isMainSpin) leastBet = MinJackpotBet;
    }

    protected override void BeforeStateSaved() => Prefs.SetString(storageKey, Json.Serialize(StoredValues.Select(StoredText.Of).ToList()));

    protected override void OnStateLoaded()
    {
        var texts = Json.DeserializeExactly(Prefs.GetString(storageKey, "[]")) as List<object?>;
        decimal?[] values = [.. (texts ?? []).Select(Read)];
        if (texts is null || values.Contains(null)) ReportDamage();
        Restore(values);

        static decimal? Read(object? text) => StoredText.TryDecimal(Json.TextOf(text), out var value) && value >= 0 ? value : null;
    }

    protected void ReportDamage() => Log.Warn($"The jackpots stored as \"{storageKey}\" are damaged: what can't be read starts anew.");

    /// <summary>The last three reels spin longer for the line wins that are promised, in total bets.</summary>
    protected void AnticipateLastReels(decimal third, decimal later)
    {
        AnticipateLinesFrom(2, third, 2);
        AnticipateLinesFrom(3, later, 4);
        AnticipateLinesFrom(4, later, 8);
    }

    /// <summary>For free spins that need a bonus symbol on the first, the third and the fifth reel.</summary>
    protected void AnticipateBonusOnOddReels(float third, float fifth)
    {
        if (!ExciteSymbols(0, SYMBOL_FREESPIN)) return;
        AnticipateBonus(2, third);
        if (!ExciteSymbols(2, SYMBOL_FREESPIN)) return;
        AnticipateBonus(4, fifth);
        ExciteSymbols(4, SYMBOL_FREESPIN);
    }
}
