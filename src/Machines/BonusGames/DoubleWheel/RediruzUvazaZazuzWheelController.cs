using System.Collections;

namespace Brightwin.Machines;

/// <summary>Two wheels, one inside the other. They idle, and turn one after the other onto the segments that were drawn.</summary>
public sealed class RediruzUvazaZazuzWheelController : Component
{
    const float SecondsToSpin = 3, SecondsToInnerWheel = 3, SecondsToPrize = 0.5f, SecondsToInnerLight = 0.75f, SecondsToDark = 1.1f, FullTurn = 360;

    /// <summary>Each idles by a <see cref="Rotate"/>; segment i lies i steps against the clock from the pointer.</summary>
    public WheelDressing OuterWheel, innerWheel;

    /// <summary>Shown while the inner wheel turns.</summary>
    public SceneObject ballSparyEffect;

    /// <summary>The light of the ball, and that from above; both go out once the inner wheel stands.</summary>
    public SceneObject ballLight, headLight;

    /// <summary>Has the clips "idle" and "RediruzUvazaZazuzWheelAnima", which brings the inner wheel forward.</summary>
    public Animator stage;

    public Waveform? spinSound, stopSound, winSound;

    Voice? turning;

    public IEnumerator Run(RediruzUvazaZazuzSlotMachine machine)
    {
        Prepare(machine);
        yield return Wait.Seconds(SecondsToSpin);
        yield return StartRoutine(Spin(OuterWheel, machine.outerWheelValues, machine.outerWheelResultIndex, Chance.Range(14, 17), Chance.Range(7f, 9f)));
        OuterWheel.ShowWin();
        if (machine.wonPot >= 0)
        {
            yield return Wait.Seconds(SecondsToInnerWheel);
            stage.Play("RediruzUvazaZazuzWheelAnima");
            while (stage.IsPlaying) yield return null;

            ballSparyEffect.SetActive(true);
            yield return StartRoutine(Spin(innerWheel, machine.innerWheelValues, machine.innerWheelResultIndex, Chance.Range(18, 21), Chance.Range(8f, 9f)));
            ballSparyEffect.SetActive(false);
            innerWheel.CallLater(nameof(WheelDressing.ShowWin), SecondsToInnerLight);
            FadeLights(0, SecondsToDark);
            yield return Wait.Seconds(SecondsToPrize);
        }
        SlotsSoundManager.PlaySFX(winSound);
    }

    protected override void OnDisable() => SlotsSoundManager.StopSFXObject(turning);

    void Prepare(RediruzUvazaZazuzSlotMachine machine)
    {
        ballSparyEffect.SetActive(false);
        FadeLights(1, 0);
        foreach (var wheel in new[] { OuterWheel, innerWheel })
        {
            wheel.HideWin();
            wheel.disc.Get<Rotate>()!.Enabled = true;
        }
        foreach (var (bets, wedge) in machine.outerWheelValues.Zip(OuterWheel.disc.Children))
            if (bets > 0)
                wedge.Get<WedgeShape>()!.amountLabel!.text = ShortAmount.Of(bets * machine.spinBetLevel);
    }

    void FadeLights(float to, float seconds)
    {
        ballLight.FadeTo(to, seconds).Ease(Ease.ExpoOut);
        headLight.FadeTo(to, seconds).Ease(Ease.ExpoOut);
    }

    /// <summary>Lands on any segment that is worth what was drawn.</summary>
    IEnumerator Spin(WheelDressing wheel, IReadOnlyList<int> values, int drawn, int turns, float seconds)
    {
        var equal = Enumerable.Range(0, values.Count).Where(index => values[index] == values[drawn]).ToList();
        var segment = equal[Chance.Range(0, equal.Count)];
        var disc = wheel.disc;
        disc.Get<Rotate>()!.Enabled = false;
        disc.LocalRotation = new(0, 0, disc.LocalRotation.Z % FullTurn);
        turning = SlotsSoundManager.PlaySFXLoop(Object, spinSound);
        yield return disc.SpinTo(-SpinnableWheel.GetAngle(segment, disc.Children.Count) - turns * FullTurn, seconds).Ease(Ease.ExpoInOut);
        SlotsSoundManager.StopSFXObject(turning);
        SlotsSoundManager.PlaySFX(stopSound);
    }
}
