using System.Collections;

namespace Brightwin;

/// <summary>An arrow beside the machines: a tap goes on by some of them, holding it goes further and further. It shows while there is more.</summary>
public sealed class UIButtonCarousalScroll : Component
{
    const int DEFAULT_NUM_OF_MACHINES_EACH_SCROLL = 3;
    const float DEFAULT_WAIT_TIME = 0.2f;

    public ScrollDirection scrollDirection;

    /// <summary>What comes and goes.</summary>
    public SceneObject face;

    Routine? scrollCoroutine;

    public enum ScrollDirection { Left, Right }

    protected override void OnUpdate()
    {
        var isWanted = MachineButtonSliderController.Instance is { gridObject.Object.Active: true } slider
            && (scrollDirection == ScrollDirection.Left ? slider.HasMoreLeft : slider.HasMoreRight);
        if (isWanted == face.ActiveSelf) return;
        face.SetActive(isWanted);
        Get<BoxCollider>()!.Enabled = isWanted;
    }

    void OnPress(bool isHeld)
    {
        scrollCoroutine?.Stop();
        scrollCoroutine = isHeld ? StartRoutine(Scroll()) : null;
    }

    IEnumerator Scroll()
    {
        for (var n = DEFAULT_NUM_OF_MACHINES_EACH_SCROLL; MachineButtonSliderController.Instance is { } slider; n++)
        {
            // behind a window that comes up meanwhile the player would lose his place
            if (AbstractWindowsManager.Instance is { TakesAllTaps: true }) yield break;
            if (scrollDirection == ScrollDirection.Left) slider.SlideLeft(-n);
            else slider.SlideRight(n);
            yield return Wait.Seconds(DEFAULT_WAIT_TIME);
        }
    }
}
