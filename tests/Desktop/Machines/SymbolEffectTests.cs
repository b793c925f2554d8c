/*
 * Puts symbols on the reels, starts the effects that replace them, and checks what the cells show
 * while an effect runs and after it. Each test opens the scene first and then moves time on with
 * Wait, so a check belongs to the seconds waited before it. The reels hold the symbol of a cell,
 * while the box over the same cell can carry a symbol on top, and both have to agree in the end.
 */
namespace Brightwin.Tests;

public sealed class SymbolEffectTests : EffectScene
{
    [Fact]
    public void Flips_explosions_and_doors_end_on_the_new_symbol()
    {
        Open();
        PutOnTop(0, 0, "bo");
        Box(0, 0).DoSwapAnimation("jm");
        Reels.SwapSymbol(1, 0, "jm", animated: true, AnimatedReelSymbol.AnimatedSwapStyle.AnimatedFlipY);
        Reels.ExplodeSymbol(2, 1, "jm");
        Box(3, 1).PlayOpenDoor("jm");
        // Four kinds of change start in the same moment, and 0.12 seconds later they are looked at
        // in midcourse.
        Wait(0.12f);
        Save("fx-symbols-0");
        (int Reel, int Row)[] cells = [(0, 0), (1, 0), (2, 1), (3, 1)];
        // Without this check a plain swap, with no effect, would pass the test as well: it would
        // show "jm" at once.
        Assert.All(cells, cell => Assert.NotEqual("jm", Shown(cell.Reel, cell.Row)));
        Wait(0.55f);
        Save("fx-symbols-1");
        Wait(1);
        // The height must be back at 1, as a flip or a door that stopped halfway would leave the
        // right symbol squashed.
        Assert.All(cells, cell => Assert.Equal(("jm", 1f), (Shown(cell.Reel, cell.Row), Reels.GetSymbolObject(cell.Reel, cell.Row).Object.LocalScale.Y)));
        // "bo" was put on top of this cell, so the box has to change its own sprite too, not only
        // the reel beneath.
        Assert.Equal("jm", Box(0, 0).topSymbolSprite.sprite.sprite);
        AssertNoErrors();
    }

    [Fact]
    public void A_spin_that_begins_during_a_swap_shows_its_own_result()
    {
        Open();
        Reels.ExplodeSymbol(4, 0, "je");
        Box(4, 1).PlayOpenDoor("je");
        Reels.SwapSymbol(4, 2, "je", animated: true);
        // No time passes between the effects and the button, so the spin begins while all three
        // still run on reel 4.
        Reels.SpinButtonPressed();
        Wait(0.5f);
        Reels.StopButtonPressed();
        WaitUntil(() => Reels.ReelsSpinning == 0);
        for (var row = 0; row < 3; row++)
        {
            var cell = Reels.GetSymbolObject(4, row);
            // The cell has to show what the machine drew, not the "je" of the effects, at full
            // width and with its picture back in the middle.
            Assert.Equal((SlotMachine.Current.GetSymbol(4, row), 1f, 0f), (Shown(4, row), cell.Object.LocalScale.X, cell.sprite.Object.LocalPosition.X));
        }

        // after an early stop nobody waits for a flip, unless the machine insists
        Reels.SwapSymbol(0, 0, "je", animated: true);
        Reels.SwapSymbol(0, 1, "je", animated: true, skipAnimate: true);
        Box(0, 2).animatedReelSymbol!.Play("je", default, skipAnimate: true);
        // Checked without any wait: the plain swap must show "je" already, while the two calls
        // with skipAnimate: true still show the result of the spin.
        Assert.Equal(("je", SlotMachine.Current.GetSymbol(0, 1), SlotMachine.Current.GetSymbol(0, 2)), (Shown(0, 0), Shown(0, 1), Shown(0, 2)));
    }

    [Fact]
    public void An_animated_symbol_plays_only_while_a_box_shows_it()
    {
        Open();
        var scenes = SymbolFXRenderManager.Instance!;
        var wild = scenes.GetSymbolFXRenderToTexture("wi")!;
        // Takes one off the count after the lookup, so that the 2 expected below stands for the
        // boxes on reels 0 and 1.
        scenes.RemoveRenderCount(wild);
        foreach (var (reel, symbol) in new[] { (0, "wi"), (1, "wi"), (2, "10"), (3, "05") }) PutOnTop(reel, 1, symbol);
        // its place is never empty, not for a frame
        Assert.Same(wild.renderTexture, Box(0, 1).symbolFXDisplay!.displayRenderer.mainTexture);
        Reels.SwapSymbol(4, 0, "bo");
        Reels.SwapSymbol(4, 1, "wi");
        Reels.SwapSymbol(4, 2, "jp");
        Wait(0.5f);
        Save("fx-animated");
        // The third "wi", swapped in on reel 4, has none on top and doesn't count. A box with the
        // animated scene hides its flat sprite, one with "05" keeps it.
        Assert.Equal((2, false, true), (wild.useageCount, Box(0, 1).topSymbolSprite.sprite.Enabled, Box(3, 1).topSymbolSprite.sprite.Enabled));

        Box(0, 1).DoSwapAnimation("05");
        Wait(1);
        // The box on reel 0 has its flat sprite again, but the scene must go on, because the box
        // on reel 1 still shows it.
        Assert.Equal((true, true), (wild.Object.Active, Box(0, 1).topSymbolSprite.sprite.Enabled));
        WinBoxes.Instance!.HideAll(true);
        Wait(0.2f);
        Assert.Equal((0, false), (wild.useageCount, wild.Object.Active));

        // the glow of a special symbol blinks with it, and goes with it
        var cell = Reels.GetSymbolObject(4, 0);
        var glow = cell.Object.GetBelow<SpecialSymbolLook>()!.lights!;
        // Off comes before on, so the second round proves that the glow returns and wasn't merely
        // left burning.
        foreach (var isShown in new[] { false, true })
        {
            cell.SetActiveSprite(isShown);
            Wait(0.1f);
            Assert.Equal(isShown, glow.Active);
        }
        cell.sprite.sprite = "";
        Wait(0.1f);
        Assert.False(glow.Active);
        Reels.SwapSymbol(4, 0, "05");
        Assert.Null(cell.Object.GetBelow<SpecialSymbolLook>());
        AssertNoErrors();
    }

    [Fact]
    public void A_wheel_symbol_ends_on_a_wedge_and_the_next_symbol_stands_upright()
    {
        Open();
        var box = Box(2, 1);
        PutOnTop(2, 1, "09");
        box.DoSpinAnimation();
        Wait(1.6f);
        var picture = box.topSymbolSprite.sprite.Object;
        Assert.False(box.spinReelSymbol!.isSpinning);
        // Accepts 18, 36 and so on up to 162 degrees. A picture at 35.8 rounds to 36 and passes;
        // one that never turned stays at 0 and fails.
        Assert.Contains(MathF.Round(picture.LocalRotation.Z), Enumerable.Range(1, 9).Select(wedge => wedge * 18f));
        PutOnTop(2, 1, "05");
        // The same object is looked at again, since a turn left on it would tilt whichever symbol
        // comes next.
        Assert.Equal(0, picture.LocalRotation.Z);
    }
}
