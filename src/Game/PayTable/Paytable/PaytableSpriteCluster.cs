namespace Brightwin;

/// <summary>An entry with its numbers of symbols in one column and its pays in another.</summary>
public class PaytableSpriteCluster : PaytableSprite
{
    const float RowsThatFit = 4.5f;

    public Label? count, prize;

    /// <summary>Holds both labels, and shrinks where they have many rows.</summary>
    public SceneObject? rowsHolder;

    /// <summary>Shown when the symbols may come in any order.</summary>
    public Label? anyText;

    protected override void OnAnyFlagSet(bool flag)
    {
        if (anyText != null) anyText.Object.SetActive(flag);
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
