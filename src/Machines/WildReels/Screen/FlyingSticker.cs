using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Something that flies from one point to another, turning and with a trail, and sparkles where it arrives.</summary>
public sealed class FlyingSticker : Component
{
    public Ease xEase = Ease.Linear, rotationEase = Ease.Linear;

    /// <summary>The share of the way up or down, and the size, over the flight.</summary>
    public Curve yCurve = Curve.Line(0, 0, 1, 1), scaleCurve = Curve.Line(0, 1, 1, 1);

    /// <summary>How far it rises above its way in the middle.</summary>
    public float arc;

    public float minRotations, maxRotations;
    public float durationMin = 1.2f, durationMax = 1.3f;

    /// <summary>Shows during the flight only.</summary>
    public SceneObject stickerObject;

    /// <summary>Its picture, where that isn't always the same.</summary>
    public Sprite? symbolSprite;

    public ParticleSystem? trail, sparkle;

    Action? arrived;

    public bool IsFlying => arrived is not null;

    /// <summary>Sets off at once. A flight that is still under way has arrived with that: after a long frame it may be due in the same moment.</summary>
    /// <param name="from">In the world, like the end.</param>
    public void FlyTo(Vector3 from, Vector3 to, Action onArrival)
    {
        if (IsFlying) Land();
        Object.LeaveCells();
        arrived = onArrival;
        var (begin, end) = (Object.Parent!.ToLocal(from), Object.Parent.ToLocal(to));
        var degrees = 360 * Chance.Range(minRotations, maxRotations);

        Show(0);
        stickerObject.SetActive(true);
        trail?.Play();
        Tweens.Value(0f, 1f, Chance.Range(durationMin, durationMax), Show).OnThisShape().For(this).Then(Land);

        void Show(float part)
        {
            var rise = arc * 4 * part * (1 - part);
            Object.LocalPosition = new(float.Lerp(begin.X, end.X, xEase.At(part)), float.Lerp(begin.Y, end.Y, yCurve.At(part)) + rise, 0);
            stickerObject.LocalRotation = new(0, 0, degrees * rotationEase.At(part));
            stickerObject.LocalScale = new(scaleCurve.At(part));
        }
    }

    /// <summary>Carries a symbol of the reels.</summary>
    public void ShowSymbol(string code) => symbolSprite!.ShowSymbol(code);

    /// <summary>Gives the picture the size that it was painted in.</summary>
    public void MakePixelPerfect() => symbolSprite?.MakePixelPerfect();

    /// <summary>Ends the flight without its arrival.</summary>
    public void CallOff()
    {
        this.StopTweens();
        arrived = null;
        stickerObject.SetActive(false);
        trail?.Stop();
    }

    void Land()
    {
        var tell = arrived;
        CallOff();
        sparkle?.Play();
        tell?.Invoke();
    }
}
