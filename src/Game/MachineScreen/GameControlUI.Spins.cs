using System.Globalization;

namespace Brightwin;

/// <summary>What the chrome does as spins start and end.</summary>
public sealed partial class GameControlUI
{
    /// <summary>Objects that are hidden while bonus spins run; without any, all that carry the marker.</summary>
    public List<HideDuringBonusSpins> hideDuringBonusSpins = [];

    /// <summary>Plays around the frame of the reels while free spins run.</summary>
    public WidgetTween? ReelsFrameFreeSpin;

    /// <summary>Sparkles with each paid spin; on a screen that is higher than wide the second one.</summary>
    public ParticleSystem? particleBetExp, particleBetExpPortrait;

    SceneObject? effectObjectBetExp;
    SceneObject? bonusSpinCount;
    Label? bonusSpinsRemainingLabel;

    /// <summary>Switches the counter of the bonus spins on in place of the controls that have no use meanwhile.</summary>
    public void BonusSpinMode(bool state)
    {
        if (bonusSpinCount == null)
        {
            D.LogClientError("bonusSpinCount is null in GameControlUI", Object);
            return;
        }

        if (hideDuringBonusSpins.Count == 0) hideDuringBonusSpins = Find.All<HideDuringBonusSpins>();
        foreach (var marker in hideDuringBonusSpins) marker.Object.SetActive(!state);
        DoubleUpOffer.Hide();
        bonusSpinCount.SetActive(state);
        UpdateBonusSpinsText();
    }

    public void UpdateBonusSpinsText()
    {
        if (bonusSpinsRemainingLabel != null)
            bonusSpinsRemainingLabel.text = SlotMachine.Current.GetTokenCount(SpinType.BONUS).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Plays the frame's tween on or back.</summary>
    public void TweenReelFrames(bool playDirection)
    {
        if (ReelsFrameFreeSpin != null) ReelsFrameFreeSpin.Play(playDirection);
    }

    /// <summary>Brings the lower bar back, whoever has locked it.</summary>
    public void FinishSpinResults()
    {
        LockStatusBar(ToggleStatusBarBase.ControlsType.BottomStatusBar, false);
        LockStatusBar(ToggleStatusBarBase.ControlsType.BetControls, false);
        ShowStatusBar(ToggleStatusBarBase.ControlsType.BottomStatusBar);
        TweenReelFrames(true);
    }

    void OnFreeSpinUI()
    {
        if (SlotMachine.Current.GetTokenCount(SpinType.BONUS) > 0) BonusSpinMode(true);
    }

    void CancelAutoSpinButton() => ButtonAutoSpin.Instance?.CancelAutoSpin();

    void OnSpinStarted()
    {
        if (SlotMachine.Current.spinType == SpinType.NORMAL) CelebrateBet();
        UpdateBonusSpinsText();
    }

    void CelebrateBet()
    {
        if (particleBetExpPortrait != null && UISavedLayoutsManager.currentLayoutType == UISavedLayoutType.Portrait) particleBetExpPortrait.Play();
        else if (particleBetExp != null) particleBetExp.Play();
        // the star flies to the level, which is on the upper bar
        if (!SlotsEngine.IsSpinFree && !IsTopBarAway) effectObjectBetExp?.SetActive(true);
    }

    void OnSpinEnded()
    {
        var machine = SlotMachine.Current;
        if (machine.spinType == SpinType.BONUS && machine.GetTokenCount(SpinType.BONUS) < 1) BonusSpinMode(false);
    }
}
