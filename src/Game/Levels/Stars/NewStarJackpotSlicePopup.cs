using System.Collections;

namespace Brightwin;

/// <summary>Shows on the star wheel how the newest star takes the place of a coin wedge.</summary>
public sealed class NewStarJackpotSlicePopup : FrameSkipper, HasSample, HasEnd
{
    public StarJackpotSpinWheel spinWheel;
    public StarJackpotInfoToggle[] togglesGroup = [];

    /// <summary>Comes with the new wedge.</summary>
    public SceneObject glowObject;

    /// <summary>Seconds in which the old wedge is seen.</summary>
    public float preDelay = 0.8f;

    (int Stars, decimal Best) shown;

    static (int Stars, decimal Best) Present =>
        (LevelStars.Current.Data.collectedStars.Count, StarJackpotEconomy.GetBoostedReward(StarRewardType.MEGA_STAR));

    /// <summary>The day of the stars may end before its turn, or over the open window.</summary>
    public bool IsOver => Present.Stars == 0;

    public static void Show() => ConnectionlessPopupManager.EnableWindow<NewStarJackpotSlicePopup>(QConsts.priority_new_star);

    public void FillWithSample() => LevelStars.Current.FillWithSample();

    protected override void OnEnable() => ShowSlice();

    protected override void OnDisable() => StopAllRoutines();

    // the boost of the prizes may end
    protected override void UpdateLogic()
    {
        if (Present != shown) ShowSlice();
    }

    void ShowSlice()
    {
        shown = Present;
        StopAllRoutines();
        foreach (var toggle in togglesGroup) toggle.ShowPrize();
        StartRoutine(Reveal(LevelStars.Current.Data));
    }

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
