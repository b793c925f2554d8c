namespace Brightwin;

/// <summary>What a flying object usually does when it arrives: it vanishes in a burst and tells the bus.</summary>
public class DestinationReachedEffect : Component
{
    /// <summary>Hidden at once.</summary>
    public Widget? sprite;

    public ParticleSystem? particles;
    public string postNotification = "";
    public bool destroySelf = true;

    /// <summary>Seconds for the burst.</summary>
    public float destroyDelay = 0.25f;

    public SceneObject? immediatelyDisableOnReached;
    public float delayDisable;

    public void DestinationReached()
    {
        if (sprite != null) sprite.alpha = 0;
        if (particles != null) particles.Play();
        if (postNotification != "") NotificationCenter.Post(postNotification, this);
        if (destroySelf) Call(nameof(DestroySelf), destroyDelay);
        var hurried = ReelsManager.Instance is { spinCancelled: true };
        if (immediatelyDisableOnReached != null) Call(nameof(DisableSelf), hurried ? 0 : delayDisable);
    }

    void Call(string step, float delay)
    {
        if (delay > 0) CallLater(step, delay);
        else Messages.Call(this, step);
    }

    void DestroySelf() => Object.Destroy();

    void DisableSelf()
    {
        if (immediatelyDisableOnReached != null) immediatelyDisableOnReached.SetActive(false);
    }
}
