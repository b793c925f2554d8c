namespace Brightwin;

/// <summary>The tension on a reel that may bring something great.</summary>
public sealed partial class Reel
{
    const float CalmMultiplier = 8, WildestMultiplier = 16;

    /// <summary>A shorter wait is only seen: what is heard in every other spin excites nobody.</summary>
    const float LeastHeardMultiplier = 5;

    bool playingAnticipationEffect;

    ReelSpinModifier Modifier => SlotMachine.Current.reelSpinModifiers[reelNumber];

    /// <summary>Plays what the machine promises for this reel.</summary>
    /// <param name="hasReached">True once the reel before it has stopped, false when the spin begins.</param>
    public void PlayAnticipationEffects(bool hasReached)
    {
        var effect = Modifier.effect;
        if (effect == ReelSpinEffect.NONE || !manager.currentmachineReelsHandler.ShowsAnticipation(effect)) return;
        var machine = SlotMachine.Current;
        if (machine.reelsLocked[reelNumber] || manager.spinCancelled) return;
        if (Modifier.effectTiming != (hasReached ? ReelSpinEffectTiming.WHEN_REACHED : ReelSpinEffectTiming.ON_SPIN)) return;

        if (ReelsManager.UseOldReelFX) manager.reelFX?.Play<ReelFXTypeReelBorderRacer>(reelNumber, CalculateReelEffectTimeScale());
        else manager.reelFX?.Play<ReelFXTypeAnticipation>(reelNumber, CalculateReelEffectTimeScale());
        if (playingAnticipationEffect || Modifier.timeMultiplier < LeastHeardMultiplier || IsFaintHope) return;
        playingAnticipationEffect = true;
        SlotsSoundManager.reels.PlaySpinLongerLoop();
    }

    /// <summary>A feature of which only the first symbol has come yet.</summary>
    bool IsFaintHope => Modifier.effect != ReelSpinEffect.LINE_ANTICIPATE
        && Enumerable.Range(0, reelNumber).Count(before => Enumerable.Range(0, SlotMachine.Current.ReelHeight(before)).Any(row => SlotMachine.Current.excitedSymbols[before, row])) == 1;

    /// <summary>The longer a reel spins, the faster its effect runs: 1 to 10.</summary>
    public float CalculateReelEffectTimeScale()
    {
        var longer = Math.Clamp(Modifier.timeMultiplier, CalmMultiplier, WildestMultiplier) - CalmMultiplier;
        return 1 + 9 * longer / (WildestMultiplier - CalmMultiplier);
    }

    void EndAnticipationOfLaterReels()
    {
        if (manager.spinCancelled || manager.reelFX == null) return;
        var ended = false;
        for (var later = reelNumber + 1; later < SlotMachine.Current.numberOfReels; later++)
        {
            if (SlotMachine.Current.reelSpinModifiers[later].stopAfterReel != reelNumber) continue;
            manager.reelFX.Stop<ReelFXTypeAnticipation>(later);
            manager.reels[later].playingAnticipationEffect = false;
            ended = true;
        }
        if (ended) EndTension();
    }

    /// <summary>The tension is heard until no reel is waited for any more.</summary>
    void EndTension()
    {
        if (!Array.Exists(manager.reels, reel => reel.playingAnticipationEffect)) SlotsSoundManager.reels.StopSpinLongerLoop();
    }
}
