/*
 * Tests WinBoxes on the resting reels of a WinsDesk: how boxes light up, darken the rest, grow,
 * hide, lock, show prizes and take on a look. Tests mostly add boxes by reel and row, let the desk
 * run because boxes can come up with a delay, and read the result with Lit, which lists the reels
 * with a lit outline in a row. HideAll, HideWinBox and HideOnlyCyclingWins take boxes back, while
 * locks are released by ClearLocks.
 */
namespace Brightwin.Tests;

public class WinBoxTests
{
    [Fact]
    public void The_boxes_of_a_line_come_up_reel_by_reel_and_darken_the_rest()
    {
        using var desk = new WinsDesk();
        // With these flags the box is lit before any time has run, and nothing gets dark.
        desk.Boxes.AddWinBox(1, 0, 0, Color.White, false, -1, true, true);
        Assert.Equal(("1", false), (desk.Lit(0), desk.Boxes.darkened));

        for (var reel = 0; reel < 5; reel++) desk.Boxes.AddWinBox(reel, 1, 1, Color.White, true, -1, true, false);
        // Catches the row half lit: after 0.12 reels 0 to 2 are on, and by 0.27 all five are. A
        // change to the delay between reels has to keep both moments valid.
        desk.Run(0.12f);
        Assert.Equal(("012", true), (desk.Lit(1), desk.Boxes.darkened));
        desk.Run(0.15f);
        Assert.Equal("01234", desk.Lit(1));
        // The symbol on the reel is switched off while its box is lit, and has to come back once
        // the box is hidden.
        Assert.False(ReelsManager.Instance!.GetSymbolObject(0, 1).sprite.Object.Active);

        desk.Boxes.HideAll(true);
        desk.Run(0.1f);
        Assert.Equal(("", false), (desk.Lit(1), desk.Boxes.darkened));
        Assert.True(ReelsManager.Instance.GetSymbolObject(0, 1).sprite.Object.Active);
    }

    [Theory]
    [InlineData(SymbolHighlightScaleAnimation.HighlightStyle.ScaleUp, true)]
    [InlineData(SymbolHighlightScaleAnimation.HighlightStyle.ScaleUpDown, false)]
    public void A_box_grows_for_as_long_as_its_style_says_and_never_stays_large_in_the_dark(SymbolHighlightScaleAnimation.HighlightStyle style, bool staysLarge)
    {
        using var desk = new WinsDesk();
        SymbolHighlightScaleAnimation.Settings.highlightStyleOption = style;
        var box = desk.Boxes.GetWinBoxHighlighter(0, 1)!.Object;
        // Taken before the box is lit, as both must be restored exactly at the end.
        var (size, place) = (box.LocalScale, box.LocalPosition);
        desk.Boxes.AddWinBox(0, 1, 1, Color.White, true, -1, true, false);
        desk.Run(0.2f);
        Assert.True(box.LocalScale.X > size.X);
        desk.Run(1);
        // Both styles are large at 0.2. By 1.2 ScaleUpDown is back at its first size, while
        // ScaleUp still holds the large one.
        Assert.Equal(staysLarge, box.LocalScale.X > size.X);

        // No time runs after this, so the size and place must be reset by the call itself and not
        // by an animation.
        desk.Boxes.HideAll(true);
        Assert.Equal((size, place), (box.LocalScale, box.LocalPosition));
    }

    [Fact]
    public void Lightning_meets_both_ends_and_strays_little()
    {
        using var desk = new WinsDesk();
        System.Numerics.Vector3 start = new(-100, 50, 0), end = new(300, 50, 0);
        var way = WinBoxes.CreateLightningPath(start, end, 4, 9);
        Assert.InRange(way.Length, 6, 11);
        Assert.Equal((start, end), (way[0], way[^1]));
        // The straight way runs at a height of 50, and points may leave it by 4 at most, which is
        // the third argument above.
        Assert.All(way, point => Assert.InRange(point.Y, 46, 54));
    }

    [Fact]
    public void Boxes_can_be_hidden_while_they_are_being_built()
    {
        using var desk = new WinsDesk();
        var built = desk.Boxes.GetWinBoxHighlighter(0, 0);
        // The building is stepped by hand and halted as soon as cell (0, 0) has a new box, when
        // other cells may not have theirs yet. HideAll must cope with that state. If the building
        // ended without replacing the box, MoveNext would return false and fail the test.
        var building = desk.Boxes.CreateWinBoxes();
        while (desk.Boxes.GetWinBoxHighlighter(0, 0) is not { } first || first == built) Assert.True(building.MoveNext());

        desk.Boxes.HideAll(true);
        Assert.False(desk.Boxes.IsWinboxShowing(0, 0));
    }

    [Fact]
    public void Hiding_a_box_calls_off_those_that_are_still_to_come()
    {
        using var desk = new WinsDesk();
        for (var reel = 0; reel < 5; reel++) desk.Boxes.AddWinBox(reel, 1, 1, Color.White, true, -1, true, false);
        desk.Run(0.12f);
        // The box named here is in row 2, yet the call also drops reels 3 and 4 of row 1, which
        // were still waiting for their turn.
        desk.Boxes.HideWinBox(4, 2, true);
        desk.Run(0.3f);
        Assert.Equal("012", desk.Lit(1));
    }

