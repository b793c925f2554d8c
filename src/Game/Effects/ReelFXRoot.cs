namespace Brightwin;

/// <summary>Root of the effects on the reels: plays an effect by its class and the number of a reel.</summary>
public class ReelFXRoot : Component
{
    static readonly PerGame<bool> always = new(false);

    /// <summary>Debug switch: the later reels always show their anticipation.</summary>
    public static ref bool alwaysAnticipate => ref always.Value;

    public void Play<T>(int reelNumber, float timeScale) where T : ReelFXType { }

    public void Stop<T>(int reelNumber) where T : ReelFXType { }
}
