using System.Collections;

namespace Brightwin.Machines;

/// <summary>Announces the respins of a factory game over the reels; the rest of it stays while they run.</summary>
public abstract class ZidazirFactoryFreeSpinEffect : Component
{
    const float SecondsToFade = 0.6f;

    public SceneObject effectRoot;

    /// <summary>The announcement; its clip calls <see cref="DisableAnimGroup"/>.</summary>
    public SceneObject animGroup;

    /// <summary>Whether the announcement comes again for further respins, while the rest still shows.</summary>
    public bool replayableAnimation;

    public virtual void ShowEffect()
    {
        effectRoot.SetActive(true);
        if (replayableAnimation) animGroup.SetActive(true);
    }

    public void DisableAnimGroup() => StartRoutine(EndAnnouncement());

    public void HideEffect()
    {
        StopAllRoutines();
        effectRoot.SetActive(false);
        animGroup.SetActive(true);
    }

    IEnumerator EndAnnouncement()
    {
        NotificationCenter.Post("ShowRespinCounter", this);
        yield return Wait.Seconds(SecondsToFade);
        animGroup.SetActive(false);
    }
}

/// <summary>The sign of the held multiplier.</summary>
public sealed class RizOdodoravFreeSpinEffect : ZidazirFactoryFreeSpinEffect;

/// <summary>The sign of the respin for two theme symbols.</summary>
public sealed class ZirEdaFreeSpinEffect : ZidazirFactoryFreeSpinEffect;

/// <summary>The sign of the second chance.</summary>
public sealed class DiroRavidUradoFreeSpinEffect : ZidazirFactoryFreeSpinEffect;

/// <summary>The sign of the rewind, which tells how often the win comes again.</summary>
public sealed class VidavuzovOdurorFreeSpinEffect : ZidazirFactoryFreeSpinEffect
{
    public Label multiplierLabel;

    public override void ShowEffect()
    {
        base.ShowEffect();
        multiplierLabel.text = SlotMachine.Current.GetTokenCount(SpinType.RESPIN) + "X";
    }
}
