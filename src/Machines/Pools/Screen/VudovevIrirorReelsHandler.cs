using System.Collections;

namespace Brightwin.Machines;

/// <summary>Names a won pool only after the win effects, whose big win has a sound of its own for it.</summary>
public sealed class VudovevIrirorReelsHandler : OwnJackpotsReelsHandler<VudovevIrirorSlotMachine>
{
    public override bool HasOwnBigWinSound => machine.numScatterSymbols >= VudovevIrirorSlotMachine.FewestForPool;

    protected override bool SignStays => true;

    JackpotAward? WonPool => machine.jackpotAwards is [{ Tier: >= VudovevIrirorSlotMachine.FewestForPool } award] ? award : null;

    /// <summary>Without what has grown in the pool a jackpot is a win like any other, and the field below names its sum.</summary>
    JackpotAward? PoolToAnnounce => machine.BetQualifies ? WonPool : null;

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        const float secondsToSeeFires = 1;

        // free spins double the lines alone
        if (machine is { spinType: SpinType.FREESPIN, scatterCreditValue: > 0 }) NotificationCenter.Post(News.RefreshMultiplier, reelsManager, new() { ["mult"] = 1m });
        if (WonPool is not { } award) yield break;
        Board.Highlight(award.Tier);
        yield return Wait.Seconds(secondsToSeeFires);
    }

    // after the pause before the next spin the start window of free spins would cover the sign at once
    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (machine.freespinFeatureTriggered && PoolToAnnounce is { } award) Announce(award);
        yield break;
    }

    public override void SpinEnded()
    {
        if (machine.freespinFeatureTriggered || PoolToAnnounce is not { } award) return;
        Announce(award);
        // who spins by hand has read it by then
        if (SlotsEngine.Instance.isAutoSpinning || machine.HasWonSpins) reelsManager.AddExtraWaitTimeAfterResults(Widget<JackpotWinSign>().SecondsOnShow);
    }
}

/// <summary>Sets a scatter ablaze in its win box.</summary>
public sealed class VudovevIrirorSymbolDecoration : SymbolDecoration
{
    public SceneObject firePre;

    protected override void Init() => firePre.SetActive(false);

    public override void SetDecoration(string spriteName, int depth) =>
        firePre.SetActive(spriteName == SlotMachine.SYMBOL_SCATTER && reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INWINBOX);
}
