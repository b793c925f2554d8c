namespace Brightwin;

/// <summary>Greets a line that pays across all reels. Its file closes it.</summary>
public sealed class FiveOfAKind : Component, HasSample
{
    public ParticleSystem blast;
    public float delay = 0.45f;

    public bool SampleNeedsMachine => true;

    protected override void OnEnable() => CallLater(nameof(Blast), delay);

    protected override void OnDisable()
    {
        CancelCalls();
        blast.Clear();
    }

    void Blast() => blast.Play();
}
