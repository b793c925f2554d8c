namespace Brightwin;

/// <summary>An entry that writes each pay into a label of its own, in two lines.</summary>
public sealed class PaytableSpriteGroup : PaytableSprite
{
    public UIGrid grid;

    public List<Label> data = [];

    protected override void SetSymbolData(float multiplier) => Write([.. Rows(multiplier).Take(data.Count)]);

    protected override void SetSymbolDataJP() => Write([]);

    void Write((string Count, string Prize)[] rows)
    {
        (countString, prizeString) = rows.Length == 0 ? ("", "") : (rows[^1].Count, rows[^1].Prize);
        for (var i = 0; i < data.Count; i++) data[i].text = i < rows.Length ? $"[ffffff]{rows[i].Count}[-] {rows[i].Prize}" : "";
        grid.maxPerLine = (rows.Length + 1) / 2;
        grid.Reposition();
    }
}
