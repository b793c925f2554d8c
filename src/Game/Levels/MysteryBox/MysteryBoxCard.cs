/*
 * Deals, turns and reveals a single card, while the mini game decides what a tap means. Init grows
 * the card, and a tap then goes through OnClick to the game's Pick. FlipCard turns a card with
 * suspense and sound, RevealMe without; both share TurnOver, which swaps the question mark for the
 * number.
 */
using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>One card of the mystery box.</summary>
public sealed class MysteryBoxCard : Component
{
    const float SecondsToGrow = 0.25f, SecondsOfSuspense = 0.5f, SecondsOfHalfTurn = 0.13f, ShakeDegrees = 10, Pressed = 0.8f;

    public Label myNumberText;
    public Sprite goldSprite;
    public SceneObject questionMark;

    /// <summary>Holds all that is seen, and moves.</summary>
    public SceneObject body;

    public ParticleSystem sparks;
    public Waveform? goodSound, badSound;

    /// <summary>The tint of a card that scored nothing.</summary>
    public Color darkenColor = new(0.4f, 0.4f, 0.4f);

    /// <summary>
    /// Null until the card has finished growing. Until then OnUpdate keeps the button off and
    /// OnClick does nothing.
    /// </summary>
    MysteryBoxMiniGame? myMiniGame;

    public int myValue { get; private set; }

    public bool clicked { get; private set; }

    /// <summary>Deals the card after so many seconds.</summary>
    public void Init(int value, MysteryBoxMiniGame game, float delay)
    {
        myValue = value;
        myNumberText.ShowAmount(value, "0", suffix: "X");
        body.LocalScale = Vector3.Zero;
        body.ScaleTo(1, SecondsToGrow).Ease(Ease.BackOut).Delay(delay).Then(() => myMiniGame = game);
    }

    public void ShowFace()
    {
        clicked = true;
        questionMark.SetActive(false);
        goldSprite.Object.SetActive(true);
        myNumberText.Object.SetActive(true);
    }

    public IEnumerator FlipCard(bool counts)
    {
        // Set before the first wait, so that the button goes off while the card still shakes.
        clicked = true;
        body.ScaleTo(Pressed, SecondsOfSuspense);
        body.ShakeRotation(new(0, 0, ShakeDegrees), SecondsOfSuspense, fadeOut: false);
        yield return Wait.Seconds(SecondsOfSuspense);
        // The sound follows 0.76 seconds after the start: 0.5 of suspense and two half turns of
        // 0.13.
        yield return TurnOver(counts);
        SlotsSoundManager.PlaySFX(counts ? goodSound : badSound);
        if (counts) sparks.Play();
    }

    // a tap that turns no card isn't heard either
    protected override void OnUpdate() => Get<Button>()!.interactable = !clicked && myMiniGame is { IsOver: false };

    /// <summary>Shows what the player has left lying.</summary>
    public IEnumerator RevealMe() => TurnOver(counts: false);

    IEnumerator TurnOver(bool counts)
    {
        // Narrows the card to no width, as if seen from its edge, so that the faces change unseen.
        body.ScaleTo(new Vector3(0, 1, 1), SecondsOfHalfTurn);
        yield return Wait.Seconds(SecondsOfHalfTurn);
        ShowFace();
        if (!counts) goldSprite.color = myNumberText.color = darkenColor;
        // The shake doesn't fade out and may leave a tilt, which is cleared here before the card
        // widens again.
        body.LocalRotation = Vector3.Zero;
        body.ScaleTo(1, SecondsOfHalfTurn);
        yield return Wait.Seconds(SecondsOfHalfTurn);
    }

    void OnClick() => myMiniGame?.Pick(this);
}
