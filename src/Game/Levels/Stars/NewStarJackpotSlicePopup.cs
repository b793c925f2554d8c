using System.Collections;

namespace Brightwin;

/// <summary>Shows on the star wheel how the newest star takes the place of a coin wedge.</summary>
public sealed class NewStarJackpotSlicePopup : Component, HasSample
{
    public StarJackpotSpinWheel spinWheel;

    /// <summary>Comes with the new wedge.</summary>
    public SceneObject glowObject;

    /// <summary>Seconds in which the old wedge is seen.</summary>
    public float preDelay = 0.8f;

    public static void Show() => ConnectionlessPopupManager.EnableWindow<NewStarJackpotSlicePopup>(QConsts.priority_new_star);

    public void FillWithSample() => LevelStars.Current.FillWithSample();

    protected override void OnEnable() => StartRoutine(Reveal(LevelStars.Current.Data));

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator Reveal(PlayerLevelStarData data)
    {
        var newest = data.collectedStars.Count - 1;
        var targetIndex = Array.IndexOf(data.wheelCoinOrdinals, newest);
        glowObject.SetActive(false);
        spinWheel.Show(data.WedgesWith(newest));
        if (targetIndex < 0) yield break;

        spinWheel.TurnTo(targetIndex);
        yield return Wait.Seconds(preDelay);
        spinWheel.Show(data.WedgesWith(newest + 1));
        spinWheel.TurnTo(targetIndex);
        spinWheel.view.dressing.ShowWin();
        glowObject.SetActive(true);
    }

    void OnInfoClicked() => PlayerLevelInfoPopup.Show();
}
