/*
 * Plays the large reel effects (growing wilds, merged blocks, multipliers, struck rows) on real
 * machine scenes and checks where they stand, how far they reach and what they hide. A test first
 * calls Ask, which hooks the handler's setup to the loading of the scene, then opens a machine and
 * drives the handler through the returned function. Put writes the board that a handler reads,
 * AssertOver compares places with the board's cells, and ReelsWhoseBoxesMove finds the reels that
 * no large symbol covers. Pictures are saved on the way for the eye.
 */
using System.Numerics;
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class FeatureEffectTests : EffectScene
{
    /// <summary>Asks for a handler before the scene starts, as a reels handler would.</summary>
    static Func<T> Ask<T>() where T : FeatureEffectHandler, new()
    {
        // This acts only on scenes loaded after it, so Ask has to come before Open or Enter. A
        // scene without an effects manager is passed over.
        World.Current.Scenes.Loaded += _ => ReelsEffectsManager.Instance?.SetupEffects<T>();
        return () => ReelsEffectsManager.Instance!.SetupEffects<T>();
    }

    static void Put(string symbol, params (int Reel, int Row)[] cells)
    {
        foreach (var (reel, row) in cells)
        {
            // The result, the winning flag and the drawn symbol are set together, so that a
            // handler finds the same board in the machine as on the screen.
            SlotMachine.Current.slotResults[reel, row] = symbol;
            SlotMachine.Current.slotWinningSymbols[reel, row] = true;
            Reels.SwapSymbol(reel, row, symbol);
        }
    }

    static void AssertOver(int reel, int row, SceneObject shown) =>
        Assert.True(Vector3.Distance(BoardSpace.Over(reel, row, shown), shown.Position) < 0.002f, $"{shown.Path} is not over cell {reel}, {row}.");

    /// <summary>Lights a row as for a win. Under a large symbol a box that moved would peek out.</summary>
    int[] ReelsWhoseBoxesMove()
    {
        var boxes = Enumerable.Range(0, 5).Select(static reel => Box(reel, 2)).ToList();
        var places = boxes.ConvertAll(static box => box.Object.LocalPosition);
        var moved = new bool[5];
        boxes.ForEach(static box => box.Get<SymbolHighlightScaleAnimation>()!.Play(true));
        // Looks 30 times in 1.5 seconds and keeps any movement it has seen, since a swinging box
        // may be back at its place at a single look.
        for (var beat = 0; beat < 30; beat++)
        {
            Wait(0.05f);
            for (var reel = 0; reel < 5; reel++) moved[reel] |= boxes[reel].Object.LocalPosition != places[reel];
        }
        return [.. Enumerable.Range(0, 5).Where(reel => moved[reel])];
    }

    [Theory]
    [InlineData("Knight")]
    [InlineData("ReelsOne")]
    public void A_wild_grows_from_its_row_over_the_reel_and_can_slide_on(string machine)
    {
        var (wilds, columns) = (Ask<ExpandingWildHandler>(), Ask<ExpandingColumnHandler>());
        Open(machine);
        wilds().ExpandSymbol(1, 2);
        var grow = wilds().GrowEffect(1);
        // The clip gives the centre and the size. Row 2 of three lies one cell below the middle,
        // hence -1 cell and a height of one; fully grown it is centred on 0 and three cells high.
        Assert.Equal(new(0, -BoardSpace.Cell.Y, BoardSpace.Cell.X, BoardSpace.Cell.Y), grow.targetPanel.clip);
        columns().Show(3, doFlip: false);
        columns().Show(4, doFlip: true);
        Wait(0.25f);
        Save("fx-growing-" + machine);
        Wait(1);
        Save("fx-grown-" + machine);
        Assert.Equal(new(0, 0, BoardSpace.Cell.X, 3 * BoardSpace.Cell.Y), grow.targetPanel.clip);
        // Reels 1, 3 and 4 are covered here. Once the wild has slid from reel 1 to reel 0, reels 1
        // and 2 are the free ones.
        Assert.Equal([0, 2], ReelsWhoseBoxesMove());

        // a held wild doesn't grow again
        wilds().ExpandSymbol(1, 0);
        Assert.Equal(0, grow.targetPanel.clip.Y);
        grow.MoveToReel(0);
        Wait(1);
        AssertOver(0, 1, grow.Object);
        Assert.Equal([1, 2], ReelsWhoseBoxesMove());
        wilds().HideAll();
        // The slid wild is still asked for under reel 1, where it grew. Hiding one handler's
        // effects must leave those of the other.
        Assert.Equal((false, true), (wilds().IsShowing(1), columns().IsShowing(4)));
        AssertNoErrors();
    }

    [Fact]
    public void On_reels_of_different_heights_a_wild_covers_just_its_own()
    {
        var wilds = Ask<ExpandingWildHandler>();
        // The digits are the heights of the reels: reel 0 has 2 rows and reel 2 has 5, which are
        // the heights expected of the two wilds below.
        Enter("Knight", new BoardTests.ShapedMachine("23542", 0));
        Wait(2);
        foreach (var reel in new[] { 0, 2 }) wilds().ExpandSymbol(reel, 1);
        Effects.Play<ReelFXTypeReelLock>(1);
        Effects.Play<ReelFXTypeColorOscilate>(4);
        Effects.Play<ReelFXTypeFlamingReelBorder>(0);
        Wait(1.2f);
        Save("fx-shaped");
        Assert.Equal([2, 5], new[] { 0, 2 }.Select(reel => wilds().GrowEffect(reel).targetPanel.clip.W / BoardSpace.Cell.Y));
        AssertOver(2, 2, wilds().GrowEffect(2).card.Object);
        var card = wilds().GrowEffect(0).card.Object;
        // Two rows have no middle cell, so the card has to stand halfway between them.
        Assert.Equal((BoardSpace.Over(0, 0, card).Y + BoardSpace.Over(0, 1, card).Y) / 2, card.Position.Y, 0.002f);

        // it follows a window of another shape at once
        Screen.Resize(700, 1100);
        Wait(0.1f);
        AssertOver(2, 2, wilds().GrowEffect(2).card.Object);
    }

    [Theory]
    [InlineData("Knight", false)]
    [InlineData("ZuveRizudozaro", true)]
    public void Only_the_longest_stack_of_winning_wilds_grows(string machine, bool isFilmed)
    {
        var stacks = Ask<TwoThreeColumnExpansionEffectHandler>();
        Open(machine);
        Array.Clear(SlotMachine.Current.slotWinningSymbols);
        // Two wilds with a gap between them are no stack, so nothing may grow yet.
        Put("wi", (0, 0), (0, 2));
        Assert.False(stacks().CheckExpension());
        Put("wi", (1, 1), (1, 2), (3, 0), (3, 1), (3, 2));
        Assert.True(stacks().CheckExpension());
        Wait(1);
        Save("fx-stacks-" + machine);
        Assert.Equal([1, 3], Enumerable.Range(0, 5).Where(stacks().IsShowing));
        var clip = Effects.GetReelFX<TwoThreeColumnExpansion>(1)!.twoThreeFullColumnGrowEffect.targetPanel.clip;
        // The stack on reel 1 fills rows 1 and 2, whose centres are at 0 and -1 cell: the middle
        // is -1/2 cell and the height two cells.
        Assert.Equal((-BoardSpace.Cell.Y / 2, 2 * BoardSpace.Cell.Y), (clip.Y, clip.W));
        Assert.Equal(isFilmed, SymbolFXRenderManager.Instance!.HasSymbolFX("wi_3") && SymbolFXRenderManager.Instance.GetSymbolFXRenderToTexture("wi_3")!.useageCount == 1);

        // the staff can have it filmed anew at any time
        SymbolFXRenderManager.Instance.SetRenderResolution(128, default);
        Wait(0.1f);
        Save("fx-stacks-coarse-" + machine);
        if (isFilmed) Assert.Equal(128, Effects.GetReelFX<TwoThreeColumnExpansion>(3)!.twoThreeFullColumnGrowEffect.spriteRenderer.mainTexture!.Width);
        stacks().HideAll();
        AssertNoErrors();
    }

    [Fact]
    public void Blocks_merge_in_the_largest_known_shape()
    {
        var merging = Ask<MergingSameSymbolHandler>();
        Open();
        Put("10", (0, 0));
        Put("05", (2, 1));
        // Each inner group is a reel and its numbers name the block of each row. Block 1 has 2 * 3
        // = 6 cells and shows as 6x. Block 2 has six as well, but is shown as 4x, and reel 4 is
        // left uncovered, which is why its box moves below.
        merging().Show(new[,] { { 1, 1, 1 }, { 1, 1, 1 }, { 0, 2, 2 }, { 0, 2, 2 }, { 3, 2, 2 } });
        Wait(1);
        Save("fx-merge");
        var shown = Enumerable.Range(0, 5).Where(merging().IsShowing).Select(slot => Effects.GetReelFX<ReelFXTypeMergingSameSymbol>(slot)!.mergingEffect);
        Assert.Equal(["6x 10", "4x 05"], shown.Select(block => $"{block.multiplierNumber.text} {block.mergedSprites.sprite}"));
        // the plate of a rank hides them, a picture stands among them
        Assert.Equal([0, 1, 4], ReelsWhoseBoxesMove());

        // what a merged picture stands for stays hidden when it wins, also a symbol that moves
        PutOnTop(0, 0, "10");
        Wait(0.2f);
        Assert.Equal((false, ""), (Box(0, 0).topSymbolSprite.sprite.Enabled, Box(0, 0).symbolFXDisplay!.currentSymbol));

        // the round is given up for a replay
        ReelsManager.Instance!.ClearUIForRespin();
        Assert.DoesNotContain(Enumerable.Range(0, 5), merging().IsShowing);
        AssertNoErrors();
    }

    [Fact]
    public void Multipliers_count_up_to_the_present_one_on_any_number_of_cells()
    {
        var marks = Ask<MultiplierUpSymbolHandler>();
        Open();
        var arrived = 0;
        NotificationCenter.DefaultCenter!.Posted += post => arrived += post.name == "RefreshMultiplier" ? 1 : 0;
        SymbolCoordinates[] cells = [new(0, 0), new(0, 2), new(1, 1), new(2, 0), new(3, 2), new(4, 0), new(4, 1)];
        FreeSpinUI.Instance!.freeSpinStatusBar!.Object.SetActive(true);
        // Seven cells that end at 12 begin at 12 - 7 + 1 = 6, in the order of the array.
        marks().Show(cells, 12);
        Wait(1);
        Save("fx-multipliers");
        Screen.Resize(900, 800);
        Wait(0.2f);
        AssertOver(4, 1, Effects.GetReelFX<ReelFXTypeMultiplierUpSymbol>(6)!.Object);
        Assert.Equal(["6X", "7X", "8X", "9X", "10X", "11X", "12X"], cells.Select((_, slot) => Effects.GetReelFX<ReelFXTypeMultiplierUpSymbol>(slot)!.multiplierUpEffect.number.text));
        Wait(1.2f);
        Assert.Equal(cells.Length, arrived);
        marks().HideAll();
        Assert.False(marks().IsShowing(6));
        AssertNoErrors();
    }

    [Fact]
    public void Rows_are_struck_out_from_their_blank_dashed_or_shaded()
    {
        var rows = Ask<ExpandingRowHandler>();
        World.Current.Scenes.Loaded += _ => ReelsManager.Instance?.reelFX!.LoadOnDemand("ShadeSymbols (ReelFX)");
        Open("WaysOne");
        // One entry for each row: the reel of its blank, or -1 for none. Striking from reel 2 thus
        // marks row 0, and striking from reel 4 marks row 2.
        int[] blanks = [2, -1, 4];
        rows().ExpandBadSymbol(2, blanks);
        rows().ExpandDashSymbol(blanks);
        var shades = Effects.GetReelFX<ReelFXTypeShadeSymbols>(0)!;
        shades.Play();
        shades.ShadeRow(0, 2);
        shades.ShadeRow(4, 0);
        Wait(0.7f);
        Save("fx-rows");
        var marks = Find.All<RowBand>().OrderByDescending(mark => mark.Object.Position.Y).ToList();
        Assert.Equal([3, 5, 4], marks.Select(mark => mark.band.measure.X / BoardSpace.Cell.X));
        AssertOver(2, 0, marks[0].Object);

        // The earlier marks have to go first, or Assert.Single would find them beside the new one.
        rows().HideAll();
        shades.Reset();
        rows().ExpandBadSymbol(4, blanks);
        AssertOver(4, 2, Assert.Single(Find.All<RowBand>()).Object);
        AssertNoErrors();
    }
}
