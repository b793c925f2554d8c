namespace Brightwin.Machines;

/// <summary>The dial that shows how fast the player spins.</summary>
public sealed class RevCounter : Component
{
    const float DegreesToEachSide = 120, Eagerness = 4, Shiver = 1.5f;

    public SceneObject needle;

    /// <summary>Burns at the two highest speeds.</summary>
    public SceneObject fire;

    public Label speedLabel;

    /// <summary>Says what the speed is good for. In free spins it changes nothing.</summary>
    public Label hintLabel;

    float reading;
    PlaySpeed? named;

    protected override void OnUpdate()
    {
        if (SlotMachine.Current is not ConstantDrainSlotMachine machine) return;

        // the last free spin is the machine's latest until the player spins again
        var isFree = machine.spinType == SpinType.FREESPIN && FreeSpinUI.IsRoundOpen;
        var speed = isFree ? PlaySpeed.FREESPINS : machine.tachometer.Speed;
        reading += ((isFree ? 1 : machine.tachometer.Reading) - reading) * Math.Min(Eagerness * Time.Delta, 1);
        var degrees = DegreesToEachSide * (1 - 2 * reading) + Shiver * reading * MathF.Sin(Time.Now * 50);
        needle.LocalRotation = new(0, 0, degrees);

        if (named == speed) return;
        named = speed;
        speedLabel.text = Localization.Localize("dial_" + named);
        hintLabel.text = Localization.Localize(isFree ? "dial_hint_free_spins" : "dial_hint");
        fire.SetActive(named >= PlaySpeed.TURBO);
    }
}
