namespace Brightwin;

/// <summary>A light that races around a reel: the older look of the tension on it.</summary>
public sealed class ReelFXTypeReelBorderRacer : ReelFXType
{
    public LineRacer racer;

    public override void PlayWithTimeScale(float effectTimeScale)
    {
        racer.SetupTimeScale(effectTimeScale);
        Play();
    }
}
