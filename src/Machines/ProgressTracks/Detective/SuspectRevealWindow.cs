/*
 * Plays the reveal of one suspect as a timed routine that starts when the window is enabled and
 * ends by switching off the window's own object. The starting total is worked out backwards from
 * the machine's final multiplier, so that it climbs to that figure as the cards turn. The routine
 * first hides the faces of the cards, then has each card fill itself in and show its face through
 * Turn.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Turns up a suspect's cards one by one, adds them to the multiplier, and gives the verdict. It closes by itself.</summary>
public sealed class SuspectRevealWindow : Component
{
    const float SecondsPerCard = 0.9f, SecondsToSeeCard = 0.5f, SecondsOfVerdict = 2.8f;

    public Sprite portrait;
    public Label nameLabel, multiplier, verdict;
    public RevealCard[] cards = [];
    public Waveform? cardSound, innocentSound;

    /// <summary>A reveal waits to be shown.</summary>
    public bool isDue { get; set; }

    protected override void OnEnable()
    {
        isDue = false;
        // Without a suspect for the free spins, or on another machine, no routine starts.
        if (SlotMachine.Current is PISlotMachine { freespinSuspect: { } suspect } machine) StartRoutine(Reveal(machine, suspect));
    }

    static string LootOf(PISlotMachine machine) => "loot_" + machine.missingItem.ToLowerInvariant();

    IEnumerator Reveal(PISlotMachine machine, Suspect suspect)
    {
        // Stops at the first result without a gain and ignores those after it: 2, 3, 0, 5 gives 2
        // and 3.
        var gains = suspect.revealGameResults.Select(Suspect.ResultMult).TakeWhile(gain => gain > 0).ToList();
        // caseClosedMult already holds the gains. With 12 and gains of 2 and 3 the count starts at
        // 7, then shows 9 and 12.
        var sum = machine.caseClosedMult - gains.Sum();
        (portrait.sprite, nameLabel.text, multiplier.text) = (SuspectCard.PortraitOf(suspect), suspect.name, CaseFile.Written(sum));
        verdict.text = Localization.Localize("case_searching");
        // Faces left on by an earlier reveal must go off, or Turn would switch on what is already
        // on and nothing would flip in.
        foreach (var card in cards) card.face.SetActive(false);

        for (var i = 0; i < gains.Count; i++)
        {
            yield return Wait.Seconds(SecondsPerCard);
            // Needs at least as many cards as gains.
            cards[i].Turn($"+{gains[i]}X");
            multiplier.text = CaseFile.Written(sum += gains[i]);
            SlotsSoundManager.PlaySound(cardSound, SoundCaps.Feature, false);
        }

        yield return Wait.Seconds(SecondsPerCard);
        var isGuilty = suspect == machine.guilty;
        // The card after the last gain tells the outcome: a picture without words for the guilty,
        // the alibi for others. If the gains fill all cards, the verdict text alone tells it.
        if (gains.Count < cards.Length) cards[gains.Count].Turn(isGuilty ? "" : Localization.Localize("case_alibi"), isGuilty ? LootOf(machine) : "");
        yield return Wait.Seconds(SecondsToSeeCard);
        verdict.text = Localization.Localize(isGuilty ? "case_verdict_guilty" : "case_verdict_innocent");
        if (isGuilty) SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        else SlotsSoundManager.PlaySound(innocentSound, SoundCaps.Feature, false);
        yield return Wait.Seconds(SecondsOfVerdict);
        Object.SetActive(false);
    }
}

/// <summary>One card of a reveal.</summary>
public sealed class RevealCard : Component
{
    /// <summary>It flips in whenever it is shown.</summary>
    public SceneObject face;

    /// <summary>Holds the words; long ones run up the card.</summary>
    public SceneObject paper;
    public Label words;

    /// <summary>The stolen piece, on the card that convicts.</summary>
    public Sprite loot;

    /// <summary>
    /// Fills the card before switching its face on, so that it flips in complete. Six characters or
    /// more are turned: "+10X" stays across, "+1000X" runs up.
    /// </summary>
    public void Turn(string text, string picture = "")
    {
        const int longestAcross = 5;

        words.text = text;
        loot.Object.SetActive(picture != "");
        if (picture != "") loot.sprite = picture;
        paper.LocalRotation = new(0, 0, text.Length > longestAcross ? 90 : 0);
        face.SetActive(true);
    }
}
