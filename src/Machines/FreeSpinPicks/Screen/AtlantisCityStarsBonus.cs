using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Counts the stars of a round as they fly in from the reels, and at its end sends them on to its total.</summary>
public sealed class AtlantisCityStarsBonus : Component
{
    /// <summary>Seconds from one paying star to the next are duration and extraWaitBetween, from the last to the results duration and delay.</summary>
    public float duration = 1, delay = 0.5f, extraWaitBetween = 0.15f;

    /// <summary>Lets one star fly as if it paid, for a look at its way.</summary>
    public bool test;

    public Label freeSpinBonusLabel, starPayLabel;
    public SceneObject counter;
    public TweenScale pop;
    public CellFlights flights;

    /// <summary>Its flight is over before the next one begins.</summary>
    public Template<FlyingSticker> payingStar;

    public Waveform? paySound;

    public AtlantisCityResults results;

    const float LongestCollection = 3;

    FlyingSticker star;
    Routine? collection;
    int shown, added;

    /// <summary>Remembered, for stars still fly when the next machine has become the current one.</summary>
    AtlantisSlotMachine atlantisMachine;

    /// <summary>Stars whose pay the total on the screen still lacks.</summary>
    public int StarsLeftToAdd => Math.Max(atlantisMachine.totalFreespinBonusSymbols - added, 0);

    static Vector3 Total => FreeSpinUI.Instance!.freeSpinStatusBar!.spinsTotalWonLabel[0].Object.Position;

    protected override void OnCreate()
    {
        atlantisMachine = (AtlantisSlotMachine)SlotMachine.Current;
        star = payingStar.Copy(flights.Object);
        NotificationCenter.Observe(this, nameof(OnSpinEnded), nameof(UpdateBonusLabel));
    }

    protected override void OnUpdate()
    {
        if (!test) return;
        test = false;
        FlyToTotal(() => { });
    }

    public void Show()
    {
        added = 0;
        ShowCount(0);
        starPayLabel.text = Localization.Localize("each_star_pays_x").Replace("{0}", atlantisMachine.PayOfStar.InFull());
    }

    void OnSpinEnded()
    {
        if (atlantisMachine is { spinType: SpinType.FREESPIN, numMinigameSymbols: > 0 }) collection = StartRoutine(Collect());
    }

    // the next spin may turn the reels meanwhile
    IEnumerator Collect()
    {
        shown = atlantisMachine.totalFreespinBonusSymbols - atlantisMachine.numMinigameSymbols;
        yield return StartRoutine(flights.Collect(SlotMachine.SYMBOL_MINIGAME, counter, () => ShowCount(shown + 1)));
        NotificationCenter.Post(nameof(UpdateBonusLabel), this);
    }

    /// <summary>Writes the stars of the round anew.</summary>
    void UpdateBonusLabel()
    {
        if (shown != atlantisMachine.totalFreespinBonusSymbols) ShowCount(atlantisMachine.totalFreespinBonusSymbols);
    }

    /// <summary>Sends the stars to the total, one by one. It goes by the clock, so that the round ends whatever becomes of a flight.</summary>
    public IEnumerator PlayAllBonusAnimation()
    {
        // those of the last spin arrive first, and their count can be read
        if (collection is { IsDone: false })
        {
            for (var end = Time.Now + LongestCollection; !collection.IsDone && Time.Now < end;) yield return null;
            yield return Wait.Seconds(delay);
        }

        for (var left = StarsLeftToAdd - 1; left >= 0; left--)
        {
            ShowCount(left);
            FlyToTotal(AddStar);
            yield return Wait.Seconds(duration + extraWaitBetween);
        }

        yield return Wait.Seconds(duration + delay);
        if (!GameVariant.Current.tellsRoundBonus || atlantisMachine.finalFreespinExtraBonus == 0) yield break;
        results.Show();
        while (results.Running) yield return null;
    }

    void FlyToTotal(Action onArrival)
    {
        star.Object.SetLayer(flights.Object.Layer);
        star.FlyTo(counter.Position, Total, onArrival);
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
