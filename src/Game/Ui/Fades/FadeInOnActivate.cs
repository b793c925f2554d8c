/*
 * Sets the alpha of the object's widget and panel to 0 on enabling, after any delay, and tweens it
 * to fadeToAlpha.
 */
namespace Brightwin;

/// <summary>Fades its object in whenever it is shown.</summary>
public class FadeInOnActivate : Component
{
    public float fadeToAlpha = 1;
    public float fadeTime = 1;
    public float delay;
    public bool runOnce;

    bool ranAlready;

    protected override void OnEnable()
    {
        if (runOnce && ranAlready) return;
        if (delay == 0) FadeIt();
        else CallLater(nameof(FadeIt), delay);
    }

    protected override void OnDisable() => CancelCalls();

    public void FadeIt()
    {
        // Marked only here, so an object hidden during its delay has not used up its single run.
        ranAlready = true;
        if (Get<Widget>() is { } widget) widget.alpha = 0;
        if (Get<Panel>() is { } panel) panel.alpha = 0;
        TweenAlpha.Begin(Object, fadeTime, fadeToAlpha);
    }
}
