using System.Collections;

namespace Brightwin.Desktop;

/// <summary>Keeps an exhibit at work: tick and tock in turn, for as long as it shows.</summary>
public sealed class GalleryCue : Component
{
    /// <summary>Seconds from tick to tock, and from there to the next tick.</summary>
    public float seconds = 2, pause = 1;

    public Event OnTick = new(), OnTock = new();

    /// <summary>Shown at the tick and hidden at the tock.</summary>
    public SceneObject? blinks;

    /// <summary>Made anew at each tick, for exhibits that act once in their life.</summary>
    public SceneObject? renews;

    /// <summary>Posted halfway.</summary>
    public string posts = "";

    /// <summary>Loaded beside the gallery halfway.</summary>
    public string loads = "";

    SceneObject? holder;

    protected override void OnEnable() => StartRoutine(Run());

    IEnumerator Run()
    {
        yield return null;
        while (true)
        {
            if (blinks != null) blinks.SetActive(true);
            Renew();
            OnTick.Raise();
            yield return Wait.Seconds(seconds / 2);
            NotificationCenter.Post(posts, this, new() { ["ControlsType"] = new[] { HideGameobjectOnMessage.ControlsType.Other } });
            if (loads != "") yield return World.Current.Scenes.LoadAdditive(loads);
            yield return Wait.Seconds(seconds / 2);
            if (blinks != null) blinks.SetActive(false);
            OnTock.Raise();
            yield return Wait.Seconds(pause);
        }
    }

    void Renew()
    {
        if (renews == null) return;
        if (holder != null) holder.Destroy();
        holder = new SceneObject("Renewed", renews.Parent);
        renews.Copy(holder).SetActive(true);
    }
}
