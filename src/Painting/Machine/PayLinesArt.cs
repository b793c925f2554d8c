namespace Brightwin.Painting;

/// <summary>What a picture of pay lines shows.</summary>
/// <param name="heights">Rows of each reel.</param>
/// <param name="lines">Each line as the row that it crosses on each reel, 0 for the top one, "-" for none. Without lines every way over the reels pays.</param>
public sealed class PayLinesArt(int[] heights, string[] lines)
{
    public int[] heights { get; } = heights;

    public string[] lines { get; } = lines;

    public int reels => heights.Length;

    public int rows => heights.Max();

    /// <summary>Reads the name of such a picture, "lines_33333_11111_01210"; null for any other name.</summary>
    public static PayLinesArt? Named(string name) => name.Split('_') is ["lines", var board, .. var lines] && board != "" && board.All(char.IsAsciiDigit)
        ? new([.. board.Select(height => height - '0')], lines)
        : null;

    /// <summary>Rows by which a short reel stands lower than the highest.</summary>
    internal float Drop(int reel) => (rows - heights[reel]) / 2f;

    /// <summary>The cells that a line crosses. One that turns down a reel names them by letters, row after row from "a".</summary>
    internal (int Reel, int Row)[] CellsOf(string line) =>
    [
        .. line.Index().Where(at => at.Item != '-')
            .Select(at => char.IsAsciiDigit(at.Item) ? (at.Index, at.Item - '0') : ((at.Item - 'a') % reels, (at.Item - 'a') / reels)),
    ];

    internal string Text() => $"{string.Concat(heights)} {string.Join(' ', lines)}";
}
