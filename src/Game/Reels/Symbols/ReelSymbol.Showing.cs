using System.Collections;

namespace Brightwin;

/// <summary>Ways to fade, hide and blink a symbol.</summary>
public partial class ReelSymbol
{
    const int BlinkTimes = 2;
    const float BlinkSeconds = 0.4f;

    public void SetBackground(Sprite tile) => backgroundTile = tile;

    /// <summary>Fades the symbol with all that is painted on and behind it.</summary>
    public void SetAlpha(float alpha)
    {
        if (IsInPayTablePage) alpha = 1;
        sprite.alpha = alpha;
        if (symbolBackground != null) symbolBackground.SetAlpha(alpha);
        if (symbolDecoration != null) symbolDecoration.SetAlpha(alpha);
    }

    /// <summary>Shows or hides the picture; its object stays active.</summary>
    public void SetActiveSprite(bool isActive)
    {
        sprite.Enabled = isActive;
        SetActivePainters(isActive);
    }

    /// <summary>Activates or deactivates the object of the picture.</summary>
    public void ActiveReelSymbolSprite(bool active)
    {
        sprite.Object.SetActive(active);
        SetActivePainters(active);
    }

    void SetActivePainters(bool active)
    {
        if (symbolBackground != null) symbolBackground.Object.SetActive(active);
        if (symbolDecoration != null) symbolDecoration.Object.SetActive(active);
    }

    public void HideDecoration()
    {
        if (symbolDecoration != null) symbolDecoration.HideAllElements();
    }

    /// <summary>The reel of the cell has stopped.</summary>
    public void OnReelColunmStop()
    {
        if (symbolDecoration != null) symbolDecoration.OnReelColunmStop();
    }

    public void BlinkSymbol() => StartRoutine(Blink(BlinkTimes));

    public void StopBlinkingSymbols()
    {
        StopAllRoutines();
        SetActiveSprite(true);
    }

    IEnumerator Blink(int times)
    {
        yield return null;
        for (; times > 0; times--)
        {
            SetActiveSprite(false);
            yield return Wait.Seconds(BlinkSeconds);
            ReelsManager.Instance?.Sound.PlaySymbolFlashingSound();
            SetActiveSprite(true);
            yield return Wait.Seconds(BlinkSeconds);
            yield return null;
        }
    }
}
