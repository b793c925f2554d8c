namespace Brightwin.Engine;

public enum PlayDirection { Forward, Backward, Toggle }

/// <summary>Plays the widget tweens of one group at a tap.</summary>
public class ButtonPlayTween : Component
{
    /// <summary>The object with the tweens; empty = this one.</summary>
    public SceneObject? tweenTarget;

    public int tweenGroup;

    public PlayDirection playDirection;

    /// <summary>Plays the tweens below the target as well.</summary>
    public bool includeChildren;

    /// <summary>Begins at the start of the direction instead of where the tweens stand.</summary>
    public bool resetOnPlay;

    /// <summary>Shows the target first if it is hidden.</summary>
    public bool showTarget = true;

    /// <summary>Hides the target when its tweens have played backward.</summary>
    public bool hideAfterBackward;

    void OnClick() => Play();

    public void Play()
    {
        var target = tweenTarget == null ? Object : tweenTarget;
        if (showTarget && !target.ActiveSelf) target.SetActive(true);
        var all = includeChildren ? target.GetAllBelow<WidgetTween>(withInactive: true) : target.GetAll<WidgetTween>();
        foreach (var tween in all)
        {
            if (tween.tweenGroup != tweenGroup) continue;

            var forward = playDirection == PlayDirection.Forward || (playDirection == PlayDirection.Toggle && !(tween.IsForward && tween.Factor > 0));
            tween.Play(forward);
            if (resetOnPlay) tween.Reset();
            if (!forward && hideAfterBackward) tween.OnFinished.Add(HideTarget);
        }
    }

    void HideTarget(object? finished)
    {
        if (finished is not WidgetTween tween) return;

        tween.OnFinished.Remove(HideTarget);
        if (!tween.IsForward) (tweenTarget == null ? Object : tweenTarget).SetActive(false);
    }
}
