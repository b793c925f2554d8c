namespace Brightwin;

/// <summary>Greets a line that pays across all reels, of which a machine may have more than five. Its file closes it.</summary>
public sealed class FiveOfAKind : Component, HasSample
{
    public Headline title;
    public ParticleSystem blast;
    public float delay = 0.45f;

    public bool SampleNeedsMachine => true;

    static string Words => Localization.Localize("five_of_a_kind").Replace("{0}", SlotsEngine.Instance.machine.numberOfReels.ToString());

    /// <summary>Has the words painted before they are first shown.</summary>
    public void Prepare() => Headline.Prepare(Words, title.face);

    protected override void OnEnable()
    {
        title.Show(Words, title.face);
        CallLater(nameof(Blast), delay);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        blast.Clear();
    }

    void Blast() => blast.Play();
}
