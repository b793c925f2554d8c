using System.Collections;

namespace Brightwin.Machines;

/// <summary>Blasts the wilds of a free spin onto the reels, and lets the charge go off before a round.</summary>
public sealed class DynamiteReelsHandler : MachineReelsHandler
{
    const float SecondsToBang = 0.45f, SecondsAfterBang = 0.45f;

    readonly DynamiteSlotMachine machine = (DynamiteSlotMachine)SlotMachine.Current;

    public override void Init() => reelsManager.StartRoutine(LetScreenShake());

    /// <summary>All that is on the screen trembles with an explosion, but for chips on their way.</summary>
    IEnumerator LetScreenShake()
    {
        const int spritesPerFrame = 10;
        const float symbolSize = 200;

        while (!reelsManager.IsInitialized) yield return null;
        yield return null;
        var sprites = Find.All<Sprite>();
        for (var i = 0; i < sprites.Count; i++)
        {
            if (!sprites[i].Destroyed && Shakes(sprites[i].Object))
            {
                sprites[i].RegisterForSpriteVFX();
                // the ends of a long bar swing no further than the edge of a symbol
                sprites[i].shakeComponent!.rotationMagnitude *= Math.Min(1, symbolSize / Math.Max(sprites[i].Size.X, sprites[i].Size.Y));
            }
            if (i % spritesPerFrame == spritesPerFrame - 1) yield return null;
        }
    }

    // what lies on another sprite trembles with it, and the filling of a bar may grow meanwhile
    static bool Shakes(SceneObject it) =>
        it.Parent?.Get<Widget>() is null && it.GetAbove<Slider>() is null && !it.Name.Contains("goldchip", StringComparison.OrdinalIgnoreCase);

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
        yield return machine.freespinFeatureTriggered ? Wait.Seconds(DynamiteWildsFuseEffect.SecondsToArrive) : null;
    }

    /// <summary>The bonus symbols that stay in a replayed round lie elsewhere, and are seen before they turn wild.</summary>
    public override void ClearUIForRespin()
    {
        foreach (var cell in ReelsManager.CellsOf(machine.symbolsLocked)) reelsManager.ShowSymbol(cell.column, cell.row, SlotMachine.SYMBOL_FREESPIN);
    }

    // a replayed round has no explosion before it
    public override void OpenRound() => Round.ShowStartWindow(machine.spinType == SpinType.FREESPIN ? null : Explode);

    static void Explode()
    {
        // the bang is heard alone, as the fanfare after it
        SlotsSoundManager.StopConnection();
        NotificationCenter.Post("FuseBurntDown");
    }
}
