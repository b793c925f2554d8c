using System.Collections;

namespace Brightwin.Machines;

/// <summary>Sends each token that lands to the meter above its reel.</summary>
public sealed class ZaroVareReelsHandler : WholeWildReelsHandler<ZaroVareSlotMachine>
{
    /// <summary>The counters as the tokens of this spin leave them; by the last arrival the machine may have set them aside.</summary>
    int[] filled = [];

    bool wasLastFreeSpin;

    /// <summary>False in a free spin after which no reel stays wild and none follows: what it filled would be lost at once.</summary>
    bool collectsTokens;

    ReelTokenMeters Meters => field ??= Find.One<ReelTokenMeters>() ?? throw new InvalidOperationException("The machine's meterUI has no ReelTokenMeters.");

    public override void ClearUIForRespin() => Meters.Show(machine.wildReelTokens);

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        Meters.Show(machine.wildReelTokens);
        wasLastFreeSpin = machine.spinType == SpinType.FREESPIN && machine.NextToken() != SpinType.FREESPIN;
        collectsTokens = !wasLastFreeSpin || Array.Exists(machine.wildReelTokens, static counter => counter < -1);
        filled = [.. Enumerable.Range(0, machine.numberOfReels).Select(machine.CounterWithTokens)];
        yield return null;
    }

    public override void OnReelSettled(Reel reel)
    {
        if (!collectsTokens) return;

        for (var row = 0; row < machine.numberOfRows; row++)
            if (ZaroVareSlotMachine.TokensOf(machine.GetSymbol(reel.reelNumber, row)) > 0)
                Meters.Collect(new(reel.reelNumber, row), filled[reel.reelNumber]);
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        // the start of free spins would soon cover what the last token brings
        while (Meters.flights.IsFlying && (!reelsManager.spinCancelled || machine.freespinFeatureTriggered)) yield return null;
    }

    public override IEnumerator OnSpinEndedBeforeWinLine()
    {
        // after the last free spin the machine has turned to the counters of the paid spins, and no reel stays wild
        if (machine.spinType == SpinType.FREESPIN && machine.NextToken() != SpinType.FREESPIN) Meters.EmptyWild();
        else Meters.Show(machine.tokensInSight);
        yield return null;
    }

    public override void RoundStarted() => Meters.Show(machine.wildReelTokens);

    public override void CloseRound()
    {
        Meters.Show(machine.wildReelTokens);
        base.CloseRound();
    }

    /// <summary>A reel that stays wild has added a spin: it is told after the win, and counted before it begins.</summary>
    public override bool AnnouncesNextSpin => wasLastFreeSpin && machine.NextToken() == SpinType.FREESPIN;

    public override void SpinEnded()
    {
        if (!AnnouncesNextSpin) return;
        Round.freeSpinReachedBonusStar(1);
        reelsManager.AddExtraWaitTimeAfterResults(SecondsToTell);
    }
}
