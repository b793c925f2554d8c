using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A component tween between two values.</summary>
public abstract class WidgetTween<T> : WidgetTween
{
    public T from, to;

    /// <summary>The value as the object has it now.</summary>
    public abstract T value { get; set; }

    private protected static TTween Begin<TTween>(SceneObject on, float seconds, T to) where TTween : WidgetTween<T>, new()
    {
        var tween = Prepare<TTween>(on, seconds);
        tween.from = tween.value;
        tween.to = to;
        tween.Begin();
        return tween;
    }
}

/// <summary>Fades the widget and the panel of its object, whichever exist.</summary>
public class TweenAlpha : WidgetTween<float>
{
    public TweenAlpha() => from = to = 1;

    public override float value
    {
        get => Look.Alpha(Object);
        set => Look.SetAlpha(Object, value);
    }

    protected override void Show(float part) => value = Mix.Floats(from, to, part);

    /// <summary>Fades from the present alpha; without time at once.</summary>
    public static TweenAlpha Begin(SceneObject on, float seconds, float to) => Begin<TweenAlpha>(on, seconds, to);
}

/// <summary>Gives the widget of its object another colour.</summary>
public class TweenColor : WidgetTween<Color>
{
    public TweenColor() => from = to = Color.White;

    public override Color value
    {
        get => Look.Color(Object);
        set => Look.SetColor(Object, value);
    }

    protected override void Show(float part) => value = Color.Lerp(from, to, part);

    public static TweenColor Begin(SceneObject on, float seconds, Color to) => Begin<TweenColor>(on, seconds, to);
}

/// <summary>Changes the local scale of its object; for a widget this is its size.</summary>
public class TweenScale : WidgetTween<Vector3>
{
    public TweenScale() => from = to = Vector3.One;

    public override Vector3 value
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }

    protected override void Show(float part) => value = Mix.Vectors(from, to, part);

    public static TweenScale Begin(SceneObject on, float seconds, Vector3 to) => Begin<TweenScale>(on, seconds, to);
}

/// <summary>Moves its object below its parent, or through the world.</summary>
public class TweenPosition : WidgetTween<Vector3>
{
    public bool worldSpace;

    public override Vector3 value
    {
        get => worldSpace ? Object.Position : Object.LocalPosition;
        set
        {
            if (worldSpace) Object.Position = value;
            else Object.LocalPosition = value;
        }
    }

    protected override void Show(float part) => value = Mix.Vectors(from, to, part);

    public static TweenPosition Begin(SceneObject on, float seconds, Vector3 to) => Begin<TweenPosition>(on, seconds, to);
}

/// <summary>Turns its object; degrees around each axis, whole turns counted.</summary>
public class TweenRotation : WidgetTween<Vector3>
{
    public override Vector3 value
    {
        get => Object.LocalRotation;
        set => Object.LocalRotation = value;
    }

    protected override void Show(float part) => value = Mix.Vectors(from, to, part);

    public static TweenRotation Begin(SceneObject on, float seconds, Vector3 to) => Begin<TweenRotation>(on, seconds, to);
}
