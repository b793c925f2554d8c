namespace Brightwin;

/// <summary>One prize of the chest: it pops up after a while and fades again.</summary>
public sealed class ChestPickTreasure : Component
{
    const float FadeSeconds = 0.2f;

    public Label label;
    public Panel itemPanel;

    /// <summary>Lets the prize pop up.</summary>
    public TweenScale tweenScale;

    /// <summary>Sparkle when it goes.</summary>
    public ParticleSystem? particles;

    public float timeUntilReveal = 1.5f;
    public float timeUntilDisable = 4;

    public void SetLabel(string text) => label.text = text;

    protected override void OnEnable()
    {
        itemPanel.alpha = 1;
        tweenScale.Object.SetActive(false);
        CallLater(nameof(Reveal), timeUntilReveal);
        CallLater(nameof(Leave), timeUntilDisable);
    }

    // a new chest shows and hides its prizes before they are won
    protected override void OnDisable() => CancelCalls();

    void Reveal()
    {
        tweenScale.Object.SetActive(true);
        tweenScale.Replay();
    }

    void Leave()
    {
        particles?.Play();
        itemPanel.Object.FadeTo(0, FadeSeconds);
    }
}
