namespace Brightwin;

/// <summary>Fades its object out when it is told to, and then switches it off.</summary>
public class FadeOutOnGameState : DisableOnGameState
{
    public float fadeToAlpha;

    TweenAlpha? tweenAlpha;

    public override void Disable()
    {
        base.Disable();
        if (Object.Active) tweenAlpha = TweenAlpha.Begin(Object, fadeTime, fadeToAlpha);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        tweenAlpha.CallOff();
    }

    protected override void DisableWhenComplete()
    {
        if (tweenAlpha != null) tweenAlpha.Enabled = false;
        base.DisableWhenComplete();
    }
}

/// <summary>Fades its object out when another scene has been loaded.</summary>
public class FadeOutOnLevelWasLoaded : FadeOutOnGameState
{
    protected override void OnStart() => World.Current.Scenes.Loaded += SceneLoaded;

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= SceneLoaded;

    void SceneLoaded(LoadedScene scene) => Disable();
}
