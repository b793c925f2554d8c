namespace Brightwin;

/// <summary>Makes the handlers of feature effects. A reels handler asks for them in its Init, while effects can still be loaded.</summary>
public sealed class ReelsEffectsManager : MonoSingleton<ReelsEffectsManager>
{
    public ExpandingWildHandler SetupExpandingWildHandler() => SetupEffects<ExpandingWildHandler>();

    public ExpandingColumnHandler SetupExpandingColumnHandler() => SetupEffects<ExpandingColumnHandler>();

    /// <summary>Loads the reel effect that a handler drives, and gives the handler: the same one whenever it is asked for.</summary>
    public T SetupEffects<T>() where T : FeatureEffectHandler, new()
    {
        if (Object.GetBelow<T>() is { } made) return made;
        var handler = new SceneObject(typeof(T).Name, Object).Add<T>();
        ReelsManager.Instance!.reelFX!.LoadOnDemand(handler.ReelEffect);
        return handler;
    }

    /// <inheritdoc cref="FeatureEffectHandler.ClearSpin"/>
    public void ClearSpin()
    {
        foreach (var handler in Object.GetAllBelow<FeatureEffectHandler>()) handler.ClearSpin();
    }
}
