namespace Brightwin.Machines;

/// <summary>Any words that pop up over the reels, and fade by themselves.</summary>
public sealed class FeatureShout : Component
{
    /// <summary>For how long they cover the reels.</summary>
    public const float Seconds = 1.3f;

    public WildReSpinPopup popup;
    public Label words;

    public void Show(string text, MachineSoundNormalType sound)
    {
        Find.One<FiveOfAKind>()?.GiveWay();
        words.text = text;
        popup.ShowEffect();
        SlotsSoundManager.PlaySFX(sound);
    }
}
