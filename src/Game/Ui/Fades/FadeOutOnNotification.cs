/*
 * Fades the panel or widget of a chosen target linearly to 0 in a routine, after an announcement
 * and an optional wait. The panel field is set only while a panel fade is unfinished. Both the end
 * of the routine and OnDisable go through EndPanel, which clears that field and posts the closing
 * notification.
 */
using System.Collections;

namespace Brightwin;

/// <summary>Fades an object out after an announcement on the bus and tells when it has gone.</summary>
public class FadeOutOnNotification : DisableOnNotification
{
    public enum FadeOutOptions { Self, Parent, FirstChild }

    public float invokeDelay;
    public FadeOutOptions fadeWho;

    /// <summary>Posted when a panel has faded out.</summary>
    public string notificationOnFadeOutComplete = "";

    Routine? fade;
    Panel? panel;

    protected override void OnEnable() => StopRoutine(fade);

    protected override void OnDisable()
    {
        base.OnDisable();
        if (panel == null) return;
        StopRoutine(fade);
        EndPanel();
    }

    protected override void Hear()
    {
        if (invokeDelay > 0) CallLater(nameof(Disable), invokeDelay);
        else Disable();
    }

    public override void Disable()
    {
        // The base method isn't called, so the fade runs even with disableWhenComplete at None;
        // that option only decides what is hidden afterwards.
        var target = fadeWho switch
        {
            FadeOutOptions.Parent => Object.Parent,
            FadeOutOptions.FirstChild => Object.Children.Count > 0 ? Object.Children[0] : null,
            _ => Object,
        };
        StopRoutine(fade);
        if (!Object.Active) return;
        if (target?.Get<Panel>() is { } found)
        {
            panel = found;
            fade = StartRoutine(Fade(alpha => found.alpha = alpha));
        }
        else if (target?.Get<Widget>() is { } widget) fade = StartRoutine(Fade(alpha => widget.alpha = alpha));
        else Log.Error($"{Object.Path}: Cannot find UIPanel or UIWidget on target");
    }

    IEnumerator Fade(Action<float> show)
    {
        for (var part = 0f; part < 1;)
        {
            // With fadeTime 0.5 and a frame of 0.1 seconds, each step adds 0.2; with fadeTime 0 a
            // single step finishes the fade.
            part += fadeTime > 0 ? Time.Delta / fadeTime : 1;
            show(Math.Max(1 - part, 0));
            yield return null;
        }
        show(0);
        if (panel == null) yield break;
        EndPanel();
        DisableWhenComplete();
    }

    // once for each fade, whether it ran to its end or was cut off
    void EndPanel()
    {
        var faded = panel;
        // Cleared before posting and hiding, because hiding can run OnDisable, which would
        // otherwise end the same fade twice.
        panel = null;
        if (faded != null) faded.alpha = 0;
        if (notificationOnFadeOutComplete != "") NotificationCenter.Post(notificationOnFadeOutComplete, this);
    }
}
