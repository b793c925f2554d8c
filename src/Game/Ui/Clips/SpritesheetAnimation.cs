namespace Brightwin;

/// <summary>Steps its sprite through a row of pictures, once or round and round.</summary>
public sealed class SpritesheetAnimation : Component
{
    public Sprite sprite;

    /// <summary>What all names of the pictures begin with.</summary>
    public string Prefix = "";

    public string[] Sequence = [];

    /// <summary>Seconds that each picture stays.</summary>
    public float[] Transitions = [];

    public bool PixelPerfect;

    Playing playing;
    bool markStop;
    int currentIndex;
    float lastSwap;

    enum Playing { Not, Once, Loop }

    public void PlayOnce()
    {
        Reset();
        playing = Playing.Once;
    }

    public void PlayLoop() => (playing, markStop) = (Playing.Loop, false);

    public void Pause() => playing = Playing.Not;

    /// <summary>Ends the loop when it comes to its first picture again.</summary>
    public void StopAtStart() => markStop = true;

    public void Reset() => UpdateFrame(0);

    public void UpdateFrame(int index)
    {
        (currentIndex, lastSwap) = (index, Time.Now);
        sprite.sprite = Prefix + Sequence[index];
        if (PixelPerfect) sprite.MakePixelPerfect();
    }

    protected override void OnEnable() => Reset();

    protected override void OnUpdate()
    {
        if (playing == Playing.Not || Time.Now < lastSwap + Transitions[currentIndex]) return;
        UpdateFrame((currentIndex + 1) % Sequence.Length);
        if (playing == Playing.Once && currentIndex == Sequence.Length - 1) Pause();
        if (playing == Playing.Loop && markStop && currentIndex == 0) (playing, markStop) = (Playing.Not, false);
    }
}
