namespace Brightwin;

/// <summary>
/// Numbers the symbol codes of one machine: code outside reads and writes "wi", the draw and the tally compare bytes.
/// </summary>
public sealed class SymbolTable
{
    readonly List<string> codes = [""];
    readonly Dictionary<string, byte> numbers = new() { [""] = 0 };

    /// <summary>How many numbers are taken; 0 stands for no symbol.</summary>
    public int Count => codes.Count;

    public string this[int number] => codes[number];

    /// <summary>The number of a code, which gets the next free one when it is new.</summary>
    public byte NumberOf(string code)
    {
        if (numbers.TryGetValue(code, out var number)) return number;
        number = checked((byte)codes.Count);
        codes.Add(code);
        numbers.Add(code, number);
        return number;
    }
}
