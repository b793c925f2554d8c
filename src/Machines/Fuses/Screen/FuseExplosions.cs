namespace Brightwin.Machines;

/// <summary>The window in which the charge goes off at the end of the fuse; its clip says when.</summary>
public class DynamiteWildsExplosion : Component
{
    const float SecondsToClose = 1;

    /// <summary>What trembles until it bursts.</summary>
    public SceneObject shakeObject;

    public SceneObject explosionParticleSystem;

    public static void PlayBang() => SlotsSoundManager.PlaySound(SlotsSoundManager.reels.explosionSound, SoundCaps.Feature, false);

    protected override void OnEnable()
    {
        shakeObject.SetActive(true);
        explosionParticleSystem.SetActive(false);
    }

    protected override void OnDisable() => CancelCalls();

    public void ExplodeNow()
    {
        ShakeUI();
        shakeObject.SetActive(false);
        explosionParticleSystem.SetActive(true);
        CallLater(nameof(DeactivateObject), SecondsToClose);
    }

    protected void ShakeUI()
    {
        NotificationCenter.Post(News.OnShakeUI, this);
        PlayBang();
    }

    protected void DeactivateObject() => Object.SetActive(false);
}

/// <summary>The clock strikes.</summary>
public sealed class ClockMiceExplosion : DynamiteWildsExplosion;

/// <summary>The dam breaks.</summary>
public sealed class WildRiverExplosion : DynamiteWildsExplosion;

/// <summary>The parcel bursts.</summary>
public sealed class FlyingFigureExplosion : DynamiteWildsExplosion;

/// <summary>The well comes in: first it gushes, then the ground shakes.</summary>
public sealed class OilFieldExplosion : DynamiteWildsExplosion
{
    const float SecondsToShake = 1, SecondsOfGusher = 2;

    public void OilBurstNow()
    {
        explosionParticleSystem.SetActive(true);
        CallLater(nameof(ShakeUI), SecondsToShake);
        CallLater(nameof(DeactivateObject), SecondsOfGusher);
    }
}
