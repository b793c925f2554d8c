using System.Collections;

namespace Brightwin.Machines;

/// <summary>Any words that pop up over the reels, and fade by themselves.</summary>
public sealed class FeatureShout : Component
{
    /// <summary>For how long they cover the reels, and from when on they fade.</summary>
    const float Seconds = 1.3f, SecondsToRead = 1;

    public WildReSpinPopup popup;
    public Label words;

    /// <summary>The spin waits for the words, and they wait for the player to have closed what lies over them. They come again if a window has covered them before they were read.</summary>
    public IEnumerator Tell(string text, MachineSoundNormalType sound)
    {
        var begun = 0.0;
        do
        {
            yield return AbstractWindowsManager.LetBeSeen(0);
            Show(text, sound);
            begun = Time.Now;
            while (Time.Now < begun + Seconds && !AbstractWindowsManager.CoversScene) yield return null;
        }
        while (Time.Now < begun + SecondsToRead);
    }

    /// <summary>Says what has paid, and how much unless a window is about to count that up: then the text has a second one without the sum.</summary>
    public IEnumerator TellPay(string key, decimal credits) => Tell(
        WinTelling.Instance is { IsSumSecret: true } ? Localization.Localize(key + "_alone") : Localization.Format(key, credits.InFull()), MachineSoundNormalType.specialFeatureWin);

    /// <summary>Any words between two spins: the next one waits for it.</summary>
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
