using System.Collections;

namespace Brightwin.Machines;

/// <summary>The wheel that turns until the player stops it. Its prize lies on the first wedge, among others in a new order each time.</summary>
public sealed class ZadovivavIdedePopup : BonusWheelPopup
{
    const int NO_OF_WEDGES = 20, STOP_AT_WEDGE = 0;
    const float SecondsOnWedge = 0.7f, SecondsOfCoins = 2;

    public StoppableWheelManager wheel;

    /// <summary>The button and the words that ask for it.</summary>
    public SceneObject stopButton;

    public ParticleSystem fallingCoinsEffect;

    /// <summary>The prize, then other amounts of the wheel; the last of its list shows only when it is won.</summary>
    public static decimal[] GetWheelValues(ZadovivavIdedeSlotMachine machine)
    {
        var prize = machine.minigameHitCreditValue;
        var decoys = machine.wheelValues.SkipLast(1).Select(value => value * machine.wheelValueMult).Where(amount => amount != prize).ToList();
        var amounts = new decimal[NO_OF_WEDGES];
        amounts[STOP_AT_WEDGE] = prize;

        for (var wedge = STOP_AT_WEDGE + 1; wedge < amounts.Length; wedge++)
        {
            var drawn = Chance.Range(0, decoys.Count);
            amounts[wedge] = decoys[drawn];
            decoys.RemoveAt(drawn);
        }

        return amounts;
    }

    public void onStopClicked() => stopButton.SetActive(false);

    /// <summary>Celebrates any amount, as it does the prize.</summary>
    public void PlayWin(decimal amount) => StartRoutine(DoEffect(amount));

    protected override ZadovivavIdedeSlotMachine MakeSampleMachine() => new();

    protected override IEnumerator Play()
    {
        if (wheel.wedgeDataList.Count == 0) wheel.Initialize(GetWheelValues(Machine), "");
        else wheel.UpdateData(GetWheelValues(Machine), "");

        fallingCoinsEffect.Clear();
        stopButton.SetActive(true);
        wheel.Spin(STOP_AT_WEDGE);
        while (stopButton.ActiveSelf) yield return null;

        wheel.Stop(STOP_AT_WEDGE);
        while (wheel.isSpinning) yield return null;
        yield return Wait.Seconds(SecondsOnWedge);
        yield return StartRoutine(DoEffect(Prize));
    }

    IEnumerator DoEffect(decimal amount)
    {
        ShowWinAmount(amount);
        yield return Wait.Seconds(winAmountLabel.countDuration);
        fallingCoinsEffect.Play();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return Wait.Seconds(SecondsOfCoins);
        fallingCoinsEffect.Stop();
    }

    protected override void TellWin(ZadovivavIdedeSlotMachine played)
    {
        base.TellWin(played);
        ZadovivavIdedeReelsHandler.MarkWheelCell(played, played.minigameHitCreditValue);
    }
}
