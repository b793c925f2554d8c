namespace Brightwin;

/// <summary>One explained symbol of the pay table; the texts are already localized.</summary>
public sealed record FocusInfo(string symbolName, string localizationText, string header);

/// <summary>One page of the pay table that shows how wins run over the board.</summary>
public sealed record LineInfo(int startLine, int maxLineCount, string detail, string header)
{
    /// <summary>In place of a row, on a reel that the line doesn't reach.</summary>
    public const int NoRow = -1;

    /// <summary>The lines that the page shows some of, where they aren't the machine's usual ones.</summary>
    public int[][]? lines { get; init; }

    /// <summary>Rows of the board on which they are drawn, where that isn't the machine's tallest.</summary>
    public int? rows { get; init; }

    /// <summary>What the page shows where wins run neither on lines nor on ways.</summary>
    public string? picture { get; init; }
}

/// <summary>What so many of a symbol pay, as the machine's pay table has it.</summary>
public readonly record struct PayRow(int Count, decimal Pay);
