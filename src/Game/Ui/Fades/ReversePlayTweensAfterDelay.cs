/*
 * Plays one group of tweens forward on enabling and schedules ReverseNow, which plays them
 * backward and then schedules the hiding. A tap takes the same path early. All waiting steps are
 * delayed calls of this component, so disabling it cancels them together.
 */
namespace Brightwin;

/// <summary>Plays its tweens forward when it is shown, and backward after a while or a tap; then it hides.</summary>
public class ReversePlayTweensAfterDelay : Component
{
    public int tweenGroupId;
    public float delay = 1.5f;
    public bool disableWhenFinished = true;
    public bool disableWhenClicked = true;
    public bool clearCallWhenFinished;

    /// <summary>Empty = this object.</summary>
    public SceneObject? objectToDisable;

    List<WidgetTween> tweeners = [];

    protected override void OnCreate()
    {
        // Collected once at creation; tweens added later are not played.
        tweeners = Object.GetAllBelow<WidgetTween>();
        if (objectToDisable == null) objectToDisable = Object;
    }

    protected override void OnEnable()
    {
        foreach (var tween in InGroup())
        {
            if (clearCallWhenFinished) tween.ClearFinishCall();
            tween.PlayForward();
        }
        CallLater(nameof(ReverseNow), delay);
    }

    protected override void OnDisable() => CancelCalls();

    public void ReverseNow()
    {
        var longest = 0f;
        foreach (var tween in InGroup())
        {
            tween.PlayBackward();
            // The hiding waits for the slowest tween: delays and durations of 0.2 + 0.5 and 0 +
            // 0.6 give 0.7 seconds.
            longest = Math.Max(longest, tween.delay + tween.duration);
        }
        if (disableWhenFinished) CallLater(nameof(DisableSelf), longest);
    }

    public void DisableSelf()
    {
        if (objectToDisable != null) objectToDisable.SetActive(false);
    }

    void OnClick()
    {
        if (!disableWhenClicked) return;
        // Drops the automatic reversal, which would otherwise follow the tap, and any hiding
        // already scheduled, whose wait then starts again.
        CancelCalls();
        ReverseNow();
    }

    IEnumerable<WidgetTween> InGroup() => tweeners.Where(tween => tween != null && tween.tweenGroup == tweenGroupId);
}
