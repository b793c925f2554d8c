using System.Collections;

namespace Brightwin;

/// <summary>The rule of the box's cards: each counts while it is higher than the one before; a lower one or the highest ends the game.</summary>
public sealed class RisingCards
{
    public const int Highest = 7;

    int highestCardUnlockedSoFar;

    public int curMulti { get; private set; }

    public bool IsOver { get; private set; }

    /// <summary>True when the card counts.</summary>
    public bool ClickCard(int cardValue)
    {
        var counts = cardValue > highestCardUnlockedSoFar;
        IsOver = !counts || cardValue == Highest;
        if (!counts) return false;
        highestCardUnlockedSoFar = cardValue;
        curMulti += cardValue;
        return true;
    }
}

/// <summary>The card game of the mystery box. It is made anew for each box.</summary>
public sealed class MysteryBoxMiniGame : Component, HasSample
{
    const float SecondsBetweenCards = 0.15f, SecondsBeforeReveal = 0.6f, SecondsAfterReveal = 1.2f;

    readonly RisingCards picks = new();

    public MysteryBoxCard[] myBoxCards = [];
    public Label rewardText, multiText;

    /// <summary>For the staff.</summary>
    public SceneObject revealAllHackButton;

    int shownMulti;

    public bool IsOver => picks.IsOver;

    public void FillWithSample() => MysteryBoxRecord.Current.boxesDue = 1;

    public void Pick(MysteryBoxCard card)
    {
        if (IsOver || card.clicked) return;
        var counts = picks.ClickCard(card.myValue);
        if (IsOver)
        {
            MysteryBoxController.GetFinalMulti(picks.curMulti);
            // within the tap: so the reward comes right after the cards, whatever else waits
            MysteryBoxController.OfferWhatIsDue();
        }
        else
        {
            MysteryBoxController.KeepTurned(card.myValue);
        }
        StartRoutine(Turn(card, counts, IsOver));
    }

    protected override void OnEnable()
    {
        rewardText.ShowAmount(MysteryBoxController.BeginCards());
        revealAllHackButton.SetActive(CompanyDevices.CompanyDevice);
        var record = MysteryBoxRecord.Current;
        foreach (var (i, value) in record.cards.Index()) myBoxCards[i].Init(value, this, i * SecondsBetweenCards);
        foreach (var card in myBoxCards.Where(card => record.turned.Contains(card.myValue)).OrderBy(card => card.myValue))
        {
            picks.ClickCard(card.myValue);
            card.ShowFace();
        }
        shownMulti = picks.curMulti;
        UpdateMulti();
    }

    IEnumerator Turn(MysteryBoxCard card, bool counts, bool isLast)
    {
        yield return card.FlipCard(counts);
        if (counts) shownMulti += card.myValue;
        UpdateMulti();
        if (!isLast) yield break;

        yield return Wait.Seconds(SecondsBeforeReveal);
        foreach (var left in myBoxCards.Where(other => !other.clicked).OrderBy(other => other.myValue)) yield return left.RevealMe();
        yield return Wait.Seconds(SecondsAfterReveal);
        Object.SetActive(false);
    }

    void UpdateMulti() => multiText.ShowAmount(shownMulti, "0", suffix: "X");

    void RevealAllHack()
    {
        foreach (var card in myBoxCards) card.myNumberText.Object.SetActive(true);
    }
}
