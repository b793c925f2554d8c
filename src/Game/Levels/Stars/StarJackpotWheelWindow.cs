using System.Collections;

namespace Brightwin;

/// <summary>The star wheel: locked until the run's last level, then to be spun, then with its prize. It is made anew for each showing.</summary>
public sealed class StarJackpotWheelWindow : FrameSkipper, HasSample
{
    const float SecondsOnWedge = 1, SecondsToWinSound = 0.3f, SecondsOfCollecting = 3.5f;

    public StarJackpotSpinWheel spinWheel;
    public StarJackpotInfoToggle[] togglesGroup = [];
    public SceneObject wheelGroup, rewardGroup, levelStarGroup, closeButton, infoButton;
    public Button spinButton, collectButton;

    /// <summary>The level of the next spin.</summary>
    public Label levelLabel;

    /// <summary>What was won.</summary>
    public Sprite rewardSprite;

    public Headline title;
    public Label amountLabel;
    public ParticleSystem collectParticles;
    public Waveform? winSound_small, winSound_big;

    /// <summary>The level of the next spin, the stars on the wheel, and its best prize, with which all others rise and fall.</summary>
    (int NextSpin, int Stars, decimal Best) shown;

    static LevelStars Stars => LevelStars.Current;

    static (int, int, decimal) Present =>
        (NextSpin, Stars.Data.collectedStars.Count, StarJackpotEconomy.GetBoostedReward(StarRewardType.MEGA_STAR));

    static int NextSpin => (App.Player.level / StarJackpotEconomy.LevelsInRun + 1) * StarJackpotEconomy.LevelsInRun;

    public static void Show(int priority = WindowAttributes.DefaultPriorityIndex) => ConnectionlessPopupManager.EnableWindow<StarJackpotWheelWindow>(priority);

    public void FillWithSample() => Stars.FillWithSample();

    protected override void OnEnable()
    {
        Stars.ValidateStars();
        ShowWheel();
        levelStarGroup.SetActive(!Stars.IsWheelWaiting);
        closeButton.SetActive(!Stars.IsWheelWaiting);
        spinButton.Object.SetActive(Stars.Data.spinAvailable);
        if (Stars.Data.rewardReady) SetupCollectRewardView(Stars.Data.wheelRewardToCollect!);
    }

    // stars and perks may run out over the open window, the reels bring a level under it, and the server may change the prizes
    protected override void UpdateLogic()
    {
        // another progress in the player's place has neither this spin nor its prize
        if (!closeButton.ActiveSelf && collectButton.interactable && !Stars.IsWheelWaiting) FinishCollecting();
        else if (wheelGroup.ActiveSelf && spinButton.interactable && Present != shown) ShowWheel();
    }

    void ShowWheel()
    {
        shown = Present;
        spinWheel.Show(Stars.WedgeData);
        levelLabel.ShowAmount(shown.NextSpin, "0");
        foreach (var toggle in togglesGroup) toggle.ShowPrize();
    }

    void SetupCollectRewardView(WheelWedgeReward reward)
    {
        foreach (var toggle in togglesGroup) toggle.ShowResult(reward);
        wheelGroup.SetActive(false);
        spinButton.Object.SetActive(false);
        infoButton.SetActive(false);
        rewardGroup.SetActive(true);

        var look = StarLook.Of(reward.starType);
        rewardSprite.sprite = reward.isStarReward ? look.BigStar : "credits_6";
        title.Show(reward.isStarReward ? look.JackpotName : Localization.Localize("reward_upper"), title.face);
        amountLabel.ShowAmount(reward.amount);
        SlotsSoundManager.PlaySFX(reward.isStarReward ? winSound_big : winSound_small, delay: SecondsToWinSound);
    }

    void OnInfoClicked() => PlayerLevelInfoPopup.Show();

    void OnSpinClicked()
    {
        if (!spinButton.interactable) return;
        spinButton.interactable = false;
        infoButton.SetActive(false);
        StartRoutine(Spin(Stars.SpinWheel()));
    }

    IEnumerator Spin(int index)
    {
        spinWheel.view.Spin(index);
        yield return Wait.While(() => spinWheel.view.IsSpinning);
        Stars.SetRewardReady();
        yield return Wait.Seconds(SecondsOnWedge);
        SetupCollectRewardView(Stars.Data.wheelRewardToCollect!);
    }

    void OnCollectClicked()
    {
        if (!collectButton.interactable) return;
        collectButton.interactable = false;
        CoinsEffects.Collect(amountLabel.Object, Stars.CollectStarJackpotReward);
        collectParticles.Play();
        CallLater(nameof(FinishCollecting), SecondsOfCollecting);
    }

    void FinishCollecting() => Object.SetActive(false);
}

/// <summary>Explains stars and wheel, over the window that asks for it.</summary>
public sealed class PlayerLevelInfoPopup : Component
{
    public static void Show() => ConnectionlessPopupManager.EnableWindow<PlayerLevelInfoPopup>(0, queue: false);
}
