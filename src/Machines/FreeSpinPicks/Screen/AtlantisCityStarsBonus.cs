using System.Collections;

namespace Brightwin.Machines;

/// <summary>Counts the stars of a round as they fly in from the reels, and at its end sends them on to its total.</summary>
public sealed class AtlantisCityStarsBonus : Component
{
    const float SecondsBetweenStars = 1.15f, SecondsBeforeResults = 1.5f;

    public Label freeSpinBonusLabel, starPayLabel;
    public SceneObject counter;
    public TweenScale pop;
    public CellFlights flights;

    /// <summary>Its flight is over before the next one begins.</summary>
    public Template<FlyingSticker> payingStar;

    public Waveform? paySound;

    FlyingSticker star;
    int shown, added;

    /// <summary>Stars whose pay the total on the screen still lacks.</summary>
    public int StarsLeftToAdd => Math.Max(atlantisMachine.totalFreespinBonusSymbols - added, 0);

    static AtlantisSlotMachine atlantisMachine => (AtlantisSlotMachine)SlotsEngine.Instance.machine;

    protected override void OnCreate() => star = payingStar.Copy(flights.Object);

    public void Show()
    {
        added = 0;
        ShowCount(0);
        starPayLabel.text = Localization.Localize("each_star_pays_x").Replace("{0}", atlantisMachine.PayOfStar.ToString(Game.numberFormatInt));
    }

    public IEnumerator Collect() => flights.Collect(SlotMachine.SYMBOL_MINIGAME, counter.Position, () => ShowCount(shown + 1));

    public void PlayAllBonusAnimation(Action then) => StartRoutine(PayStars(then));

    // goes by the clock, so that the round ends whatever becomes of a flight
    IEnumerator PayStars(Action then)
    {
        var total = FreeSpinUI.Instance!.freeSpinStatusBar!.spinsTotalWonLabel[0].Object;
        star.Object.SetLayer(flights.Object.Layer);

        for (var left = StarsLeftToAdd - 1; left >= 0; left--)
        {
            ShowCount(left);
            star.FlyTo(counter.Position, total.Position, AddStar);
            yield return Wait.Seconds(SecondsBetweenStars);
        }

        yield return Wait.Seconds(SecondsBeforeResults);
        then();
    }

    void AddStar()
    {
        added++;
        FreeSpinUI.Instance?.UpdateFreeSpinsPayout();
        SlotsSoundManager.PlaySound(paySound, SoundCaps.Feature, false);
    }

    void ShowCount(int stars)
    {
        shown = stars;
        freeSpinBonusLabel.text = stars.ToString();
        pop.Replay();
    }
}
