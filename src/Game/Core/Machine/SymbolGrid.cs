namespace Brightwin;

/// <summary>A board of symbols, addressed by reel and row.</summary>
public sealed class SymbolGrid(SymbolTable symbols, int reels, int rows)
{
    /// <summary>The symbols' numbers, reel after reel.</summary>
    public byte[] Cells { get; } = new byte[reels * rows];

    public int Reels => reels;

    public int Rows => rows;

    /// <summary>Its symbols in the same order.</summary>
    /// <exception cref="FormatException">The text is that of a board of another size.</exception>
    internal string Text
    {
        get => string.Join(' ', Cells.Select(cell => symbols[cell]));
        set
        {
            var codes = value.Split(' ');
            if (codes.Length != Cells.Length) throw new FormatException($"Expected {Cells.Length} symbols, found {codes.Length}.");
            for (var cell = 0; cell < codes.Length; cell++) Cells[cell] = symbols.NumberOf(codes[cell]);
        }
    }

    public string this[int reel, int row]
    {
        get => symbols[Cells[reel * rows + row]];
        set => Cells[reel * rows + row] = symbols.NumberOf(value);
    }
}
