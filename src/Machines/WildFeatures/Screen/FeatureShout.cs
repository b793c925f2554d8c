using System.Collections;

namespace Brightwin.Machines;

/// <summary>Any words that pop up over the reels, and fade by themselves.</summary>
public sealed class FeatureShout : Component
{
    /// <summary>For how long they cover the reels.</summary>
    const float Seconds = 1.3f;

    public WildReSpinPopup popup;
    public Label words;

    /// <summary>The spin waits for the words, and they wait for the player to have closed what lies over them. They come again if a window has covered them.</summary>
    public IEnumerator Tell(string text, MachineSoundNormalType sound)
    {
        do
        {
            yield return AbstractWindowsManager.LetBeSeen(0);
            Show(text, sound);
            for (var ends = Time.Now + Seconds; Time.Now < ends && !AbstractWindowsManager.CoversScene;) yield return null;
        }
        while (AbstractWindowsManager.CoversScene);
    }

    /// <summary>The same between two spins: the next one waits for it.</summary>
    public void Announce(string text, MachineSoundNormalType sound) => StartRoutine(TellBeforeNextSpin(text, sound));

    IEnumerator TellBeforeNextSpin(string text, MachineSoundNormalType sound)
    {
        using (SlotsEngine.Instance.HoldSpin(nameof(FeatureShout))) yield return Tell(text, sound);
    }

    void Show(string text, MachineSoundNormalType sound)
    {
        Find.One<FiveOfAKind>()?.GiveWay();
        words.text = text;
        popup.ShowEffect();
        SlotsSoundManager.PlaySFX(sound);
    }
}
