using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>The boxes over the reels that show what wins.</summary>
public class WinBoxes : MonoSingleton<WinBoxes>
{
    /// <summary>How dark the other symbols get, 0 to 1.</summary>
    public float unhighlightedDarkenStrength = 0.45f;

    public bool useCustomWinLineColorFromMachine;

    /// <summary>Whether the strip hides its own symbol under a lit box.</summary>
    public bool hideBackgroundSymbolWhenHighlighting;

    /// <summary>Darkens the reels behind the boxes.</summary>
    public ReelsDarkenerPanel? darkenBG;

    /// <summary>Called once the boxes are built.</summary>
    public Action onCreationComplete = () => { };

    /// <summary>Builds the boxes, a few in each frame.</summary>
    public IEnumerator CreateWinBoxes()
    {
        yield return null;
        onCreationComplete();
    }

    public void ShowUnderneithSymbol(bool finalClear) { }

    public void HideOnlyCyclingWins(bool finalClear) { }

    public void LockSymbol(int reel, int row, bool lockSymbol, bool forceLock, bool dontShowEffect) { }

    public void ClearLocks() { }

    public void SynchronizeEffects() { }

    /// <summary>The box of a visible cell, or nothing before the boxes are built.</summary>
    public WinBoxHighlighter? GetWinBoxHighlighter(int reel, int row) => null;

    public void AddWinBox(int reel, int pos, int lineNumber, Color highlightColor, bool playFullEffect, int reelWinPropIndex, bool cycleWithOthers, bool preHighlight) { }

    public void CreateFlyingStarEffect(int reel, int pos, Vector3 flyToPos, string showAmmount, SceneObject? sendReachedEventTo, float flyTime, bool useMidPoint, Ease easeType) { }

    public void DarkenReels() { }

    public void Undarken() { }
}
