using System.Collections;

namespace Brightwin.Machines;

public enum ZuveRizudozaroJackpotShowType { GRAND, MAJOR, MINOR, MINI }

/// <summary>Shows the four prizes of the ladder in turn, each with what it would pay now.</summary>
public sealed class UIZuveRizudozaroJackpot : FrameSkipper
{
    const float FadeSeconds = 0.3f;

    public Label numberLabel;

    /// <summary>Plate and title of each prize, from the Grand down.</summary>
    public Panel[] backgrounds = [];

    /// <summary>Seconds for which each prize stays.</summary>
    public float ShowGap = 5;

    public ZuveRizudozaroJackpotShowType JackpotType { get; private set; }

    protected override void OnEnable()
    {
        ProgressiveJackpot.IsInitialized();
        StartRoutine(UpdateJackpotType());
    }

    protected override void OnDisable() => StopAllRoutines();

    protected override void UpdateLogic() => numberLabel.text = "$" + JackpotType switch
    {
        ZuveRizudozaroJackpotShowType.GRAND => ZuveRizudozaroSlotMachine.grandJackpotText,
        ZuveRizudozaroJackpotShowType.MAJOR => ZuveRizudozaroSlotMachine.majorJackpotText,
        ZuveRizudozaroJackpotShowType.MINOR => ZuveRizudozaroSlotMachine.minorBonusText,
        _ => ZuveRizudozaroSlotMachine.miniBonusText,
    };

    IEnumerator UpdateJackpotType()
    {
        while (true)
        {
            JackpotType = (ZuveRizudozaroJackpotShowType)(((int)JackpotType + 1) % backgrounds.Length);
            UpdateLogic();
            foreach (var plate in backgrounds)
                Tweens.Value(plate.alpha, plate == backgrounds[(int)JackpotType] ? 1f : 0f, FadeSeconds, alpha => plate.alpha = alpha).For(this);
            yield return Wait.Seconds(ShowGap);
        }
    }
}
