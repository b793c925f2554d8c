/*
 * Shows one won card from the list that ScratchCardHandler keeps and sees that it is paid.
 * OnEnable takes the oldest waiting card and SetUpScratcher resets the window for it; the first
 * tap runs Scratch, which uncovers the collect button, and that button pays and closes the window
 * after a delay. If the window goes away earlier, OnDisable or OnDroppedFromQueue pays instead.
 * Paying takes the card off the list, so these ways can overlap without paying twice.
 */
using System.Collections;

namespace Brightwin;

/// <summary>The scratch card: a tap rubs off its foil, and a second one collects what lies under it.</summary>
public sealed class SimpleScratchCard : Component, DroppableWindow
{
    const float SecondsToScratch = 0.5f, SecondsToClose = 2.35f;

    /// <summary>
    /// Set only while a card is on display; null tells OnDisable that there is nothing to pay.
    /// </summary>
    WonScratchCard? card;

    public Color[] scratcherBackgroundColor = [];
    public Sprite scratchBackground, foil;
    public TickUpLabel rewardLabel;
    public Button collectButton;
    public SceneObject scratchButtonLabel, scratchedGroup, collectCoinsEffectTransform;

    /// <summary>The amount with its name; gone once it has counted down.</summary>
    public SceneObject reward;

    /// <summary>Takes the amount's place from then on.</summary>
    public SceneObject collectedMark;

    /// <summary>Moves along the edge of the foil.</summary>
    public SceneObject scratcher;

    public ParticleSystem confettiParticleSystem, valueCountdownParticles;

    protected override void OnCreate() => rewardLabel.onComplete = HideReward;

    protected override void OnEnable()
    {
        if (ScratchCardHandler.Current.Waiting is [var oldest, ..]) SetUpScratcher(oldest);
        else Close();
    }

    /// <summary>A player who leaves the store without scratching loses nothing.</summary>
    public void OnDroppedFromQueue()
    {
        if (ScratchCardHandler.Current.Waiting is [var oldest, ..]) ScratchCardHandler.Current.PayUnscratched(oldest);
    }

    protected override void OnDisable()
    {
        // Drops a pending Close, which could otherwise shut the window on the next card.
        CancelCalls();
        // On quitting, an unpaid card stays in the waiting list.
        if (card is not null && !Quitting.HasBegun)
        {
            // An active scratchedGroup means the foil was tapped, so no toast is needed. After a
            // collect this Pay finds the card gone and returns false.
            if (scratchedGroup.ActiveSelf) ScratchCardHandler.Current.Pay(card);
            else ScratchCardHandler.Current.PayUnscratched(card);
        }
        card = null;
    }

    void SetUpScratcher(WonScratchCard won)
    {
        card = won;
        reward.SetActive(true);
        collectedMark.SetActive(false);
        rewardLabel.ShowAtOnce(card.amount);
        scratchBackground.color = scratcherBackgroundColor[Chance.Range(0, scratcherBackgroundColor.Length)];
        collectButton.interactable = true;
        collectButton.Object.SetActive(false);
        scratchedGroup.SetActive(false);
        scratcher.SetActive(false);
        scratchButtonLabel.SetActive(true);
        foil.fill = 1;
        confettiParticleSystem.Stop();
        confettiParticleSystem.Clear();
    }

    void ScratchButtonOnClick()
    {
        if (!scratchedGroup.ActiveSelf) StartRoutine(Scratch());
    }

    IEnumerator Scratch()
    {
        scratchButtonLabel.SetActive(false);
        scratchedGroup.SetActive(true);
        scratcher.SetActive(true);
        while (foil.fill > 0)
        {
            // A frame of 0.1 s takes off 0.2; the floor of 0 ends the loop.
            foil.fill = Math.Max(0, foil.fill - Time.Delta / SecondsToScratch);
            // Runs from half the foil's width right of centre to half left: for a width of 200,
            // from 100 to -100.
            scratcher.LocalPosition = new((foil.fill - 0.5f) * foil.Size.X, 0, 0);
            yield return null;
        }
        scratcher.SetActive(false);
        collectButton.Object.SetActive(true);
    }

    void CollectButtonOnClick()
    {
        collectButton.interactable = false;
        if (card!.kind == ScratchCardType.FREE_CREDITS_8) confettiParticleSystem.Play();
        rewardLabel.TickTo(0, options: TickOptions.TickDownOnly);
        // Paid before the countdown ends, so closing early costs nothing.
        ScratchCardHandler.Current.Pay(card!);
        StoreViewUI.GetInstance().PlayCoinEffects(collectCoinsEffectTransform);
        CallLater(nameof(Close), SecondsToClose);
    }

    void HideReward()
    {
        reward.SetActive(false);
        collectedMark.SetActive(true);
        valueCountdownParticles.Play();
    }

    void Close() => Object.SetActive(false);
}
