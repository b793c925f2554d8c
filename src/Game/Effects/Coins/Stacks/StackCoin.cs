using System.Numerics;

namespace Brightwin;

/// <summary>A coin of a stack: it drops into its place lying flat, and leaves showing its face and tumbling.</summary>
public abstract class StackCoin : Component
{
    /// <summary>Part of the drop in which the coin fades in.</summary>
    const float FadeInPart = 0.2f;

    /// <summary>Size of the flying coin beside the lying one's width, and its most somersaults a second.</summary>
    const float FaceSize = 0.75f, MostFlips = 2.5f;

    Sprite? shown;
    string flatPicture = "", facePicture = "";
    Vector3 flatSize, from, to;
    float age, seconds, flips, shape;
    Ease ease;
    Way way;

    enum Way { Resting, Dropping, Leaving }

    public bool IsLeaving => way == Way.Leaving;

    protected Sprite sprite
    {
        get
        {
            if (shown != null) return shown;
            shown = Get<Sprite>()!;
            (flatPicture, flatSize) = (shown.sprite, Object.LocalScale);
            facePicture = VariableGameBasedSprite.FaceName;
            return shown;
        }
    }

    protected virtual void OnLanded() { }

    protected abstract void OnArrived();

    protected void Drop(Vector3 start, Vector3 place, float duration, float delay, Ease method)
    {
        sprite.alpha = 0;
        sprite.sprite = flatPicture;
        (Object.LocalPosition, Object.LocalScale, Object.LocalRotation) = (start, flatSize, Vector3.Zero);
        Begin(Way.Dropping, place, duration, delay, method);
    }

    /// <summary>Flies to an object of any camera, in a time that differs a little from coin to coin.</summary>
    protected void Leave(SceneObject target, float flyTime, float delay, Ease method)
    {
        const float spread = 0.1f, mostLateness = 0.06f;
        sprite.alpha = 1;
        flips = Chance.Range(1, MostFlips);
        var place = Object.Parent!.ToLocal(target.SeenBeside(Object));
        Begin(Way.Leaving, place, flyTime + Chance.Range(-spread, spread), delay + Chance.Range(0, mostLateness), method);
    }

    protected override void OnDisable() => way = Way.Resting;

    protected override void OnUpdate()
    {
        if (way == Way.Resting) return;
        // the window has another shape, and the target another place
        if (IsLeaving && shape != Screen.Aspect) age = seconds;
        age += Time.Delta;
        if (age < 0) return;

        var part = seconds > 0 ? Math.Min(age / seconds, 1) : 1;
        Object.LocalPosition = Vector3.Lerp(from, to, ease.At(part));
        if (way == Way.Dropping) sprite.alpha = Math.Min(part / FadeInPart, 1);
        else Tumble();
        if (part < 1) return;

        var wasLeaving = IsLeaving;
        way = Way.Resting;
        if (!wasLeaving)
        {
            OnLanded();
            return;
        }
        Object.SetActive(false);
        OnArrived();
    }

    void Begin(Way next, Vector3 place, float duration, float delay, Ease method)
    {
        (from, to) = (Object.LocalPosition, place);
        (way, age, seconds, ease, shape) = (next, -delay, duration, method, Screen.Aspect);
    }

    /// <summary>The coin tips up from lying flat, so its first turn begins on its edge.</summary>
    void Tumble()
    {
        const float thinnest = 0.15f, lean = 40;
        var width = flatSize.X * float.Lerp(1, FaceSize, Math.Min(age / seconds * 2, 1));
        var height = width * Math.Max(Math.Abs(MathF.Sin(0.4f + age * flips * MathF.PI)), thinnest);
        sprite.sprite = facePicture;
        Object.LocalScale = new(width, height, 1);
        Object.LocalRotation = new(0, 0, (flips - (1 + MostFlips) / 2) * lean * age / seconds);
    }
}
