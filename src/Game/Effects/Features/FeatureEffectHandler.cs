namespace Brightwin;

/// <summary>Turns what a machine has drawn into calls on the copies of one reel effect.</summary>
public abstract class FeatureEffectHandler(string reelEffect) : Component
{
    /// <summary>Name of the effect's template in prefabs/ReelFX-LoadOnDemand.</summary>
    public string ReelEffect => reelEffect;

    /// <summary>A round is played once more: what its last spin has shown goes, what tells of the machine's progress stays.</summary>
    public virtual void ClearSpin() { }

    protected static ReelFXRoot Effects => ReelsManager.Instance!.reelFX!;

    protected static void PlayExpandingSound() => SlotsSoundManager.PlaySound(SlotsSoundManager.reels.expandingWild, SoundCaps.Feature, false);
}

/// <summary>The handler of the effect of that class. What it has shown stays until it is hidden.</summary>
public abstract class FeatureEffectHandler<T>(string reelEffect) : FeatureEffectHandler(reelEffect) where T : ReelFXType
{
    public bool IsShowing(int reel) => Effect(reel).Object.Active;

    public void Hide(int reel) => Effects.Stop<T>(reel);

    public void HideAll() => Effects.StopAll<T>();

    public override void ClearSpin() => HideAll();

    protected T Effect(int reel) => Effects.GetReelFX<T>(reel) ?? throw new InvalidOperationException($"Unable to get ReelFX {typeof(T).Name}");

    protected void Play(int reel)
    {
        // a wild that covers its reel while that still turns is a part of the result
        SlotsEngine.Instance.ResultIsSeen();
        Effects.Play<T>(reel);
    }
}
