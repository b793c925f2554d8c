namespace Brightwin;

/// <summary>A symbol that is held for the next spin stays on top, with an effect over it.</summary>
public sealed partial class WinBoxHighlighter
{
    ReelSymbolLockEffect? lockEffect;
    bool held;

    /// <summary>Whether the symbol was held before the last change.</summary>
    public bool wasLocked { get; private set; }

    /// <summary>Whether the symbol is held for a respin.</summary>
    public bool locked
    {
        get => held;
        set => (wasLocked, held) = (held, value);
    }

    void CreateLockEffect()
    {
        if ((Level.TopSymbolLockEffectPrefab ?? lockEffectPrefab) is not { } template) return;
        lockEffect = topSymbolSprite.Object.Add<ReelSymbolLockEffect>();
        lockEffect.Create(template);
    }

    /// <summary>Holds the symbol or lets it go.</summary>
    /// <param name="forceLock">Shows a symbol anew that is held already.</param>
    public void LockSymbol(bool lockSymbol, bool forceLock, bool dontShowEffect)
    {
        if (lockSymbol == locked && !forceLock) return;
        if (!lockSymbol)
        {
            HideLock();
            return;
        }
        locked = true;
        var symbol = SlotMachine.Current.GetSymbol(reelPosX, reelPosY);
        ActivateTopSymbol(symbol, setSprite: true, playStartEffect: false, playAnimationEffect: !wasLocked && !dontShowEffect, preHighlight: false);
    }

    public void HideLock()
    {
        if (!locked) return;
        lockEffect?.ShowLocked(false);
        locked = false;
        // beside the wins it would look like one of them
        if (!showing) DisableTopSymbol(false);
    }

    public void SynchronizeEffect() => lockEffect?.SynchronizeEffect();
}
