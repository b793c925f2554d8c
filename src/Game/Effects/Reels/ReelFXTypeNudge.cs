namespace Brightwin;

/// <summary>Arrows that run the way in which their reel is nudged.</summary>
public sealed class ReelFXTypeNudge : ReelFXTypeOnce
{
    /// <summary>Drawn pointing upwards.</summary>
    public SceneObject arrows;

    public override void Play()
    {
        base.Play();
        arrows.LocalRotation = new(0, 0, SlotMachine.Current.reelNudgeSteps[reelNumber] < 0 ? 180 : 0);
    }
}
