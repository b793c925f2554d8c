using System.Collections;

namespace Brightwin;

/// <summary>The symbol on top of the box.</summary>
public sealed partial class WinBoxHighlighter
{
    const float SecondsToDark = 0.06f;

    /// <summary>What moves the symbol on top.</summary>
    public AnimatedReelSymbol? animatedReelSymbol;
    public AnimatedSpinReelSymbol? spinReelSymbol;
    public SymbolFXDisplay? symbolFXDisplay;

    bool stayActive;

    /// <summary>Whether the box was lit and not hidden since.</summary>
    public bool showing { get; private set; }

    public bool IsShowing => showing;

    /// <summary>The symbol that was last on top.</summary>
    public string lastItem { get; private set; } = "";

    public ReelSymbol GetTopReelSymbol() => topSymbolSprite;

    /// <summary>Shows another symbol on top of the box.</summary>
    public void SwapTopSprite(string name) => topSymbolSprite.SetSprite(name, true, true);

    /// <summary>Flips the symbol on top, and the reel's own under it, to another one.</summary>
    public void DoSwapAnimation(string symbol) => animatedReelSymbol?.Play(symbol, AnimatedReelSymbol.AnimatedSwapStyle.AnimatedFlipX, false);

    /// <summary>Opens a door on another symbol, on top and on the reel.</summary>
    public void PlayOpenDoor(string symbol) => animatedReelSymbol?.PlayOpenDoor(symbol);

    /// <summary>Spins the symbol on top like a wheel.</summary>
    public void DoSpinAnimation() => spinReelSymbol?.Play();

    /// <summary>Keeps the symbol on top while wins take turns.</summary>
    public void SetTopSymbolAlwaysActive(bool state) => stayActive = state;

    /// <summary>Puts a symbol on top of the box.</summary>
    /// <param name="setSprite">False keeps the picture that is there.</param>
    /// <param name="playStartEffect">False ends the particles of the box.</param>
    /// <param name="playAnimationEffect">Lets the symbol move as it comes up, on machines whose symbols do.</param>
    public void ActivateTopSymbol(string item, bool setSprite, bool playStartEffect, bool playAnimationEffect, bool preHighlight)
    {
        // a box that was just switched off would otherwise go dark again
        CancelCalls(nameof(DisableHighlight));
        spinReelSymbol?.ClearAnimation();
        topSymbolSprite.Object.SetActive(true);
        if (setSprite)
        {
            SwapTopSprite(item);
            HideLabel();
        }
        symbolFXDisplay?.SetSymbol(preHighlight ? "" : topSymbolSprite.sprite.sprite);
        if (!playStartEffect)
        {
            StopAllEffectTypes();
            PlayWinBoxParticleEffect(false);
        }

        showing = true;
        lastItem = item;
        if (ReelsManager.Instance?.currentmachineReelsHandler is { HidesSymbolUnderBoxAtOnce: true }) HideUnderneathSymbol();
        else StartRoutine(HideUnderneathSymbolLater());
        ShowValueOfWin();
        if (item == SlotMachine.SYMBOL_XP) ShowExperience();
        if (playAnimationEffect) ReelsManager.Instance?.currentmachineReelsHandler.AnimateTopSymbol(this, item);
        lockEffect?.ShowLocked(locked);
        Strip?.HideSymbol(reelPosY);
    }

    Reel2DSymbolsStrip? Strip => ReelsManager.Instance?.reels[reelPosX].GetSymbolStrip();

    // the copy on top needs a frame to show
    IEnumerator HideUnderneathSymbolLater()
    {
        yield return null;
        if (showing || locked) HideUnderneathSymbol();
    }

    void HideUnderneathSymbol()
    {
        if (!locked && ReelsManager.Instance is { spinState: ReelsManager.SpinState.Windup or ReelsManager.SpinState.Spin }) return;
        reelSymbol.ActiveReelSymbolSprite(false);
    }

    /// <summary>Shows the reel's own symbol again under the box.</summary>
    public void ShowUnderneithSymbol(bool finalClear)
    {
        if (finalClear) ShowReelSymbol();
    }

    // under a held symbol it would peek out as the reel is drawn back; the machine can be left while its boxes are built, and the newest has no symbol yet
    void ShowReelSymbol()
    {
        if (!locked) reelSymbol?.ActiveReelSymbolSprite(true);
    }

    /// <summary>Lets the box go dark; one with a held symbol keeps it on top.</summary>
    public void DisableTopSymbol(bool finalClear)
    {
        if (stayActive && !finalClear) return;
        stayActive = false;
        highlightPulse?.Release();
        Strip?.ShowSymbol(reelPosY);
        ShowReelSymbol();
        if (!locked) CallLater(nameof(DisableHighlight), SecondsToDark);
    }

    /// <summary>The box no longer belongs to a win.</summary>
    public void Hide()
    {
        // a held symbol stays on top, but not in the light of its win
        highlightSprite.Object.SetActive(false);
        boxShadow?.Object.SetActive(false);
        PlayWinBoxParticleEffect(false);
        showing = false;
        lineConnections.Clear();
        LineReelWinIndex.Clear();
    }

    /// <summary>A symbol comes in place of one of experience, whose number would seem to be what the new one pays.</summary>
    public void HideExperience()
    {
        if (!showing || lastItem != SlotMachine.SYMBOL_XP) return;
        DisableTopSymbol(true);
        Hide();
        HideLabel();
    }

    /// <summary>The number of an experience symbol goes dark with it: on the lines of a win it would seem to be what they pay.</summary>
    public void DarkenExperience()
    {
        if (!showing && lastItem == SlotMachine.SYMBOL_XP) HideLabel();
    }

    void DisableHighlight()
    {
        var held = locked && SlotMachine.Current.spinType == SpinType.RESPIN && lastItem is SlotMachine.SYMBOL_MINIGAME or SlotMachine.SYMBOL_SCATTER;
        topSymbolSprite.Object.SetActive(held);
        highlightSprite.Object.SetActive(false);
        boxShadow?.Object.SetActive(false);
        lineStencilMask?.SetActive(false);
    }
}
