namespace Brightwin;

/// <summary>How long and how hard the reels turn, and how they stop.</summary>
public sealed class ReelAnimationConfiguration
{
    /// <summary>Degrees by which a drum turns in a 60th of a second.</summary>
    public float spinSpeed = 3.51f;

    /// <summary>The most by which a reel may turn faster than the others.</summary>
    public float spinSpeedRandomize = 0.5f;

    /// <summary>Seconds that the first reel turns.</summary>
    public float spinTime = 0.8f;

    /// <summary>Seconds that each later reel turns on after the one before it has stopped.</summary>
    public float spinTimeIncrement = 0.25f;

    /// <summary>Extra seconds of the third and later reels, one of them by chance.</summary>
    public float[] normalSpinTimeIncrements = [0.25f, 0.5f, 0.75f];

    /// <summary>Extra seconds of the later reels when two symbols stand that promise a feature.</summary>
    public float[] scatterSpinTimeIncrements = [0.5f, 0.75f, 1];

    /// <summary>Last seconds of a reel's time, in which it slows down.</summary>
    public float decelerationTime = 0.7f;

    /// <summary>Part of the full speed over those seconds, 0 to 1.</summary>
    public Curve decelerationCurve = Curve.Line(0, 1, 1, 0);

    /// <summary>Strength of the bounce with which a reel lands; a 16th of it is its height.</summary>
    public float stopBounceAmt = 1.85f;

    public float stopBounceTime = 0.54f;

    /// <summary>Swings a second.</summary>
    public int stopBounceVibrato = 10;

    /// <summary>How far the bounce swings to the other side, 0 to 1.</summary>
    public float stopBounceElasticity = 1;

    /// <summary>How far a reel draws back before it turns.</summary>
    public float windUpAmt = 0.1f;

    public float windUpTime = 0.25f;

    public Ease windUpEaseType = Ease.CircInOut;

    /// <summary>Seconds by which each reel's wind-up is longer than that of the reel before it.</summary>
    public float staggerTime = 0.05f;

    /// <summary>Seconds that a nudged reel takes for one symbol.</summary>
    public float nudgeTime = 0.7f;

    /// <summary>A copy for one reel, whose changes concern no other.</summary>
    public ReelAnimationConfiguration Copy() => (ReelAnimationConfiguration)MemberwiseClone();
}
