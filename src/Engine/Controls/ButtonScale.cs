using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Makes a target a little larger under the pointer, and smaller while it is held.</summary>
public class ButtonScale : Component
{
    float shown = 1;
    Vector3 rest, last;
    bool over, held;

    /// <summary>The object that changes; empty = this one.</summary>
    public SceneObject? tweenTarget;

    public float hover = 1.05f;

    public float pressed = 0.95f;

    public float duration = 0.1f;

    float Wanted => held ? pressed : over ? hover : 1;

    protected override void OnUpdate()
    {
        if (shown == Wanted) return;

        var step = duration > 0 ? Math.Abs(1 - pressed) * Time.RealDelta / duration : 1;
        Show(shown < Wanted ? Math.Min(shown + step, Wanted) : Math.Max(shown - step, Wanted));
    }

    protected override void OnDisable()
    {
        over = held = false;
        Show(1);
    }

    // multiplies, so that it goes together with whatever else scales the object
    void Show(float factor)
    {
        if (factor == shown) return;

        var target = tweenTarget == null ? Object : tweenTarget;
        if (shown == 1) rest = target.LocalScale;
        var alone = shown == 1 || target.LocalScale == last;
        // rounding must not add up over many taps
        last = alone ? rest * new Vector3(factor, factor, 1) : target.LocalScale * new Vector3(factor / shown, factor / shown, 1);
        if (!alone) rest = last / new Vector3(factor, factor, 1);
        target.LocalScale = last;
        shown = factor;
    }

    void OnHover(bool isOver) => over = isOver;

    void OnPress(bool isHeld) => held = isHeld;
}
