namespace Brightwin;

/// <summary>An effect whose template ends it, and that begins anew when it is played again meanwhile.</summary>
public abstract class ReelFXTypeOnce : ReelFXType
{
    public override void Play()
    {
        Object.SetActive(false);
        base.Play();
    }
}

/// <summary>A flash and a shower of sparks along a reel that a streak has taken.</summary>
public sealed class ReelFXTypeStreakParticleBurst : ReelFXTypeOnce;

/// <summary>Wilds that drop down a reel under a rainbow.</summary>
public sealed class ReelFXTypeScrollingRainbow : ReelFXType;

/// <summary>Changing colours on a reel whose symbol is about to change. They end with its flip, or with the next spin.</summary>
public sealed class ReelFXTypeColorOscilate : ReelFXType
{
    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSlotsEngine_SpinStarted");

    void OnSlotsEngine_SpinStarted() => Stop();
}
