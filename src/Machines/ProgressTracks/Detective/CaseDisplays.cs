using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows something of the case, when it comes up and on "ShowCase".</summary>
public abstract class CaseDisplay : Component
{
    protected static PISlotMachine Case => (PISlotMachine)SlotMachine.Current;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(ShowCase));

    protected override void OnStart() => ShowCase();

    protected abstract void ShowCase();
}

/// <summary>What is missing from where, and what the reveals have brought so far.</summary>
public sealed class CaseFile : CaseDisplay
{
    public Label number, story, multiplier;

    protected override void ShowCase()
    {
        number.text = Localization.Localize(Case.inCaseClosedBonus ? "case_closed" : "case_number").Replace("{0}", Case.caseNumber.ToString());
        story.text = Localization.Localize("case_story").Replace("{0}", Case.missingItem).Replace("{1}", Case.missingLocation);
        multiplier.text = Written(Case.caseClosedMult);
    }

    public static string Written(decimal multiplier) => multiplier > 0 ? multiplier + "X" : "–";
}

/// <summary>The four suspects above the reels.</summary>
public sealed class SuspectLineup : CaseDisplay
{
    public SuspectCard[] cards = [];
    public CellFlights flights;

    /// <summary>Lets what the spin has found fly to the card of the round's suspect.</summary>
    public IEnumerator BringEvidence()
    {
        var suspect = Case.freespinSuspect!;
        var card = cards[Array.IndexOf(Case.suspectList, suspect)];
        foreach (var (symbol, cell) in Case.newEvidence)
        {
            flights.StickerOf(cell).ShowSymbol(symbol);
            flights.FlyOut(cell, card.clues[Array.IndexOf(suspect.evidence, symbol)].Object.Position, ShowCase);
        }
        return flights.AwaitArrivals();
    }

    protected override void ShowCase()
    {
        var inRound = FreeSpinUI.Instance is { status: FreeSpinStatus.WaitingForUserToStartFreespins or FreeSpinStatus.InProgress };
        foreach (var (card, suspect) in cards.Zip(Case.suspectList)) card.Show(suspect, inRound && suspect == Case.freespinSuspect, suspect == Case.guilty);
    }
}

/// <summary>A suspect's face and name, the evidence against him, and the verdict once he is revealed.</summary>
public sealed class SuspectCard : Component
{
    public Sprite portrait;
    public Label nameLabel;
    public Sprite[] clues = [];
    public SceneObject spotlight, evidence, guiltyStamp, innocentStamp;
    public Color notFound = new(0.42f, 0.36f, 0.32f, 0.75f);

    public static string PortraitOf(Suspect suspect) => "suspect_" + Math.Max(0, PISlotMachine.suspectNames.ToList().IndexOf(suspect.name));

    public void Show(Suspect suspect, bool isInvestigated, bool isGuilty)
    {
        (portrait.sprite, nameLabel.text) = (PortraitOf(suspect), suspect.name);
        for (var i = 0; i < clues.Length; i++)
            (clues[i].sprite, clues[i].color) = ("clue_" + suspect.evidence[i], suspect.evidenceGot[i] ? Color.White : notFound);
        spotlight.SetActive(isInvestigated);
        evidence.SetActive(!suspect.revealed);
        guiltyStamp.SetActive(suspect.revealed && isGuilty);
        innocentStamp.SetActive(suspect.revealed && !isGuilty);
    }
}
