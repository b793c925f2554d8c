namespace Brightwin;

/// <summary>Keeps one copy of an effect on show, and makes a fresh one in the frame after it was destroyed.</summary>
public sealed class MakeEffect : Component
{
    public Template effect;
    public SceneObject effectPos;

    SceneObject? previousEffect;
    bool reset;

    public void Reset()
    {
        reset = true;
        if (previousEffect != null) previousEffect.Destroy();
        previousEffect = effect.Copy(effectPos);
    }

    public void DestroyEffect()
    {
        Log.Info("destroy effect");
        reset = false;
        if (previousEffect != null) previousEffect.Destroy();
    }

    protected override void OnUpdate()
    {
        if (!reset) Reset();
    }
}

/// <summary>Lives for one frame, so that the effects below it have been made and drawn once before they are needed.</summary>
public sealed class PreloadEffects : Component
{
    protected override void OnStart() => CallLater(nameof(Leave), 0);

    void Leave() => Object.Destroy();
}
