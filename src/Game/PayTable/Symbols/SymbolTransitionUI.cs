using System.Collections;

namespace Brightwin;

/// <summary>Explains the machine's special symbols, each with its picture; rows that it has no use for stay away.</summary>
public sealed class SymbolTransitionUI : Component
{
    const int Lines = 4;
    const float HeadingHeight = 40, SymbolSize = 200;

    public List<Sprite> symbols = [];
    public List<Label> infoLabels = [];

    /// <summary>What goes with a picture, and with a text.</summary>
    public List<SceneObject> symbolGroup = [], labelGroup = [];

    protected override void OnEnable() => StartRoutine(KeepUpToDate());

    /// <summary>A weekend may open the jackpots to every bet, and the rows say from which one on they can be won.</summary>
    IEnumerator KeepUpToDate()
    {
        yield return Wait.FrameEnd;
        for (decimal? toldBet = null; ;)
        {
            if (toldBet != ProgressiveJackpot.HighestBetWithout) Fill();
            toldBet = ProgressiveJackpot.HighestBetWithout;
            yield return null;
        }
    }

    void Fill()
    {
        var rows = SymbolTransitionInfo.GetSymbolInfoPairs();
        for (var i = 0; i < symbols.Count; i++)
        {
            var row = rows.ElementAtOrDefault(i);
            var hasPicture = row is not null && row.symbolName != SymbolTransitionInfo.AdditionalInfo;
            symbolGroup[i].SetActive(hasPicture);
            labelGroup[i].SetActive(row is not null);
            if (hasPicture) symbols[i].ShowSymbol(row!.symbolName);
            symbols[i].Size = new(SymbolSize);
            // a heading takes the room of the picture; without one the text stands in a row with the others
            var hasHeading = !hasPicture && row?.localizationText.Contains('\n') == true;
            if (row is not null) infoLabels[i].text = (hasPicture || hasHeading ? "" : "• ") + row.localizationText;
            infoLabels[i].maxLines = hasHeading ? Lines + 1 : Lines;
            infoLabels[i].Object.LocalPosition = new(0, hasHeading ? HeadingHeight : 0, 0);
            Object.Children[i].SetActive(row is not null);
        }
        Get<UIGrid>()!.Reposition();
    }
}
