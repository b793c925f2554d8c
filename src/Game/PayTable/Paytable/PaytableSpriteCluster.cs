namespace Brightwin;

/// <summary>An entry with its numbers of symbols in one column and its pays in another.</summary>
public class PaytableSpriteCluster : PaytableSprite
{
    const float RowsThatFit = 4.5f;

    public Label? count, prize;

    /// <summary>Holds both labels, and shrinks where they have many rows.</summary>
    public SceneObject? rowsHolder;

    /// <summary>Says how the symbols may come where they needn't come as they are shown.</summary>
    public Label? anyText;

    protected override void OnAnyFlagSet(bool flag)
    {
        if (anyText == null) return;
        anyText.Object.SetActive(flag);
        if (!flag) return;
        var symbols = combination.Split(':')[..^2];
        var isMix = symbols.Where(static symbol => symbol != EmptyCell).Distinct().Count() > 1;
        var key = symbols.Contains(AnySymbol) ? "in_any_order" : isMix ? "any_mix" : symbols.Contains(EmptyCell) ? "anywhere_on_line" : "";
        anyText.text = key == "" ? "" : Localization.Localize(key);
    }

    protected override void SetSymbolData(float multiplier)
    {
        base.SetSymbolData(multiplier);
        Write();
    }

    protected override void SetSymbolDataJP()
    {
        base.SetSymbolDataJP();
        Write();
    }

    protected virtual void Write()
    {
        if (count != null) count.text = countString;
        if (prize != null) prize.text = prizeString;
        if (rowsHolder != null) rowsHolder.LocalScale = new(Math.Min(1, RowsThatFit / prizeString.Split('\n').Length));
    }
}