    [Fact]
    public void Wins_that_take_no_turns_outlast_the_others_and_locks_outlast_the_spin()
    {
        using var desk = new WinsDesk();
        // The false after the win number marks a win that takes no turns. It survives
        // HideOnlyCyclingWins and keeps the rest dark, while the box on reel 1 goes.
        desk.Boxes.AddWinBox(0, 0, 0, Color.White, true, 0, false, false);
        desk.Boxes.AddWinBox(1, 0, 0, Color.White, true, 1, true, false);
        desk.Boxes.HideOnlyCyclingWins(true);
        desk.Run(0.1f);
        Assert.Equal(("0", true), (desk.Lit(0), desk.Boxes.darkened));

        var box = desk.Boxes.GetWinBoxHighlighter(2, 2)!;
        desk.Boxes.AddWinBox(2, 2, 0, Color.White, true, 2, true, false);
        desk.Boxes.LockSymbol(2, 2, true, false, false);
        desk.Run(0.1f);
        // With a respin left, ClearLocks must keep the lock. The second desk below has no such
        // token, and there the same call releases it.
        SlotMachine.Current.InsertToken(SpinType.RESPIN, 1, 1);
        desk.Boxes.ClearLocks();
        desk.Boxes.HideAll(true);
        desk.Run(0.5f);
        // The held symbol stays visible although HideAll has put out the outline of its box.
        Assert.True(box.locked && box.GetTopReelSymbol().Object.Active);
        Assert.Equal("", desk.Lit(2));
        // the reel is drawn back under the held symbol, and would let its own one peek out
        Assert.False(ReelsManager.Instance!.GetSymbolObject(2, 2).sprite.Object.Active);

        using var other = new WinsDesk();
        other.Boxes.LockSymbol(2, 2, true, false, false);
        other.Boxes.HideOnlyCyclingWins(true);
        other.Boxes.ClearLocks();
        other.Run(0.1f);
        box = other.Boxes.GetWinBoxHighlighter(2, 2)!;
        Assert.Equal((false, false), (box.locked, box.GetTopReelSymbol().Object.Active));
    }

    [Fact]
    public void A_symbol_that_is_held_as_the_reels_start_is_not_seen_twice()
    {
        using var desk = new WinsDesk();
        desk.Spin(machine => machine.symbolsLocked[1, 0] = true);
        desk.Run(0.2f);
        Assert.False(ReelsManager.Instance!.GetSymbolObject(1, 0).sprite.Object.ActiveSelf);
    }

    [Theory]
    [InlineData(0, true, "")]
    [InlineData(950, true, "950")]
    [InlineData(12_345_678, true, "12.34<color=#7BDAFFFF>M</color>")]
    [InlineData(12_345_678, false, "12,345,678")]
    public void A_symbol_shows_what_it_has_won(int credits, bool abbreviate, string text)
    {
        using var desk = new WinsDesk();
        var box = desk.Boxes.GetWinBoxHighlighter(0, 0)!;
        // Zero gives an empty label, and 950 is too small to be shortened. 12,345,678 becomes
        // 12.34 and not 12.35, so the digits are cut off and not rounded.
        box.SetValue(credits, abbreviate);
        Assert.Equal(text, box.valueLabel.text);
    }

    [Fact]
    public void A_look_reaches_all_boxes_and_one_without_template_leaves_them_as_they_are()
    {
        using var desk = new WinsDesk(level => level.UnhighlightedDarkenStrength = 0.7f);
        Assert.Equal(0.7f, desk.Boxes.unhighlightedDarkenStrength);
        // Hides the box, lets it settle and lights it again, so that the alpha it returns comes
        // from the look that is set at that moment.
        float OutlineOfWin()
        {
            desk.Boxes.HideAll(true);
            desk.Run(0.5f);
            desk.Boxes.AddWinBox(0, 0, 0, Color.White, true, 0, true, false);
            desk.Run(0.5f);
            return desk.Boxes.GetWinBoxHighlighter(0, 0)!.highlightSprite.color.A;
        }
        Assert.NotEqual(0, OutlineOfWin());

        var plain = new WinBoxFXDefinition { name = "plain", underlay = WinBoxFXDefinition.WinBoxUnderlayStlye.None, visibleBoxOutline = false };
        Assert.Equal(1, desk.Boxes.winBoxFXDebug.GetIndex(plain));
        // 99 is past the end of the list, and the choice ends at index 1, that of plain. Its
        // outline setting takes effect, but as no template was loaded for it, the error is logged
        // and the boxes keep their Shine effects.
        desk.Boxes.SetWinBoxFX(99);
        Assert.Equal((1, false, false), (desk.Boxes.currentAnimatedEffect, desk.Boxes.showWinBoxes, desk.Boxes.showWinBoxShadow));
        Assert.Equal(0, OutlineOfWin());
        Assert.Contains(Log.Lines, line => line.Text == "Error plain has not been loaded. Use AddAnimatedEffect before setting.");
        Assert.All(Find.All<WinBoxAnimatedEffect>(), effect => Assert.Equal("Shine", effect.winBoxFxDefinition!.name));
    }
}
