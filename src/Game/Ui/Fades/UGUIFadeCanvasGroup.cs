namespace Brightwin;

/// <summary>Fades the panel of its object from one alpha to another, when it is shown or told to.</summary>
public class UGUIFadeCanvasGroup : Component
{
    public float fadeFrom;
    public float fadeTo = 1;
    public float duration = 1;
    public float delay;
    public bool runOnce;
    public bool runOnEnable = true;

    Panel? canvasGroup;
    bool ranAlready;

    protected override void OnCreate()
    {
        canvasGroup = Get<Panel>();
        World.Current.Scenes.Loaded += SceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= SceneLoaded;

    protected override void OnEnable()
    {
        if (runOnEnable) Execute();
    }

    protected override void OnDisable() => CancelCalls();

    public void Execute()
    {
        if (runOnce && ranAlready) return;
        CancelCalls();
        if (delay == 0) TweenIt();
        else CallLater(nameof(TweenIt), delay);
    }

    public void TweenIt()
    {
        ranAlready = true;
        Show(fadeFrom);
        Tweens.Value(fadeFrom, fadeTo, duration, Show).Ease(Ease.Linear).For(this).Then(OnCompletedTween);
    }

    protected virtual void SceneLoaded(LoadedScene scene) { }

    protected virtual void OnCompletedTween() { }

    void Show(float alpha)
    {
        if (canvasGroup != null) canvasGroup.alpha = alpha;
    }
}

/// <summary>Fades its panel and switches the object off when another scene has been loaded.</summary>
public class UGUIFadeOutAndDisableOnLevelWasLoaded : UGUIFadeCanvasGroup
{
    protected override void SceneLoaded(LoadedScene scene) => Execute();

    protected override void OnCompletedTween() => Object.SetActive(false);
}
