using System.Collections;

namespace Brightwin;

/// <summary>Fades one transition in, holds it until the next scene stands, and takes it away again.</summary>
public sealed class TransitionCurtain : Component
{
    const float LongestWaitForPictures = 1;

    public Panel panel;
    public float fadeIn = 0.3f;
    public float fadeOut = 0.4f;

    /// <summary>Seconds that it gives its own pictures to arrive before it comes up.</summary>
    public float patience;

    static bool IsSceneIncomplete => MachineStateManager_03.Instance is { IsComplete: false } || ReelsManager.Instance is { IsComplete: false };

    protected override void OnEnable() => StartRoutine(Play());

    IEnumerator Play()
    {
        panel.alpha = 0;
        if (patience > 0)
        {
            yield return null;
            yield return ComingPictures.Await(Object, patience);
        }
        yield return Fade(0, 1, fadeIn);
        yield return Wait.While(() => TransitionUI.Instance is { IsActivated: true });
        // a lobby stands some frames before the machines on its shelves, and a machine before its symbols
        for (var waited = 0f; waited < LongestWaitForPictures && IsSceneIncomplete; waited += Time.Delta) yield return null;
        yield return Fade(1, 0, fadeOut);
        TransitionUI.Instance?.DeactivateAllTransitions();
    }

    IEnumerator Fade(float from, float to, float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += Time.Delta)
        {
            panel.alpha = from + (to - from) * passed / seconds;
            yield return null;
        }
        panel.alpha = to;
    }
}
