/*
 * Shows the mystery box's meter in one of three states, which OnEnable picks from the stored
 * record: a won reward goes before a box to open, and plain progress is left when neither waits.
 * Progress and a finished collection close by themselves and then call OfferWhatIsDue, which can
 * bring the meter back for what still waits; a box hands over to the card game. SevenFillEffect
 * supplies the steps of the filling, but the window runs them as its own routine, so they stop
 * when it closes.
 */
using System.Collections;
using System.Numerics;
using static Brightwin.MysteryBoxController;

namespace Brightwin;

/// <summary>The meter of three sevens. It shows the way to the next box, opens one that is due, and pays what its cards have won.</summary>
public sealed class MysteryBoxProgressUpdate : Component, HasSample
{
    const float SecondsOfProgress = 5, SecondsOfCountDown = 2, SecondsAfterCountDown = 1;

    public SevenFillEffect[] mySevens = [];
    public SceneObject progressText, openText, collectText, collectButton, collectedMark;
    public Label finalRewardText;

    public void FillWithSample() => MysteryBoxRecord.Current.boxesDue = 1;

    protected override void OnEnable()
    {
        // Must come before the closing: OfferWhatIsDue goes by the same flag, and would show a
        // progress view again and again while it stayed set.
        NoteSevensTold();
        var isProgress = !IsBoxDue && !IsRewardDue;
        progressText.SetActive(isProgress);
        openText.SetActive(IsBoxDue && !IsRewardDue);
        collectText.SetActive(IsRewardDue);
        collectButton.SetActive(true);
        finalRewardText.Object.SetActive(true);
        collectedMark.SetActive(false);
        finalRewardText.ShowAmount(Reward);

        // Index of the seven that fills now. At level 27 SevensAt gives (30 / 10 + 1) % 3 + 1 = 2,
        // so the index is 1: the first seven starts full, the second fills and the third stays
        // empty.
        var newest = (isProgress ? SevensAt(App.Player.level) : Sevens) - 1;
        foreach (var (i, seven) in mySevens.Index()) seven.SetFill(i < newest || IsRewardDue ? 1 : 0);
        StartRoutine(mySevens[newest].FillImage());
        if (isProgress) StartRoutine(WaitThenClose(SecondsOfProgress));
    }

    protected override void OnDisable() => StopAllRoutines();

    void OnOpenClicked()
    {
        OpenMiniGame();
        Object.SetActive(false);
    }

    void OnCollectClicked()
    {
        if (!IsRewardDue) return;
        collectButton.SetActive(false);
        // The amount is read before the payment, since CollectReward zeroes the multiplier and
        // Reward with it.
        StartRoutine(CountDown(Reward));
        CoinsEffects.Collect(finalRewardText.Object, CollectReward);
    }

    IEnumerator CountDown(decimal reward)
    {
        for (var left = SecondsOfCountDown; left > 0; left -= Time.Delta)
        {
            finalRewardText.ShowAmount(reward * (decimal)(left / SecondsOfCountDown));
            yield return null;
        }
        finalRewardText.Object.SetActive(false);
        collectedMark.SetActive(true);
        yield return WaitThenClose(SecondsAfterCountDown);
    }

    IEnumerator WaitThenClose(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Object.SetActive(false);
        // Comes after the closing because it may enable this same window. No yield may stand
        // between the two, as OnDisable stops the routines.
        OfferWhatIsDue();
    }
}

/// <summary>One seven of the meter: it trembles as it fills up, and then swells.</summary>
public sealed class SevenFillEffect : Component
{
    const float SecondsToFill = 2, Tremble = 7, Swell = 0.25f, SecondsOfSwell = 0.5f;

    public Sprite foregroundImage;

    /// <summary>Holds both pictures, and moves.</summary>
    public SceneObject body;

    /// <summary>Rise with the fill.</summary>
    public ParticleSystem edgeSparks;

    public ParticleSystem sparks;
    public Waveform? fullSound;

    public void SetFill(float fillAmount)
    {
        foregroundImage.fill = fillAmount;
        body.LocalPosition = Vector3.Zero;
    }

    public IEnumerator FillImage()
    {
        for (var fill = foregroundImage.fill; fill < 1; fill += Time.Delta / SecondsToFill)
        {
            foregroundImage.fill = fill;
            edgeSparks.Object.LocalPosition = new(0, (fill - 0.5f) * foregroundImage.Size.Y, 0);
            edgeSparks.Play();
            body.LocalPosition = new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), 0) * Tremble * fill;
            yield return null;
        }
        // The loop leaves the last fill below 1 and the body off its centre; this sets both right.
        SetFill(1);
        edgeSparks.Stop();
        sparks.Play();
        SlotsSoundManager.PlaySFX(fullSound);
        body.PunchScale(new(Swell), SecondsOfSwell, vibrato: 3);
    }
}
