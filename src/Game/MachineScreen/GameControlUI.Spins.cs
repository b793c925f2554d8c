using System.Globalization;

namespace Brightwin;

/// <summary>What the chrome does as spins start and end.</summary>
public sealed partial class GameControlUI
{
    /// <summary>Objects that are hidden while bonus spins run; without any, all that carry the marker.</summary>
    public List<HideDuringBonusSpins> hideDuringBonusSpins = [];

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

    void OnSpinStarted()
    {
        if (Machine.spinType == SpinType.NORMAL && !FreeTimeBonusManager.CheckFreeSpin && effectObjectBetExp != null) effectObjectBetExp.SetActive(true);
        UpdateBonusSpinsText();
    }

    void OnSpinEnded()
    {
        if (Machine.spinType == SpinType.BONUS && Machine.GetTokenCount(SpinType.BONUS) < 1) BonusSpinMode(false);
    }
}
