/*
 * Ties a piñata beside the reels to the state of the machine. It is resized at the start, with
 * each spin and with each change of bet. Before the tally it is struck and sends wilds to the
 * cells that the machine names; after the tally, if a jackpot was won, it swings over the board,
 * bursts and is hung again. Strike and SwingTo start their animation and return its length, which
 * the handler passes on to LetBoardBeSeen.
 */
using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Lets the piñata throw the wilds, swell with the jackpot and burst with it.</summary>
public sealed class MustHitByJackpotReelsHandler : OwnJackpotsReelsHandler<MustHitByJackpotSlotMachine>
{
    const float SecondsBetweenWilds = 0.16f, SecondsToLook = 0.4f;

    Pinata Donkey => field ??= Find.One<Pinata>() ?? throw new InvalidOperationException($"{type} has no Pinata as its panelUI.");

    public override void SpinStarted()
    {
        base.SpinStarted();
        Donkey.Swell();
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (!machine.minigameFeatureTriggered) yield break;
        yield return reelsManager.LetBoardBeSeen(Donkey.Strike());

        var flights = Widget<CellFlights>();
        // Copied to a list because the loop yields between the cells, and a change to the source
        // meanwhile would otherwise reach the enumeration.
        foreach (var cell in ReelsManager.CellsOf(machine.wildScatter).ToList())
        {
            // The cell is a new variable in each pass, so each callback turns its own place wild
            // although several flights overlap.
            flights.FlyIn(Donkey.body.Position, cell, () => reelsManager.ShowSymbol(cell.column, cell.row, SlotMachine.SYMBOL_WILD));
            yield return Wait.Seconds(SecondsBetweenWilds);
        }
        while (flights.IsFlying) yield return null;
        yield return Wait.Seconds(SecondsToLook);
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine.jackpotAwards.Count == 0) yield break;
        // Whole-number division picks the middle: 5 reels and 3 rows give reel 2 and row 1,
        // counted from 0.
        yield return reelsManager.LetBoardBeSeen(Donkey.SwingTo(machine.numberOfReels / 2, machine.numberOfRows / 2));
        Donkey.Burst();
        yield return reelsManager.StartRoutine(TellBeforePayout(machine.jackpotAwards[0]));
    }
}

/// <summary>Hangs beside the reels, the fatter the nearer the jackpot is to the value by which it must fall.</summary>
public sealed class Pinata : Component
{
    const float Slim = 0.72f, Bursting = 1.2f, Huge = 3, SecondsToSwell = 0.5f, SecondsToSwing = 0.7f, SecondsToCome = 0.9f, SecondsToWait = 0.3f;

    public SceneObject body;
    public Animator swinging;
    public ParticleSystem sweets;
    public Label limit;
    public Waveform? strikeSound, burstSound;

    /// <summary>
    /// Where the body hangs at the start, taken before anything moves it; Burst puts it back there.
    /// </summary>
    Vector3 home;

    public void Swell()
    {
        if (SlotMachine.Current is not MustHitByJackpotSlotMachine machine) return;
        limit.ShowAmount(machine.MustHitBy);
        body.StopTweens();
        // The size runs evenly from Slim to Bursting: a fullness of 0 gives 0.72, one of 0.5 gives
        // 0.96, and one of 1 gives 1.2.
        body.ScaleTo(float.Lerp(Slim, Bursting, machine.Fullness), SecondsToSwell).Ease(Ease.BackOut);
    }

    /// <summary>Tells the seconds after which something falls out.</summary>
    public float Strike()
    {
        swinging.SetTrigger("struck");
        SlotsSoundManager.PlaySFX(strikeSound);
        return SecondsToSwing;
    }

    /// <summary>Comes before this cell and grows; tells the seconds that this takes.</summary>
    public float SwingTo(int reel, int row)
    {
        sweets.Object.StayOver(reel, row);
        body.StopTweens();
        // Holding on to the cell begins only when the flight has ended, so the two don't both set
        // the position.
        body.MoveTo(BoardSpace.Over(reel, row, body), SecondsToCome).Ease(Ease.BackOut).Then(() => body.StayOver(reel, row));
        body.ScaleTo(Huge, SecondsToCome).Ease(Ease.BackOut);
        SlotsSoundManager.PlaySFX(strikeSound);
        return SecondsToCome + SecondsToWait;
    }

    /// <summary>
    /// Tweens are stopped and the cell is let go before the position is reset, or either could
    /// carry the body off again. The default scale is zero, which makes it vanish at once while the
    /// sweets play; two seconds later HangAnother lets it grow.
    /// </summary>
    public void Burst()
    {
        body.StopTweens();
        body.LeaveCells();
        (body.LocalPosition, body.LocalScale) = (home, default);
        sweets.Play();
        SlotsSoundManager.PlaySFX(burstSound);
        CallLater(nameof(HangAnother), 2);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnBetSelectionChange));

    protected override void OnStart()
    {
        home = body.LocalPosition;
        Swell();
    }

    void OnBetSelectionChange() => Swell();

    /// <summary>
    /// Grows to the slimmest size whatever the fullness; the next Swell fits it to the jackpot.
    /// </summary>
    void HangAnother() => body.ScaleTo(Slim, SecondsToSwell).Ease(Ease.BackOut);
}
