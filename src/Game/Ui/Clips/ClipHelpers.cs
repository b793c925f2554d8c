namespace Brightwin;

/// <summary>Lets code hear of the start, the middle and the end of numbered clips, which call the three "Play" methods.</summary>
public sealed class AnimatorCallBack : Component
{
    readonly Dictionary<(Moment, int), Action?> actions = [];

    /// <summary>How many clips tell of each moment.</summary>
    public int OnstartCount, OnMiddleCount, OnCompleteCount;

    enum Moment { Start, Middle, Complete }

    public void SetOnStart(int index, Action action) => Add(Moment.Start, OnstartCount, index, action);

    public void SetOnMiddle(int index, Action action) => Add(Moment.Middle, OnMiddleCount, index, action);

    public void SetOnCompletet(int index, Action action) => Add(Moment.Complete, OnCompleteCount, index, action);

    public void PlayOnStart(int index) => Run(Moment.Start, index);

    public void PlayOnMiddle(int index) => Run(Moment.Middle, index);

    public void PlayOnCompletet(int index) => Run(Moment.Complete, index);

    void Add(Moment moment, int count, int index, Action action)
    {
        if (index >= 0 && index < count) actions[(moment, index)] = actions.GetValueOrDefault((moment, index)) + action;
    }

    void Run(Moment moment, int index) => actions.GetValueOrDefault((moment, index))?.Invoke();
}

/// <summary>Plays the first clip of its object every few seconds.</summary>
public sealed class AnimateIntermittently : Component
{
    public Animation animation;
    public float intermittentTime = 5;

    public void playAnimation()
    {
        if (Running) animation.Play();
    }

    protected override void OnStart() => CallLater(nameof(playAnimation), intermittentTime, intermittentTime);
}

/// <summary>Starts a figure's own movement when a clip calls for it.</summary>
public sealed class PlaySpineOnAnimatStart : Component
{
    public Animator spineAnima;
    public string animationName = "";

    public void PlayAnimation() => spineAnima.Play(animationName);
}

/// <summary>Begins a figure's movement anew whenever it is shown.</summary>
public sealed class ResetSpineAnimationWhenEnable : Component
{
    public Animator spineAnima;
    public string animationName = "animation";

    protected override void OnEnable() => spineAnima.Play(animationName);
}
