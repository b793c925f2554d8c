namespace Brightwin.Painting;

/// <summary>What a picture of pay lines shows: a data asset that all machines with these lines share.</summary>
public sealed class PayLinesArt
{
    public int reels = 5, rows = 3;

    /// <summary>Each line as the row that it crosses on each reel, 0 for the top one: "11111 01210". Without lines every way over the reels pays.</summary>
    public string[] lines = [];

    internal string Text() => $"{reels} {rows} {string.Join(' ', lines)}";
}
