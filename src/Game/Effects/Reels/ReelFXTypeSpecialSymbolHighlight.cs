namespace Brightwin;

/// <summary>Lets certain symbols of its reel shine forth, each in its colour.</summary>
public sealed class ReelFXTypeSpecialSymbolHighlight : ReelFXType
{
    public Template<SpecialSymbolHighlightEffect> specialSymbolHighlightEffectPrefab;

    /// <summary>The codes that shine.</summary>
    public string[] symbols = [];

    readonly List<SpecialSymbolHighlightEffect> symbolInColumn = [];

    /// <summary>How large they shine at the next play.</summary>
    public float symbolScale { get; set; } = 1;

    public override void Play()
    {
        base.Play();
        var machine = SlotsEngine.Instance.machine;
        while (symbolInColumn.Count < machine.numberOfRows) symbolInColumn.Add(specialSymbolHighlightEffectPrefab.Copy(Object));

        foreach (var (row, highlight) in symbolInColumn.Index())
        {
            highlight.Object.SetActive(false);
            highlight.Object.LocalScale = new(symbolScale);
            var symbol = machine.GetSymbol(reelNumber, row);
            if (row < machine.ReelHeight(reelNumber) && symbols.Contains(symbol)) highlight.Play(symbol, row);
        }
    }
}

/// <summary>One symbol that shines: its picture again, over a glow and rays.</summary>
public sealed class SpecialSymbolHighlightEffect : Component
{
    public Sprite symbolSpriteTop;

    /// <summary>What takes the symbol's colour.</summary>
    public Renderer[] glows = [];

    public void Play(string symbol, int row)
    {
        var level = LevelManager.CurrentLevel;
        symbolSpriteTop.ShowSymbol(symbol);
        foreach (var glow in glows) MachineTint.Paint(glow, level.GetSpecialSymbolColor(symbol, level.machineLevelColor));
        Object.LocalPosition = new(0, BoardSpace.RowMiddle(row), 0);
        Object.SetActive(true);
    }
}
