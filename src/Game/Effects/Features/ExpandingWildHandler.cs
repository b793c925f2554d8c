namespace Brightwin;

/// <summary>Lets a wild grow from its cell over the whole reel.</summary>
public class ExpandingWildHandler() : CoveringEffectHandler<ReelFXTypeExpandingSymbol>("ExpandingSymbolEffect (ReelFX)")
{
    /// <summary>A wild that still shows stays as it is.</summary>
    /// <param name="pos">The row that it grows from.</param>
    public void ExpandSymbol(int reel, int pos)
    {
        GrowEffect(reel).desiredIndex = pos;
        Play(reel);
        PlayGrowSound();
    }

    public void HideEnergyBG(int reel) => GrowEffect(reel).SetActiveEnergyBG(false);

    public void HideAllEnergyBG()
    {
        for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++) HideEnergyBG(reel);
    }

    public FullSymbolGrowEffect GrowEffect(int reel) => Effect(reel).fullSymbolGrowEffect;

    protected virtual void PlayGrowSound() => PlayExpandingSound();
}

public sealed class ReelFXTypeExpandingSymbol : ReelFXType
{
    public FullSymbolGrowEffect fullSymbolGrowEffect;
}

/// <summary>A tall wild that grows out of one row, and can slide on to another reel.</summary>
public sealed class FullSymbolGrowEffect : WildGrowEffect
{
    const float SecondsBeforeFade = 0.35f, SecondsToSlide = 0.3f;

    /// <summary>The word of the wild alone, where the machine's art has it.</summary>
    const string Word = "wi-text";

    /// <summary>The wild that it grows from, which fades.</summary>
    public Sprite spriteFade;

    /// <summary>The row that it grows from.</summary>
    public int desiredIndex;

    protected override float StartMiddle => BoardSpace.RowMiddle(desiredIndex);

    public void MoveToReel(int reel)
    {
        Object.StopTweens();
        Object.MoveLocalXTo((reel - ReelNumber) * BoardSpace.Cell.X, SecondsToSlide).Ease(Ease.ExpoOut);
    }

    /// <summary>Puts it back on its own reel.</summary>
    public void ResetPosition()
    {
        Object.StopTweens();
        Object.LocalPosition = default;
    }

    protected override void OnCreate() =>
        energyBG.Object.LocalScale = energyBG.Object.LocalScale with { X = LevelManager.CurrentLevel.winBoxWidthScale };

    protected override void OnEnable()
    {
        base.OnEnable();
        spriteFade.ShowSymbol(SlotMachine.SYMBOL_WILD);
        var middle = StartMiddle;
        if (BoardSpace.HasSymbol(Word))
        {
            var scale = LevelManager.CurrentLevel.PictureScale;
            middle += SpecialSymbolLook.TextMiddle * scale - spriteFade.Size.Y / 2;
            SpecialSymbolLook.ShowPart(spriteFade, Word, scale);
        }
        spriteFade.Object.LocalPosition = new(0, middle, 0);
        spriteFade.alpha = 1;
        Tweens.Value(1f, 0f, duration, alpha => spriteFade.alpha = alpha).Delay(SecondsBeforeFade).For(this);
    }
}
