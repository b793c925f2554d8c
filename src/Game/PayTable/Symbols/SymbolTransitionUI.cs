using System.Collections;

namespace Brightwin;

/// <summary>The panel that tells what special symbols do: a picture and a text in each row.</summary>
public sealed class SymbolTransitionUI : Component
{
    public List<Sprite> symbols = [];

    public List<Label> infoLabels = [];

    /// <summary>What is shown for a row with a picture, and for any row.</summary>
    public List<SceneObject> symbolGroup = [], labelGroup = [];

    /// <summary>What stands in place of a missing picture, if anything does.</summary>
    public List<SceneObject> noteGroup = [];

    /// <summary>Holds the rows, if a grid places them.</summary>
    public UIGrid? grid;

    protected override void OnEnable() => StartRoutine(ShowAtFrameEnd());

    IEnumerator ShowAtFrameEnd()
    {
        yield return Wait.FrameEnd;

        var rows = SymbolTransitionInfo.GetSymbolInfoPairs();
        for (var i = 0; i < symbols.Count; i++) Show(i, i < rows.Count ? rows[i] : null);
        if (grid != null) grid.repositionNow = true;
    }

    void Show(int row, SymbolTransitionInfo.SymbolInfoPair? info)
    {
        var symbol = info?.symbolName ?? SymbolTransitionInfo.AdditionalInfo;
        labelGroup[row].SetActive(info is not null);
        symbolGroup[row].SetActive(symbol != SymbolTransitionInfo.AdditionalInfo);
        if (row < noteGroup.Count) noteGroup[row].SetActive(symbol == SymbolTransitionInfo.AdditionalInfo);
        infoLabels[row].text = info?.localizationText ?? "";
        if (symbol == SymbolTransitionInfo.AdditionalInfo) return;

        symbols[row].atlas = ReelSymbolAtlases.Get().CorrectAtlas(symbol);
        symbols[row].sprite = symbol;
        symbols[row].MakePixelPerfect();
    }
}
