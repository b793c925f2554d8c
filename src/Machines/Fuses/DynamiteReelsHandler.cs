using System.Collections;

namespace Brightwin.Machines;

/// <summary>Blasts the wilds of a free spin onto the reels, and leaves the explosion its time before a round.</summary>
public sealed class DynamiteReelsHandler : MachineReelsHandler
{
    const float SecondsToBang = 0.45f, SecondsAfterBang = 0.45f, SecondsOfExplosion = 2.5f;

    readonly DynamiteSlotMachine machine = (DynamiteSlotMachine)SlotsEngine.Instance.machine;

    public override void Init()
    {
        foreach (var symbol in Find.All<ReelSymbol>()) symbol.sprite.RegisterForSpriteVFX();
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (machine.wildsToAdd < 1 || machine.freespinFeatureTriggered) yield break;

        foreach (var cell in ReelsManager.CellsOf(machine.wildsAdded)) reelsManager.ExplodeSymbol(cell.column, cell.row, SlotMachine.SYMBOL_WILD);
        yield return Wait.Seconds(SecondsToBang);
        DynamiteWildsExplosion.PlayBang();
        yield return Wait.Seconds(SecondsAfterBang);
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        NotificationCenter.Post("DynamiteWildsPostSpinAnimations");
        yield return null;
    }

    public override void OpenRound() => Round.ShowStartWindow(SecondsOfExplosion);
}
