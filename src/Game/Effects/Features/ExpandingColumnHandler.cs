namespace Brightwin;

/// <summary>Turns a whole reel into one wild, which rolls down from its upper edge or flips in.</summary>
public sealed class ExpandingColumnHandler() : CoveringEffectHandler<ReelFXTypeExpandingColumn>("ExpandingColumnEffect (ReelFX)")
{
    public void Show(int reel, bool doFlip)
    {
        Effect(reel).fullColumnGrowEffect.doFlip = doFlip;
        Play(reel);
        PlayExpandingSound();
    }
}

public sealed class ReelFXTypeExpandingColumn : ReelFXType
{
    public FullColumnGrowEffect fullColumnGrowEffect;
}

/// <summary>A tall wild that comes all at once.</summary>
public sealed class FullColumnGrowEffect : WildGrowEffect
{
    const float SecondsBeforeFlip = 0.45f, SecondsToFlip = 0.35f;

    /// <summary>Leaves out the word on the card.</summary>
    public bool hideTopMostSymbol;

    public bool doFlip { get; set; }

    protected override void Reveal()
    {
        if (hideTopMostSymbol) card.letters.SetActive(false);
        if (!doFlip)
        {
            Turn(1);
            base.Reveal();
            return;
        }
        ShowGrown(1);
        Turn(0);
        Tweens.Value(0f, 1f, SecondsToFlip, Turn).Delay(SecondsBeforeFlip).Ease(Ease.BounceOut).For(this);
    }

    void Turn(float facing) => targetPanel.Object.LocalScale = new(facing, 1, 1);
}
