/*
 * Leads the screen through the respins of a machine that holds symbols. The base handler reads the
 * respins left from the machine, shows them as a respin starts, and after a spin either renews the
 * count or goes on to the awards. The jackpot handler adds the lighting of the board by the number
 * of held symbols, and the counter merely displays what it is given.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Announces the respins and keeps their count.</summary>
public abstract class HoldAndRespinReelsHandler<TMachine> : OwnJackpotsReelsHandler<TMachine> where TMachine : HoldAndRespinSlotMachine
{
    /// <summary>
    /// Looked up at first use and then kept; a scene without the counter fails here with a message
    /// that names the handler.
    /// </summary>
    HeldRespinsCounter Counter => field ??= Find.One<HeldRespinsCounter>() ?? throw new InvalidOperationException($"{type} has no HeldRespinsCounter as its panelUI.");

    public override bool IsRowInPlay(int row) => machine.IsRowInPlay(row);

    public override string ScatterKindOf(string symbol) => machine.IsFeatureSymbol(symbol) ? SlotMachine.SYMBOL_MINIGAME : symbol;

    public override string LandingSymbol(string mostNotable) => machine.IsFeatureSymbol(mostNotable) ? SlotMachine.SYMBOL_SCATTER : mostNotable;

    public override void SpinStarted()
    {
        base.SpinStarted();
        if (machine.spinType == SpinType.RESPIN) ShowCount();
    }

    /// <summary>
    /// A spin that refreshes the respins shows no awards, as the round goes on. The sound is kept
    /// for refreshes within a respin, so the spin that starts the round only flashes the counter.
    /// </summary>
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (!machine.respinRefresh)
        {
            yield return reelsManager.StartRoutine(ShowAwards());
            yield break;
        }

        ShowCount();
        Counter.Flash();
        if (machine.spinType == SpinType.RESPIN) SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
    }

    public override bool AnnouncesNextSpin => RespinsBegin;

    public override void RespinsBegan()
    {
        Widget<FeatureShout>().Announce(Localization.Localize("held_respins_shout"), MachineSoundNormalType.freespinsStart);
    }

    public override void RespinsEnded() => Counter.Hide();

    /// <summary>
    /// Lets a subclass replace the awards without touching the choice between refresh and award
    /// above.
    /// </summary>
    protected virtual IEnumerator ShowAwards() => base.PostspinAnimsAfterTallySymbols();

    void ShowCount() => Counter.Show(machine.GetTokenCount(SpinType.RESPIN));
}

/// <summary>During respins the jackpot is lit that the held symbols are worth so far.</summary>
public sealed class JackpotRespinReelsHandler : HoldAndRespinReelsHandler<JackpotRespinSlotMachine>
{
    /// <summary>
    /// The machine's number already covers the whole spin, so excited symbols on reels further
    /// right are taken off. With 8 symbols, 2 of them beyond the landed reel, tier 6 is lit. A
    /// number that is no plaque's tier leaves them all dimmed.
    /// </summary>
    public override void OnReelLanded(Reel reel)
    {
        if (machine.spinType != SpinType.RESPIN) return;
        var later = ReelsManager.CellsOf(machine.excitedSymbols).Count(cell => cell.column > reel.reelNumber);
        Board.Light(machine.numFeatureSymbols - later);
    }

    public override void RespinsBegan()
    {
        base.RespinsBegan();
        Board.Light(machine.numFeatureSymbols);
    }
}

/// <summary>Stands beside the reels, and has a lamp for each respin that is left.</summary>
public sealed class HeldRespinsCounter : Component
{
    /// <summary>The count, and what stands in its place outside the respins.</summary>
    public SceneObject counting, hint;

    public SceneObject[] lamps = [];
    public Label count;

    public void Show(int left)
    {
        counting.SetActive(true);
        hint.SetActive(false);
        count.ShowAmount(left, "0");
        // With 2 left, lamps 0 and 1 are on and the rest off.
        foreach (var (index, lamp) in lamps.Index()) lamp.SetActive(index < left);
    }

    public void Flash()
    {
        // A flash may come while the last one still shrinks; its tween is stopped so that the two
        // don't pull at the same scale.
        counting.StopTweens();
        counting.LocalScale = new(1.3f);
        counting.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
    }

    public void Hide()
    {
        counting.SetActive(false);
        hint.SetActive(true);
    }
}
