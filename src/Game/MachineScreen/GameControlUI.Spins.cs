using System.Globalization;

namespace Brightwin;

/// <summary>What the chrome does as spins start and end.</summary>
public sealed partial class GameControlUI
{
    /// <summary>Objects that are hidden while bonus spins run; without any, all that carry the marker.</summary>
    public List<HideDuringBonusSpins> hideDuringBonusSpins = [];

    /// <summary>Played when a paid spin starts.</summary>
    public ParticleSystem? particleBetExp;
    public ParticleSystem? particleBetExpPortrait;

    SceneObject? effectObjectBetExp;
    SceneObject? bonusSpinCount;
    Label? bonusSpinsRemainingLabel;

    /// <summary>Switches the counter of the bonus spins on in place of the controls that have no use meanwhile.</summary>
    public void BonusSpinMode(bool state)
    {
        if (bonusSpinCount == null)
        {
            D.LogClientError("default", "bonusSpinCount is null in GameControlUI");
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
            bonusSpinsRemainingLabel.text = Machine.GetTokenCount(SpinType.BONUS).ToString(CultureInfo.InvariantCulture);
    }

    void OnFreeSpinUI()
    {
        if (Machine.GetTokenCount(SpinType.BONUS) > 0) BonusSpinMode(true);
    }

    void OnSpinStarted()
    {
        if (Machine.spinType == SpinType.NORMAL && !FreeTimeBonusManager.CheckFreeSpin) CelebrateExperience();
        UpdateBonusSpinsText();
    }

    void CelebrateExperience()
    {
        var upright = particleBetExpPortrait != null && UISavedLayoutsManager.currentLayoutType == UISavedLayoutType.Portrait;
        var particles = upright ? particleBetExpPortrait : particleBetExp;
        if (particles != null) particles.Play();
        if (!upright && effectObjectBetExp != null) effectObjectBetExp.SetActive(true);
    }

    void OnSpinEnded()
    {
        if (Machine.spinType == SpinType.BONUS && Machine.GetTokenCount(SpinType.BONUS) < 1) BonusSpinMode(false);
    }
}
