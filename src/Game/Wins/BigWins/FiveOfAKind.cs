namespace Brightwin;

/// <summary>Greets a line that pays across all reels, of which a machine may have more than five. Its file closes it.</summary>
public sealed class FiveOfAKind : Component, HasSample
{
    /// <summary>As long as the clip "leave".</summary>
    internal const float SecondsToLeave = 0.2f;

    public Headline title;
    public ParticleSystem blast;
    public float delay = 0.45f;
    public Animator sign;

    public bool SampleNeedsMachine => true;

    static string Words => Localization.Localize("five_of_a_kind").Replace("{0}", SlotMachine.Current.numberOfReels.ToString());

    public Picture? words => Headline.PictureOf(Words, title.face);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted);

    // the next spin takes the symbols away that it is about; some boards change their shape before their reels turn
    void OnSlotsEngine_SpinStarted() => Close();

    /// <summary>Leaves the reels to words about what comes next.</summary>
    public void GiveWay()
    {
        // one that is about to go would pop up again
        if (sign.CurrentState != "leave") sign.Play("leave");
    }

    void Close() => Object.SetActive(false);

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

    // over the board: beside the sign a field names the win, or the balance
    void Blast()
    {
        const float up = 90, down = 270, halfCircle = 170;
        var sparks = blast.OwnEffect;
        (sparks.direction, sparks.spread) = (blast.Object.Parent!.LocalPosition.Y < 0 ? up : down, halfCircle);
        blast.Play();
    }
}
