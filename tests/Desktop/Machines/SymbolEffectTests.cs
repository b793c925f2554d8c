namespace Brightwin.Tests;

public sealed class SymbolEffectTests : EffectScene
{
    [Fact]
    public void Flips_explosions_and_doors_end_on_the_new_symbol()
    {
        Open();
        WinBoxes.Instance!.ActivateTopSymbolPreview(0, 0, "bo");
        Box(0, 0).DoSwapAnimation("wi");
        Reels.SwapSymbol(1, 0, "wi", animated: true, AnimatedReelSymbol.AnimatedSwapStyle.AnimatedFlipY);
        Reels.ExplodeSymbol(2, 1, "wi");
        Box(3, 1).PlayOpenDoor("wi");
        Wait(0.12f);
        Save("fx-symbols-0");
        (int Reel, int Row)[] cells = [(0, 0), (1, 0), (2, 1), (3, 1)];
        Assert.All(cells, cell => Assert.NotEqual("wi", Shown(cell.Reel, cell.Row)));
        Wait(0.55f);
        Save("fx-symbols-1");
        Wait(1);
        Assert.All(cells, cell => Assert.Equal(("wi", 1f), (Shown(cell.Reel, cell.Row), Reels.GetSymbolObject(cell.Reel, cell.Row).Object.LocalScale.Y)));
        Assert.Equal("wi", Box(0, 0).topSymbolSprite.sprite.sprite);
        AssertNoErrors();
    }

    [Fact]
    public void A_spin_that_begins_during_a_swap_shows_its_own_result()
    {
        Open();
        Reels.ExplodeSymbol(4, 0, "je");
        Box(4, 1).PlayOpenDoor("je");
        Reels.SwapSymbol(4, 2, "je", animated: true);
        Reels.SpinButtonPressed();
        Wait(0.5f);
        Reels.StopButtonPressed();
        WaitUntil(() => Reels.ReelsSpinning == 0);
        for (var row = 0; row < 3; row++)
        {
            var cell = Reels.GetSymbolObject(4, row);
            Assert.Equal((Machine.GetSymbol(4, row), 1f, 0f), (Shown(4, row), cell.Object.LocalScale.X, cell.sprite.Object.LocalPosition.X));
        }

        // after an early stop nobody waits for a flip, unless the machine insists
        Reels.SwapSymbol(0, 0, "je", animated: true);
        Reels.SwapSymbol(0, 1, "je", animated: true, skipAnimate: true);
        Assert.Equal(("je", Machine.GetSymbol(0, 1)), (Shown(0, 0), Shown(0, 1)));
    }
}
