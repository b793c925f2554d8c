namespace Brightwin;

/// <summary>A board of symbols, addressed by reel and row.</summary>
public sealed class SymbolGrid(SymbolTable symbols, int reels, int rows)
{
    /// <summary>The symbols' numbers, reel after reel.</summary>
    public byte[] Cells { get; } = new byte[reels * rows];

    public int Reels => reels;

    public int Rows => rows;

    public string this[int reel, int row]
    {
        get => symbols[Cells[reel * rows + row]];
        set => Cells[reel * rows + row] = symbols.NumberOf(value);
    }
}
