/*
 * Checks what a single reel cell shows for a symbol code: its picture and size, the frame for its
 * rank, and its blinking. Each test opens a ReelsDesk for level and machine, puts small atlases in
 * place of the real ones, and then copies a cell from its template.
 */
namespace Brightwin.Tests;

public class SymbolTests
{
    /// <summary>
    /// 32 bytes are 4 x 2 pixels of 4 bytes each.
    /// </summary>
    static Atlas Atlas(string name, params string[] sprites) => new(name, sprites.Select(sprite => Picture.FromPixels(4, 2, new byte[32], sprite)));

    static ReelSymbol MakeCell() => Resources.Load<Template<ReelSymbol>>("prefabs/Reels/ReelSymbol")!.Copy();

    [Fact]
    public void A_cell_shows_a_code_from_the_atlas_that_holds_it()
    {
        using var desk = new ReelsDesk(look: level => level.PictureScale = 0.5f);
        var atlases = ReelSymbolAtlases.Get();
        atlases.symbolsAtlas.replacement = Atlas("main", "wi", "10");
        atlases.symbolsAtlas_extra_3.replacement = Atlas("more", "sc");
        var cell = MakeCell();

        cell.SetSprite("sc", 7, true, true);
        Assert.Equal("more", cell.sprite.atlas!.Name);
        // The picture of 4 x 2 is halved by the level's PictureScale, and the depth is the 7
        // handed over.
        Assert.Equal((2, 1, 7), (cell.sprite.Size.X, cell.sprite.Size.Y, cell.sprite.depth));

        // No atlas holds "bl": the cell turns invisible without a warning, and the next known code
        // brings it back.
        cell.SetSprite("bl", true, true);
        Assert.Equal(0, cell.sprite.alpha);
        cell.SetSprite("wi", true, true);
        // A cell that already shows a symbol keeps its atlas when the next machine brings another.
        atlases.symbolsAtlas.replacement = Atlas("next machine");
        Assert.Equal((1, "main"), (cell.sprite.alpha, cell.sprite.atlas.Name));
        Assert.DoesNotContain(Log.Lines, line => line.Kind >= LogKind.Warning);
    }

    [Fact]
    public void The_three_best_line_symbols_have_frames()
    {
        using var desk = new ReelsDesk(look: level => level.useSymbolRankFrames = true);
        ReelSymbolAtlases.Get().symbolsAtlas.replacement = Atlas("main", [.. SlotMachine.Current.allSymbols]);
        var cell = MakeCell();
        var best = SlotMachine.Current.lineSymbols;

        // Line symbols are ordered from worst to best, so the second from the end has rank 2.
        cell.SetSprite(best[^2], true, true);
        Assert.True(cell.reelSymbolFrame!.Object.Active);
        Assert.Equal([false, true, false], new[] { cell.reelSymbolFrame.rank1, cell.reelSymbolFrame.rank2, cell.reelSymbolFrame.rank3 }.Select(r => r.Active));

        cell.SetSprite(best[^4], true, true);
        Assert.False(cell.reelSymbolFrame.Object.Active);
        // 99 stands for no rank: the fourth best has none, nor has "wi".
        Assert.Equal([1, 3, 99, 99], new[] { best[^1], best[^3], best[^4], "wi" }.Select(cell.GetSymbolRank));
    }

    [Fact]
    public void A_blinking_symbol_vanishes_twice()
    {
        using var desk = new ReelsDesk();
        var cell = MakeCell();
        cell.BlinkSymbol();
        var seen = new List<bool>();

        for (var i = 0; i < 110; i++)
        {
            desk.World.Step();
            // Only changes are noted, so the frames shrink to off, on, off, on, and the last entry
            // shows that the symbol stays visible.
            if (seen.Count == 0 || seen[^1] != cell.sprite.Enabled) seen.Add(cell.sprite.Enabled);
        }
        Assert.Equal([false, true, false, true], seen);
    }
}
