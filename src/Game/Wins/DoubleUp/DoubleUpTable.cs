using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>The cards of the gamble: the deck on which each is turned over, and the row of the last five.</summary>
public sealed class DoubleUpTable : Component
{
    const int RowLength = 5;
    const float FlipSeconds = 0.85f, MoveSeconds = 0.3f;

    /// <summary>The middle of the row.</summary>
    public SceneObject cardParent;

    public SceneObject spawnPoint;
    public Template<DoubleUpCard> cardPrefab;
    public Waveform? cardDrawnSound;

    /// <summary>From the middle of the row's first card to that of its last.</summary>
    public float MAX_LENGTH = 200;

    /// <summary>Size of a card in the row, and on the deck.</summary>
    public float cardsScale = 1, cardScale = 1.13f;

    readonly List<DoubleUpCard> cards = [];

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<DoubleUpCard> Cards => cards;

    /// <summary>Begins with a row of cards that mean nothing.</summary>
    public void randomCardsOut()
    {
        foreach (var card in cards) card.Object.Destroy();
        cards.Clear();
        for (var place = 0; place < RowLength; place++)
        {
            var card = addCard(DoubleUpState.AnyCard()).Object;
            (card.LocalPosition, card.LocalScale) = (PlaceInRow(place), new(cardsScale));
        }
    }

    /// <summary>Lays a card on the deck and waits until it has turned over.</summary>
    public IEnumerator Deal(int suit)
    {
        var card = addCard(suit);
        (card.Object.Position, card.Object.LocalScale) = (spawnPoint.Position, new(cardScale));
        card.PlayFlipAnimation();
        SlotsSoundManager.PlaySFX(cardDrawnSound);
        yield return Wait.Seconds(FlipSeconds);
    }

    /// <summary>The dealt card joins the row, and the oldest leaves it.</summary>
    public IEnumerator ClearDeck()
    {
        cards[0].Object.ScaleTo(0, MoveSeconds).Then(cards[0].Object.Destroy);
        cards.RemoveAt(0);
        for (var place = 0; place < cards.Count; place++)
        {
            cards[place].Object.MoveLocalTo(PlaceInRow(place), MoveSeconds);
            cards[place].Object.ScaleTo(cardsScale, MoveSeconds);
        }
        yield return Wait.Seconds(MoveSeconds);
    }

    DoubleUpCard addCard(int suit)
    {
        var card = cardPrefab.Copy(cardParent);
        card.changeCardSuit(suit);
        cards.Add(card);
        return card;
    }

    Vector3 PlaceInRow(int place) => new(MAX_LENGTH * (place / (RowLength - 1f) - 0.5f), 0, 0);
}
