using static Brightwin.DoubleUpState;

namespace Brightwin;

/// <summary>One card of the gamble. It lies face up unless it is played from its back.</summary>
public sealed class DoubleUpCard : Component
{
    public Sprite cardFront;
    public Animator anim;

    public int cardSuit { get; private set; }

    public void changeCardSuit(int suit)
    {
        cardSuit = suit;
        cardFront.sprite = suit switch
        {
            SPADE => "cardSpade_persp",
            HEART => "cardHeart_persp",
            CLUB => "cardClub_persp",
            _ => "cardDiamond_persp",
        };
    }

    /// <summary>Shows its back, trembles, and turns over.</summary>
    public void PlayFlipAnimation() => anim.SetTrigger("flip");
}
