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
    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted);

    void OnSlotsEngine_SpinStarted() => Stop();
}

/// <summary>One flash over all reels.</summary>
public sealed class ReelFXTypeFlashAllReels : ReelFXTypeOnce;

/// <summary>One flash over a reel.</summary>
public sealed class ReelFXTypeReelQuickFlash : ReelFXTypeOnce;

/// <summary>The machine's wild, which races around a reel.</summary>
public sealed class ReelFXTypeReelBorderRacerWild : ReelFXType;

/// <summary>Sparks along the edges of a reel.</summary>
public sealed class ReelFXTypeSparklingReelBorder : ReelFXType;

/// <summary>Shows the place and the size that effects get on a reel.</summary>
public sealed class ReelFXTypeTestEffect : ReelFXType;

/// <summary>What a new effect begins with: copy it with its template, and name both anew.</summary>
public sealed class ReelFXType_TemplateRename : ReelFXType;
