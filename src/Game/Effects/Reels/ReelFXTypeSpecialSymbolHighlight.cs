/*
 * Keeps one highlight for each row and, on every play, lights those whose symbol is listed.
 */
namespace Brightwin;

/// <summary>Lets certain symbols of its reel shine forth, each in its colour.</summary>
public sealed class ReelFXTypeSpecialSymbolHighlight : ReelFXType
{
    public Template<SpecialSymbolHighlightEffect> specialSymbolHighlightEffectPrefab;

    /// <summary>The codes that shine.</summary>
    public string[] symbols = [];

    /// <summary>
    /// The index is the row; later plays reuse the copies.
    /// </summary>
    readonly List<SpecialSymbolHighlightEffect> symbolInColumn = [];

    public override void Play()
    {
        base.Play();
        var machine = SlotMachine.Current;
        while (symbolInColumn.Count < machine.numberOfRows) symbolInColumn.Add(specialSymbolHighlightEffectPrefab.Copy(Object));

        foreach (var (row, highlight) in symbolInColumn.Index())
        {
            // Clears the last play's light, since a row skipped below is not touched again.
            highlight.Object.SetActive(false);
            var symbol = machine.GetSymbol(reelNumber, row);
            // With 5 rows and a reel height of 3, rows 3 and 4 stay dark.
            if (row >= machine.ReelHeight(reelNumber) || !symbols.Contains(symbol)) continue;
            highlight.Object.StayOver(reelNumber, row);
            highlight.Play(symbol);
        }
    }
}
