namespace Brightwin;

/// <summary>How long each reel spins for what it may still bring.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Whether reels turn for the spin, or what they promise is written down. That costs more than the tally.</summary>
    bool isWatched => samplingFile.IsOpen || !(sampling || App.Player.IsOnlyMeasured);

    /// <summary>Works out for how long each reel spins, from what the board may still bring on it.</summary>
    void Anticipate()
    {
        CalcReelSpinModifiers();
        SetNearHit();

        for (var reel = 0; reel < numberOfReels; reel++)
            if (IsKnownAhead(reel))
                Calm(ref reelSpinModifiers[reel]);
    }

    /// <summary>The same once symbols were written over: they may cover what the reels seemed to promise, and what was to light up.</summary>
    protected void AnticipateAnew()
    {
        if (!isWatched) return;
        Array.Clear(excitedSymbols);
        Anticipate();
    }

    /// <summary>Whether the player sees what a reel brings while it still turns: it is held, or can show one symbol only. Nobody waits for it.</summary>
    protected virtual bool IsKnownAhead(int reel)
    {
        if (reelsLocked[reel]) return true;
        var held = 0;
        while (held < ReelHeight(reel) && symbolsLocked[reel, held]) held++;
        return held == ReelHeight(reel) || !StripOf(reel).AsSpan().ContainsAnyExcept(StripOf(reel)[0]);
    }

    /// <summary>Sets every reel to a plain spin; machines add the thresholds of their line anticipation.</summary>
    protected virtual void InitReelSpinModifiers()
    {
        if (reelSpinModifiers.Length != numberOfReels) reelSpinModifiers = new ReelSpinModifier[numberOfReels];

        for (var reel = 0; reel < numberOfReels; reel++)
            reelSpinModifiers[reel] = new ReelSpinModifier { timeMultiplier = 1, stopAfterReel = numberOfReels };
    }

    protected virtual void CalcReelSpinModifiers()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            ref var modifier = ref reelSpinModifiers[reel];
            Calm(ref modifier);

            var promised = modifier.lineWinThreshold1 != 0 ? PotentialLinePayout(reel) : 0;
            if (promised != 0) ApplyLineThresholds(ref modifier, promised / PlayPriceForBetLevel(spinBetLevel));
            if (samplingFile.IsOpen && spinType == SpinType.NORMAL) samplingFile.AddPromise(promised);
        }

        if (!SlotsEngine.alwaysAnticipate) return;

        for (var reel = 2; reel < Math.Min(numberOfReels, 5); reel++)
            Anticipate(ref reelSpinModifiers[reel], 4 * reel);
    }

    void Calm(ref ReelSpinModifier modifier) =>
        (modifier.effect, modifier.effectTiming, modifier.timeMultiplier, modifier.stopAfterReel) = (ReelSpinEffect.NONE, ReelSpinEffectTiming.NONE, 1, numberOfReels);

    static void ApplyLineThresholds(ref ReelSpinModifier modifier, decimal ratio)
    {
        if (modifier.lineWinThreshold1 > 0 && ratio >= modifier.lineWinThreshold1) Anticipate(ref modifier, modifier.lineWinMult1);
        if (modifier.lineWinThreshold2 > 0 && ratio >= modifier.lineWinThreshold2) Anticipate(ref modifier, modifier.lineWinMult2);
        if (modifier.lineWinThreshold3 > 0 && ratio >= modifier.lineWinThreshold3) Anticipate(ref modifier, modifier.lineWinMult3);
    }

    static void Anticipate(ref ReelSpinModifier modifier, float timeMultiplier)
    {
        modifier.timeMultiplier = timeMultiplier;
        modifier.effect = ReelSpinEffect.LINE_ANTICIPATE;
        modifier.effectTiming = ReelSpinEffectTiming.WHEN_REACHED;
    }

    /// <summary>How many bonus symbols win something in this spin.</summary>
    protected virtual int BonusSymbolsToWin => freespinSymbolsToTrigger;

    /// <summary>Lets a reel spin longer if one more bonus symbol on it would win something.</summary>
    protected void AnticipateBonus(int reel, float addedTime)
    {
        if (CountBefore(reel, SYMBOL_FREESPIN) >= BonusSymbolsToWin - 1 && CanBringBonus(reel)) AnticipateFeature(reel, addedTime);
    }

    int CountBefore(int reel, string symbol)
    {
        var (count, number) = (0, symbols.NumberOf(symbol));
        for (var before = 0; before < reel; before++) count += CellsInPlay(before).Count(number);
        return count;
    }

    bool CanBringBonus(int reel)
    {
        var strip = reel + currentReelData * numberOfReels;
        return strip < 0 || strip >= reelsData.Length || reelsData[strip].Contains(SYMBOL_FREESPIN);
    }

    /// <summary>
    /// What the lines would pay if every one that can go on with a reel went on to the last one, in credits; 0 when none can.
    /// </summary>
    protected virtual decimal PotentialLinePayout(int beforeReel)
    {
        pays.JudgeSymbols();
        var total = 0L;
        var alive = false;

        for (var line = 0; line < Math.Min(numberOfLines, linesInPlay.Length); line++)
        {
            // one that is read from the other side promises nothing before its first reel
            if (FirstReelOf(line) > 0) continue;
            var run = pays.FollowLine(slotResults.Cells, linesInPlay[line], beforeReel, out var key, out var wilds);
            if (run == 0) continue;

            if (run == beforeReel && pays.GoesOn(key, StripOf(beforeReel)))
            {
                alive = true;
                run = reelsInPlay;
            }

            if (run >= 2) total += pays.OfRun(key, wilds, run + 2 - firstPayCount);
        }

        return alive ? total * spinBetLevel : 0;
    }

    /// <summary>Lets a reel spin longer once the line wins promised before it reach so many play prices.</summary>
    protected void AnticipateLinesFrom(int reel, decimal threshold, float timeMultiplier)
    {
        reelSpinModifiers[reel].lineWinThreshold1 = threshold;
        reelSpinModifiers[reel].lineWinMult1 = timeMultiplier;
    }

    /// <summary>Lets the last three of five reels spin longer once line wins promise so many play prices, each twice as long as the one before.</summary>
    protected void AnticipateLines(decimal third, decimal fourth, decimal fifth)
    {
        AnticipateLinesFrom(2, third, 2);
        AnticipateLinesFrom(3, fourth, 4);
        AnticipateLinesFrom(4, fifth, 8);
    }

    /// <summary>
    /// Lets a reel spin longer because a feature may come. Only for a reel whose next symbol can really win something: it
    /// takes the place of what the lines promise there.
    /// </summary>
    protected void AnticipateFeature(int reel, float addedTime, ReelSpinEffect effect = ReelSpinEffect.FEATURE)
    {
        ref var modifier = ref reelSpinModifiers[reel];
        modifier.effect = effect;
        modifier.effectTiming = ReelSpinEffectTiming.WHEN_REACHED;
        modifier.timeMultiplier += addedTime;
    }

    /// <summary>Marks a symbol reel by reel, for as long as three of it can still come with one on each reel that is left.</summary>
    protected void ExciteWhileThreeCanCome(string symbol)
    {
        var found = 0;

        for (var reel = 0; reel < numberOfReels && found + numberOfReels - reel >= 3; reel++)
            if (ExciteSymbols(reel, symbol))
                found++;
    }

    /// <summary>For bonus symbols that may stand on any reel; each one before a reel lets it spin longer.</summary>
    protected void AnticipateBonusOnAnyReel(float timePerSymbol)
    {
        // one alone on the last reel has held nothing up
        var (seen, fewest) = (0, Math.Max(BonusSymbolsToWin, 2));

        for (var reel = 0; reel < numberOfReels && seen + numberOfReels - reel >= fewest; reel++)
        {
            if (seen > 0) AnticipateBonus(reel, timePerSymbol * seen);
            if (ExciteSymbols(reel, SYMBOL_FREESPIN)) seen++;
        }
    }

    /// <summary>For free spins that need a bonus symbol on each of the first three reels.</summary>
    protected void AnticipateBonusOnFirstThreeReels()
    {
        if (!ExciteSymbols(0, SYMBOL_FREESPIN) || !ExciteSymbols(1, SYMBOL_FREESPIN)) return;
        AnticipateBonus(2, 10);
        ExciteSymbols(2, SYMBOL_FREESPIN);
    }

    /// <summary>For free spins that need a run of bonus symbols from the second reel on.</summary>
    protected void AnticipateBonusFromSecondReel()
    {
        for (var reel = 1; reel < numberOfReels; reel++)
        {
            if (reel > 1) AnticipateBonus(reel, reel + 1);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    /// <summary>Marks the cells of a reel that hold the symbol for a highlight as the reel stops; false when there is none.</summary>
    protected bool ExciteSymbols(int reel, string symbol)
    {
        var found = false;

        for (var row = 0; row < ReelHeight(reel); row++)
        {
            if (slotResults[reel, row] != symbol) continue;
            excitedSymbols[reel, row] = true;
            found = true;
        }

        return found;
    }
}
