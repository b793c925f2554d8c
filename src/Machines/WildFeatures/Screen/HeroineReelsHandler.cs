/*
 * When a spin ends with symbols still locked, puts a text over the reels through the FeatureShout
 * widget, which holds the next spin back until the text has gone.
 */
namespace Brightwin.Machines;

/// <summary>Announces each spin for which wilds stay locked.</summary>
public sealed class HeroineReelsHandler : MachineReelsHandler
{
    /// <summary>A nudge would frame all wilds; the machine has none by itself.</summary>
    public override void HighlightNudge()
    {
        foreach (var reel in reelsManager.reels)
            foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_WILD))
                WinBoxes.Instance?.AddWinBox(reel.reelNumber, row, 0, Color.Clear, true, -1, true, false);
    }

    public override bool AnnouncesNextSpin => reelsManager.HasLockedSymbols();

    public override void SpinEnded()
    {
        if (SlotMachine.Current is not HeroineSlotMachine machine || !AnnouncesNextSpin) return;

        // Symbols are locked here, so 0 means that no counted free spins hold them, and the respin
        // text fits. With 3 left, the last arm puts "3" into shield_wall_x.
        var text = machine.freespinRespins switch
        {
            0 => Localization.Localize("streak_respin"),
            1 => Localization.Localize("shield_wall_last"),
            var left => Localization.Localize("shield_wall_x").Replace("{0}", left.ToString()),
        };
        Widget<FeatureShout>().Announce(text, MachineSoundNormalType.respin);
    }
}
