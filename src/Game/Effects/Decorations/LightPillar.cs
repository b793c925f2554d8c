using System.Numerics;

namespace Brightwin;

/// <summary>A light that blends from colour to colour. With its two tweens it is a beam that sways and stretches.</summary>
public sealed class LightPillar : Component
{
    const float SecondsOfFlash = 0.1f;

    public Widget render;
    public TweenRotation? sway;
    public TweenScale? stretch;

    /// <summary>A half is full strength, in the colour as in the alpha.</summary>
    public void SetColor(Color color, float alpha, float seconds)
    {
        this.StopTweens();
        var (from, to) = (render.color, new Color(Lit(color.R), Lit(color.G), Lit(color.B), Lit(alpha)));
        Tweens.Value(0f, 1f, seconds, part => render.color = Color.Lerp(from, to, part)).For(this);
    }

    /// <summary>Picks by chance how far the beam sways and stretches, and which way first.</summary>
    public void ChooseSway()
    {
        var (from, to) = Chance.Range(0, 2) == 1
            ? (Chance.Range(45f, 55f), Chance.Range(-80f, -60f))
            : (Chance.Range(-90f, -60f), Chance.Range(60f, 85f));
        (sway!.from, sway.to) = (new(0, 0, from), new(0, 0, to));

        var (low, high) = (new Vector3(1, Chance.Range(0.5f, 0.8f), 1), new Vector3(1, Chance.Range(0.8f, 2f), 1));
        (stretch!.from, stretch.to) = Chance.Range(0, 2) == 1 ? (low, high) : (high, low);
    }

    /// <summary>Lets the light go on and off until <see cref="FinishFlash"/>.</summary>
    public void StartFlash() => CallLater(nameof(Flash), SecondsOfFlash, SecondsOfFlash);

    public void FinishFlash()
    {
        CancelCalls(nameof(Flash));
        render.Enabled = true;
    }

    void Flash() => render.Enabled = !render.Enabled;

    static float Lit(float part) => Math.Min(1, 2 * part);
}
