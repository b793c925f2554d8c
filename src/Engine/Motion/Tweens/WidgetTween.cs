namespace Brightwin.Engine;

/// <summary>What a widget tween does at its end.</summary>
public enum TweenStyle { Once, Loop, PingPong }

/// <summary>
/// A tween that sits on an object as a component. It plays when it is switched on, rests while its object is not
/// active, switches itself off at its end and plays again only after a reset or a play.
/// </summary>
public abstract class WidgetTween : Component, IMoving
{
    public float duration = 1;

    /// <summary>Seconds before it moves, in both directions. Until then the object stays as it is.</summary>
    public float delay;

    public Ease method = Ease.Linear;

    /// <summary>Takes the place on the way from a curve over 0 to 1 instead of the ease.</summary>
    public Curve? curve;

    public TweenStyle style;

    /// <summary>Tweens of one number are played together.</summary>
    public int tweenGroup;

    public bool ignoreTimeScale;

    /// <summary>Method that is called at the end, with this tween as argument.</summary>
    public string callWhenFinished = "";

    /// <summary>Who gets that call; none = the tween's own object.</summary>
    public SceneObject? eventReceiver;

    /// <summary>Raised at the end with this tween.</summary>
    public Event OnFinished = new();

    float waited;
    bool moving, over;

    public bool IsForward { get; private set; } = true;

    /// <summary>Part of the duration that lies behind, counted from the start value: 0 to 1.</summary>
    public float Factor { get; private set; }

    protected override void OnEnable() => Motion.Current.Add(MotionTurn.Tween, this);

    protected override void OnDisable() => HoldBack();

    void HoldBack()
    {
        moving = false;
        waited = 0;
    }

    public void PlayForward() => Play(true);

    public void PlayBackward() => Play(false);

    /// <summary>Plays from where it stands.</summary>
    public void Play(bool forward)
    {
        IsForward = forward;
        over = false;
        Enabled = true;
    }

    /// <summary>Goes back to the start of its direction. With a delay the value shows when that is over.</summary>
    public void Reset()
    {
        Factor = IsForward ? 0 : 1;
        over = false;
        HoldBack();
        if (delay <= 0) ShowNow();
    }

    /// <summary>Goes to the end of its way at once, and tells nobody.</summary>
    public void End()
    {
        Factor = IsForward ? 1 : 0;
        over = true;
        ShowNow();
        Enabled = false;
    }

    /// <summary>Takes off the call at the end.</summary>
    public void ClearFinishCall()
    {
        callWhenFinished = "";
        eventReceiver = null;
    }

    /// <summary>Shows the value at a part of the way, 0 = start value; some eases go beyond 0 and 1.</summary>
    protected abstract void Show(float part);

    void ShowNow() => Show(curve is null ? method.At(Factor) : curve.At(Factor));

    void IMoving.Move()
    {
        if (over)
        {
            Enabled = false;
            return;
        }

        var delta = ignoreTimeScale ? Time.RealDelta : Time.Delta;
        if (!moving)
        {
            waited += delta;
            if (waited < delay) return;
            delta = waited - delay;
            moving = true;
        }

        var step = duration > 0 ? delta / duration : 1;
        Factor += IsForward ? step : -step;
        if (IsForward ? Factor < 1 : Factor > 0) ShowNow();
        else GoRound();
    }

    void GoRound()
    {
        if (style == TweenStyle.Once || duration <= 0)
        {
            Factor = Math.Clamp(Factor, 0, 1);
            ShowNow();
            Finish();
            return;
        }

        var beyond = Math.Abs(Factor - (IsForward ? 1 : 0)) % 1;
        if (style == TweenStyle.PingPong) IsForward = !IsForward;
        Factor = IsForward ? beyond : 1 - beyond;
        ShowNow();
    }

    void Finish()
    {
        over = true;
        Enabled = false;
        OnFinished.Raise(this);
        if (callWhenFinished == "") return;
        var receiver = eventReceiver == null ? Object : eventReceiver;
        if (!receiver.Destroyed) receiver.Send(callWhenFinished, this);
    }

    /// <summary>Makes the object's tween of that kind play once, forward and now, as if it were new.</summary>
    private protected static T Prepare<T>(SceneObject on, float seconds) where T : WidgetTween, new()
    {
        T? tween = null;
        foreach (var component in on.Components)
            if (component is T { tweenGroup: 0, Destroyed: false } found) tween ??= found;
        tween ??= on.Add<T>();

        (tween.duration, tween.delay, tween.style) = (seconds, 0, TweenStyle.Once);
        (tween.Factor, tween.IsForward, tween.over) = (0, true, false);
        tween.ClearFinishCall();
        tween.HoldBack();
        return tween;
    }

    private protected void Begin()
    {
        if (duration > 0) Enabled = true;
        else End();
    }
}
