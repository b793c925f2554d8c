/*
 * Enabling puts the highlight on the first mark and starts a routine that moves it on every half
 * second, wrapping at the end, until disabling hides it.
 */
using System.Collections;

namespace Brightwin;

/// <summary>A highlight that wanders along a row of marks while something loads.</summary>
public sealed class LoadingAnimation : Component
{
    const float StepSeconds = 0.5f;

    public SceneObject[] darkened;
    public SceneObject lightened;

    int currentIndex;

    protected override void OnEnable()
    {
        Reset();
        // Must follow Reset, which hides the highlight.
        lightened.SetActive(true);
        StartRoutine(Wander());
    }

    protected override void OnDisable()
    {
        Reset();
        StopAllRoutines();
    }

    void Reset()
    {
        // -1 is a valid start because Wander adds one before indexing: (-1 + 1) % length gives
        // mark 0.
        currentIndex = Chance.Range(-1, darkened.Length);
        lightened.SetActive(false);
        lightened.LocalPosition = darkened[0].LocalPosition;
    }

    IEnumerator Wander()
    {
        while (true)
        {
            yield return Wait.Seconds(StepSeconds);
            currentIndex = (currentIndex + 1) % darkened.Length;
            lightened.LocalPosition = darkened[currentIndex].LocalPosition;
        }
    }
}
