/*
 * Lets the player pick a bundle of free spins and plays the reveal. OnEnable resets the cards each
 * time the window opens; Choose locks the window, hands the pick to the engine and starts Reveal,
 * which ends by hiding the window. The machine holds the bundles and the final choice, and
 * BundleCard merely draws what it is given.
 */
using System.Collections;
using static Brightwin.Machines.ZadidezozIzurSlotMachine;

namespace Brightwin.Machines;

/// <summary>Offers the four bundles of free spins. The mystery runs through what it may be before it shows what it is.</summary>
public sealed class BundleChoiceWindow : Component
{
    const int MysteryOutcomes = 9, Teases = 12;
    const float SecondsPerTease = 0.1f, SecondsShown = 1.2f;

    public BundleCard[] bundles;

    static ZadidezozIzurSlotMachine Machine => (ZadidezozIzurSlotMachine)SlotMachine.Current;

    protected override void OnEnable()
    {
        Get<Panel>()!.interactable = true;
        for (var i = 0; i < bundles.Length; i++)
        {
            bundles[i].Offer();
            // Indexes below MYSTERY are the plain bundles. The mystery card gets null and so tells
            // nothing yet.
            bundles[i].Show(i < (int)BonusGameBundle.MYSTERY ? Machine.BundleAt(i) : null);
        }
    }

    public void Choose(int bundle)
    {
        // Drops a press that comes when the machine is not waiting for a choice.
        if (!Machine.awaitsChoice) return;
        Get<Panel>()!.interactable = false;
        // Handed over before Reveal starts, because Reveal ends on Machine.bonusGameChoice, and
        // for a plain bundle it reads that without any teases before it.
        SlotsEngine.Instance.ChooseAfterSpin(() => Machine.ChooseBonusGame((BonusGameBundle)bundle));
        foreach (var card in bundles) card.Decide(isChosen: card == bundles[bundle]);
        StartRoutine(Reveal(bundles[bundle], bundle == (int)BonusGameBundle.MYSTERY ? Teases : 0));
    }

    IEnumerator Reveal(BundleCard card, int teases)
    {
        // The offset 4 * i % 9 runs 0, 4, 8, 3, 7, 2, 6, 1, 5, so nine steps pass through each
        // outcome once, and the last three of the twelve begin again.
        for (var i = 0; i < teases; i++)
        {
            // steps of four change both numbers each time
            card.Show(Machine.BundleAt((int)BonusGameBundle.MYSTERY + 4 * i % MysteryOutcomes));
            SlotsSoundManager.PlaySFX(MachineSoundNormalType.symbolLocked);
            yield return Wait.Seconds(SecondsPerTease);
        }
        card.Show(Machine.BundleAt(Machine.bonusGameChoice));
        card.burst.Play();
        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("expandingSound"));
        yield return Wait.Seconds(SecondsShown);
        Object.SetActive(false);
    }
}

/// <summary>One bundle on offer: its spins, a picture of its board, and its ways.</summary>
public sealed class BundleCard : Component
{
    public Label spinsLabel, rowsLabel, waysLabel;

    /// <summary>The boards of five, six and seven rows.</summary>
    public SceneObject[] boards;

    public SceneObject mystery;
    public ParticleSystem burst;

    public void Offer() => Look(1, 1);

    public void Decide(bool isChosen) => Look(isChosen ? 1.08f : 0.92f, isChosen ? 1 : 0.35f);

    /// <summary>Without a bundle the card keeps its secret.</summary>
    public void Show((int Spins, int Rows)? bundle)
    {
        // Boards are matched from the tallest down: with three boards and a tallest height of 7,
        // the first stands for 7 - 3 + 1 + 0 = 5 rows. A null bundle matches none, so all are
        // hidden.
        mystery.SetActive(bundle is null);
        for (var i = 0; i < boards.Length; i++) boards[i].SetActive(bundle?.Rows == TallestHeight - boards.Length + 1 + i);
        if (bundle is not var (spins, rows))
        {
            spinsLabel.text = Localization.Localize("bundle_any_spins");
            rowsLabel.text = Localization.Localize("bundle_mystery");
            waysLabel.text = Localization.Localize("bundle_any_rows");
            return;
        }
        spinsLabel.text = spins.ToString();
        rowsLabel.text = Localization.Localize("board_x_rows").Replace("{0}", rows.ToString());
        waysLabel.text = Localization.Localize("board_x_ways").Replace("{0}", WaysAt(rows).ToString());
    }

    void Look(float scale, float alpha)
    {
        Object.ScaleTo(scale, 0.2f);
        Get<Panel>()!.alpha = alpha;
    }
}
