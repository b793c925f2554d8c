using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the machine's own jackpots grow on their board, and shows one that is won before the spin is paid out.</summary>
public abstract class OwnJackpotsReelsHandler<TMachine> : MachineReelsHandler where TMachine : OwnJackpotsSlotMachine
{
    const float SecondsToSeeSymbols = 0.9f;

    protected TMachine machine { get; } = (TMachine)SlotMachine.Current;

    protected JackpotBoard Board => field ??= Find.One<JackpotBoard>() ?? throw new InvalidOperationException($"{type} has no JackpotBoard as its meterUI.");

    protected virtual bool SignStays => false;

    public override void SpinStarted()
    {
        if (machine.spinType != SpinType.RESPIN) Board.UpdateUI(grows: true);
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine.jackpotAwards is not [var award, ..]) yield break;
        yield return Wait.Seconds(SecondsToSeeSymbols);
        yield return reelsManager.StartRoutine(TellBeforePayout(award));
    }

    protected IEnumerator TellBeforePayout(JackpotAward award)
    {
        WinTelling.Instance?.AwaitBalance();
        Announce(award);
        yield return Wait.Seconds(Widget<JackpotWinSign>().SecondsOnShow);
    }

    protected virtual void Announce(JackpotAward award)
    {
        Board.ShowWon(award);
        Widget<JackpotWinSign>().Show(machine.JackpotName(award.Tier), award.Credits, Board.PlaqueOf(award.Tier)?.Object.Position, SignStays);
    }
}

/// <summary>Its wilds count as bonus symbols, and light up when one of them has won a jackpot.</summary>
public sealed class VividUvozurReelsHandler : OwnJackpotsReelsHandler<VividUvozurMachine>
{
    public override string ScatterKindOf(string symbol) => symbol == SlotMachine.SYMBOL_WILD ? SlotMachine.SYMBOL_FREESPIN : symbol;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (machine.jackpotAwards.Count == 0) yield break;
        // they stay lit after the celebration, as nothing else may have won
        var wilds = from reel in reelsManager.reels from row in reel.RowsWith(SlotMachine.SYMBOL_WILD) select new SymbolCoordinates(reel.reelNumber, row);
        ReelWinCycler.Instance?.AddWinProperty([.. wilds], Color.White, cyclWithOthers: false, "", 0, abbreviate: true);
    }
}
