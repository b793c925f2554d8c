using System.Collections;

namespace Brightwin;

/// <summary>Sends rubies off one after another, as many as an experience symbol earns.</summary>
public sealed class FlyingRubiesSequence : Component
{
    public FlyToTarget[] rubies = [];

    /// <summary>Shown when the last one is on its way.</summary>
    public SceneObject finalObject;

    /// <summary>Seconds from one to the next.</summary>
    public float interval = 0.083f;

    public bool deactivateSelfWhenFinished;

    int numberOfRubiesToShow;

    protected override void OnEnable()
    {
        numberOfRubiesToShow = (int)Math.Min(Economy.rubyPerSymbol, rubies.Length);
        HideRubies();
        finalObject.SetActive(false);
        StartRoutine(SendOff());
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        HideRubies();
    }

    IEnumerator SendOff()
    {
        for (var i = 0; i < numberOfRubiesToShow; i++)
        {
            rubies[i].Object.SetActive(true);
            yield return Wait.Seconds(interval);
        }
        finalObject.SetActive(true);
        FlyingExpSymbolHandler.Instance?.OnAnimationEnd(interval + (rubies.Length > 0 ? rubies[0].time : 0));
        if (deactivateSelfWhenFinished) Object.SetActive(false);
    }

    void HideRubies()
    {
        foreach (var ruby in rubies) ruby.Object.SetActive(false);
    }
}
