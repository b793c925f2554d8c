namespace Brightwin;

/// <summary>The glow around a complete stack, with a shine that runs up it.</summary>
public sealed class Coin3DGlowEffect : Component
{
    /// <summary>Holds a glow that is one coin high, and is stretched to the stack.</summary>
    public SceneObject baseScaleRoot;

    /// <summary>Runs from the foot of the stack to its top.</summary>
    public Widget shineRenderer;

    public float shineTime = 1.4f, shineDelay;

    float height;

    public void SetNumberOfCoins(int count, float coinHeight)
    {
        baseScaleRoot.LocalScale = baseScaleRoot.LocalScale with { Y = count };
        height = count * coinHeight;
    }

    public void Shine(bool playNow)
    {
        Object.SetActive(true);
        if (!playNow) return;
        this.StopTweens();
        Tweens.Value(0f, 1f, shineTime, ShowShine).Ease(Ease.Linear).Delay(shineDelay).For(this);
    }

    public void Hide()
    {
        this.StopTweens();
        ShowShine(0);
        Object.SetActive(false);
    }

    void ShowShine(float part)
    {
        shineRenderer.Object.LocalPosition = new(0, part * height, 0);
        shineRenderer.alpha = MathF.Sin(part * MathF.PI);
    }
}
