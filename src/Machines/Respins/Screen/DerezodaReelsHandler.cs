using System.Collections;

namespace Brightwin.Machines;

/// <summary>Sets the reels on fire as soon as they have stopped on the start of a streak, and puts it out on its end.</summary>
public class DerezodaReelsHandler : StreakReelsHandler
{
    readonly DerezodaSlotMachine machine = (DerezodaSlotMachine)SlotMachine.Current;

    public override bool ShowsTriggerAlone => machine.numFreespinSymbols >= machine.freespinSymbolsToTrigger;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        var effect = Widget<DereZodaHotStreakEffect>();

        if (machine.hotStreak) ShowStreak();
        else if (SlotsEngine.Instance.betSelectionLocked) effect.StartWarming();
        else effect.StopHotStreak();

        if (!machine.hotStreak) reelsManager.reelFX?.StopAll<ReelFXTypeFlamingReelBorder>();
        yield return null;
    }

    // a streak begins with a pause that is long enough
    public override void SpinEnded()
    {
        if (machine.spinType == SpinType.RESPIN) base.SpinEnded();
    }

    protected override void ShowStreak()
    {
        var effect = Widget<DereZodaHotStreakEffect>();
        if (effect.state == DereZodaHotStreakEffect.HotStreakState.HotStreak) return;

        Round.BeginStreak();
        effect.StartHotStreak();
        reelsManager.reelFX?.Play<ReelFXTypeFlamingReelBorder>(0);
    }
}

/// <summary>The second machine of the kind shows its streaks alike.</summary>
public sealed class Derezoda2ReelsHandler : DerezodaReelsHandler;
