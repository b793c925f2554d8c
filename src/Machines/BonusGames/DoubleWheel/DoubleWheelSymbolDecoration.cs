using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The captions of wild and bonus, and the coin that the overlay lays on a cell. They stir when their reel stops.</summary>
public sealed class DoubleWheelSymbolDecoration : SymbolDecoration
{
    /// <summary>Posted when every cell shows a coin.</summary>
    public const string BoardIsFull = nameof(OnOverlayFull);

    public Sprite coin, caption;
    public Animator coinMotion, captionMotion;

    // free spins bring none, not even in the hidden rows, which peep out as the reels wind up
    bool HasCoin => reelSymbol.Mode != ReelSymbol.ReelSymbolMode.INPAYTABLE
        && SlotMachine.Current is RediruzUvazaZazuzSlotMachine { spinType: not SpinType.FREESPIN } wheels
        && wheels.GetJPReelSymbol(reelSymbol.reelPosX, reelSymbol.reelPosY) == SlotMachine.SYMBOL_JACKPOT;

    protected override void Init() => NotificationCenter.Observe(this, BoardIsFull);

    public override void SetDecoration(string spriteName, int depth)
    {
        HideAllElements();
        coin.depth = caption.depth = depth + Lead;
        coinMotion.Object.SetActive(HasCoin);
        if (spriteName is SlotMachine.SYMBOL_WILD or SlotMachine.SYMBOL_FREESPIN) ShowTxt(spriteName);
    }

    /// <summary>Shows the caption of wild or bonus.</summary>
    public void ShowTxt(string symbol)
    {
        caption.ShowSymbol(symbol + "Txt");
        captionMotion.Object.SetActive(true);
    }

    public override void OnReelColunmStop()
    {
        if (coinMotion.Object.Active) coinMotion.Play("land");
        if (captionMotion.Object.Active) captionMotion.Play("land");
    }

    public override void HideAllElements()
    {
        coinMotion.Object.SetActive(false);
        captionMotion.Object.SetActive(false);
    }

    void OnOverlayFull()
    {
        if (coinMotion.Object.Active) coinMotion.Play("cheer");
    }
}

/// <summary>The plate behind the six lowest symbols; free spins have another.</summary>
public sealed class RediruzUvazaZazuzSymbolBackground : SymbolBackground
{
    const int Lag = 5;

    public Sprite bgSprite;

    public override void SetBackground(string spriteName, int depth)
    {
        bgSprite.Enabled = spriteName is "00" or "01" or "02" or "03" or "04" or "05";
        if (!bgSprite.Enabled) return;

        var isInPayTable = reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INPAYTABLE;
        bgSprite.ShowSymbol(isInPayTable ? "bg" : SlotMachine.Current.SymbolGround("bg"));
        (bgSprite.depth, bgSprite.Size) = (depth - Lag, reelSymbol.sprite.Size * (isInPayTable ? Vector2.One : new(1.4f, 1.14f)));
    }

    public override void SetColor(Color color) => bgSprite.color = color;

    public override void SetAlpha(float alpha) => bgSprite.alpha = alpha;
}
