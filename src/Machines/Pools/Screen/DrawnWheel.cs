using System.Collections;

namespace Brightwin.Machines;

/// <summary>A wheel whose wedge the machine has drawn. It waits for the player's tap, under auto-spin only briefly.</summary>
public sealed class DrawnWheel : Component
{
    const float SecondsToAutoSpin = 2, WaitingVolume = 0.7f;

    public PrizeWheelView wheel;

    /// <summary>The button, shown while it waits.</summary>
    public SceneObject invitation;

    /// <summary>On the hub while the wheel turns.</summary>
    public SceneObject? centerLight;

    /// <summary>Loops while it waits.</summary>
    public Waveform? spinButtonSoundClip;

    bool isPressed;
    Voice? waiting;

    public void Spin() => isPressed = true;

    public void Show(IReadOnlyList<WheelPrize> prizes)
    {
        invitation.SetActive(false);
        centerLight?.SetActive(false);
        wheel.Show(prizes);
    }

    /// <summary>Ends when the wheel rests on the wedge.</summary>
    public IEnumerator SpinTo(int wedge)
    {
        isPressed = false;
        invitation.SetActive(true);
        waiting = SlotsSoundManager.PlaySFXLoop(Object, spinButtonSoundClip, volume: WaitingVolume);
        var startsByItself = Time.Now + SecondsToAutoSpin;
        while (!isPressed && !(ButtonAutoSpin.Instance is { autoSpinActive: true } && Time.Now >= startsByItself)) yield return null;

        SlotsSoundManager.StopSFXObject(waiting);
        invitation.SetActive(false);
        centerLight?.SetActive(true);
        wheel.Spin(wedge);
        while (wheel.IsSpinning) yield return null;
        centerLight?.SetActive(false);
    }

    public static string Short(decimal credits) => MetricSystem.Abbreviate(credits, useColor: false, maxValueWithoutAbbr: 1000);

    protected override void OnDisable()
    {
        SlotsSoundManager.StopSFXObject(waiting);
        wheel.Stop();
    }
}
