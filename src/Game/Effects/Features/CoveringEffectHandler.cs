using System.Collections;

namespace Brightwin;

/// <summary>The handler of an effect that stands in the place of symbols. It goes only with them, once their reel turns: else they would show for a moment.</summary>
public abstract class CoveringEffectHandler<T>(string reelEffect) : FeatureEffectHandler<T>(reelEffect) where T : ReelFXType
{
    /// <summary>Takes it away as a spin begins.</summary>
    public void HideWithReel(int reel)
    {
        if (IsShowing(reel)) StartRoutine(HideOnceTurning(reel));
    }

    /// <inheritdoc cref="HideWithReel"/>
    public void HideAllWithReels()
    {
        for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++) HideWithReel(reel);
    }

    /// <summary>The reel that the effect of this one covers now.</summary>
    protected virtual int ReelBelow(int reel) => reel;

    IEnumerator HideOnceTurning(int reel)
    {
        while (ReelsManager.Instance!.reels[ReelBelow(reel)].inWindup) yield return Wait.FrameEnd;
        Hide(reel);
    }

    // the first spin of the replay takes it away
    public override void ClearSpin() { }
}
