/*
 * Plays out a result that the machine already holds: both rings are spun to its stored indices,
 * and nothing is drawn here. OnEnable takes the machine and resets the window, and OnStart builds
 * the wedges from its two lists. A click, or a delayed call during auto-spin, starts both rings;
 * OnSpinEnded then shows the result and closes the window after a pause.
 */
namespace Brightwin.Machines;

/// <summary>The wheel whose outer ring stops on the number of free spins, and its inner one on their multiplier. The machine has drawn both.</summary>
public sealed class DodezeDeraviBonusWheelPopup : Component, HasSample
{
    const float SecondsToAutoSpin = 1.5f, SecondsToClose = 3;
    const int InnerColorOffset = 12;

    static readonly Color offText = new(0.8f, 0.8f, 0.8f, 0.8f);

    public Button spinButton;
    public Label spinButtonText;

    /// <summary>Draws the eye to the button while it waits.</summary>
    public Animator pulse;

    /// <summary>The words that ask for the button.</summary>
    public SceneObject invitation;

    public SpinnableWheel innerWheel, outerWheel;
    public Template<DodezeDeraviWheelWedge> innerWedgePrefab, outerWedgePrefab;

    /// <summary>Plays the lights, and lights the wedges under the pointer.</summary>
    public WheelDressing dressing;

    public SceneObject winGroup;
    public Label result;
    public Color[] wedgeColors = [];

    /// <summary>
    /// Has to be set before OnStart reads the wheels, either by OnEnable or by FillWithSample.
    /// </summary>
    DodezeDeraviSlotMachine dodezeDeraviSlotMachine;

    public void FillWithSample() => dodezeDeraviSlotMachine = new();

    protected override void OnEnable()
    {
        if (SlotMachine.Current is DodezeDeraviSlotMachine played) dodezeDeraviSlotMachine = played;
        ToggleSpinButton(true);
        dressing.HideWin();
        winGroup.SetActive(false);
        if (ButtonAutoSpin.Instance is { autoSpinActive: true }) CallLater(nameof(OnSpinClicked), SecondsToAutoSpin);
    }

    protected override void OnStart()
    {
        CreateWheelWedges(outerWheel, outerWedgePrefab, dodezeDeraviSlotMachine.freeGameSpinsWheel, "", 0);
        CreateWheelWedges(innerWheel, innerWedgePrefab, dodezeDeraviSlotMachine.freeGameMultWheel, "X", InnerColorOffset);
    }

    protected override void OnDisable()
    {
        // A pending auto-spin or close must not reach the window once it is hidden.
        CancelCalls();
        innerWheel.Stop();
        outerWheel.Stop();
    }

    void CreateWheelWedges(SpinnableWheel ring, Template<DodezeDeraviWheelWedge> template, IReadOnlyList<int> values, string unit, int firstColor)
    {
        for (var i = 0; i < values.Count; i++)
        {
            var wedge = template.Copy(ring.Object);
            wedge.Object.LocalRotation = new(0, 0, -SpinnableWheel.GetAngle(i, values.Count));
            // The colours repeat when they run out, and the offset starts the inner ring elsewhere
            // in them: with 16 colours its wedge 5 takes (12 + 5) % 16 = 1. wedgeColors needs at
            // least one entry, or the remainder divides by zero.
            wedge.Setup(values[i] + unit, wedgeColors[(firstColor + i) % wedgeColors.Length]);
        }
    }

    void ToggleSpinButton(bool active)
    {
        spinButton.interactable = pulse.Enabled = active;
        spinButtonText.color = active ? Color.White : offText;
        invitation.SetActive(active);
    }

    public void OnSpinClicked()
    {
        // The button's own state tells whether the rings have been started, so a second click or a
        // late auto-spin does nothing.
        if (!spinButton.interactable) return;
        // Drops the auto-spin call that may still be waiting when the player clicks first.
        CancelCalls();
        ToggleSpinButton(false);

        var machine = dodezeDeraviSlotMachine;
        // The count goes along with the index because the angle of a wedge depends on both, and it
        // must be that of the list the wedges were built from.
        innerWheel.Spin(machine.freeGameMultWheelIndex, machine.freeGameMultWheel.Count);
        outerWheel.Spin(machine.freeGameSpinsWheelIndex, machine.freeGameSpinsWheel.Count);
    }

    /// <summary>The inner ring is the last to rest.</summary>
    void OnSpinEnded()
    {
        var machine = dodezeDeraviSlotMachine;
        // The spins are read from the wheel, but the multiplier comes from freespinPrizeMult, so
        // that has to match the wedge at freeGameMultWheelIndex.
        result.text = Localization.Format("rings_result", machine.freeGameSpinsWheel[machine.freeGameSpinsWheelIndex], machine.freespinPrizeMult);
        dressing.ShowWin();
        winGroup.SetActive(true);
        CallLater(nameof(ClosePopup), SecondsToClose);
    }

    void ClosePopup() => Object.SetActive(false);
}

/// <summary>A wedge of either ring.</summary>
public sealed class DodezeDeraviWheelWedge : Component
{
    public Label amountLabel;
    public SectorSprite wedgeSprite;

    public void Setup(string text, Color wedgeColor) => (amountLabel.text, wedgeSprite.color) = (text, wedgeColor);
}
