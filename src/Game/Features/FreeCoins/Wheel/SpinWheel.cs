namespace Brightwin;

/// <summary>The turning wheel of the bonus wheel's window: dresses its wedges by their amounts, and turns to the one that was drawn.</summary>
public sealed class SpinWheel : Component
{
    /// <summary>The first version begins so many wedges to either side of its first.</summary>
    const int StartSpread = 3;

    public PrizeWheelView view;

    /// <summary>A colour for each different amount, the highest first: of versions 1 and 4, and of the others.</summary>
    public Color[] wedgeGrades = [], wedgeGradesV2 = [];

    BonusWheelLayout? dressedFor;

    /// <summary>From the start of a spin until the wheel has settled.</summary>
    public bool isSpinning { get; private set; }

    /// <summary>From the moment that the wheel reaches its wedge until the next spin.</summary>
    public bool hasResult { get; private set; }

    /// <summary>Puts out the last prize and makes the wedges show what they pay; a wheel that turns keeps the ones it has.</summary>
    public void PrepareWheel(BonusWheelLayout layout)
    {
        if (isSpinning) return;
        view.dressing.HideWin();
        if (layout == dressedFor) return;
        dressedFor = layout;
        view.Show([.. layout.bonusWheelValues.Select(amount => Prize(layout, amount))]);
        if (layout.Version == 1) view.wheel.ResetAngleto(SpinnableWheel.GetAngle(Chance.Range(-StartSpread, StartSpread + 1), view.Wedges.Count));
    }

    public void Spin(int wedge)
    {
        if (isSpinning) return;
        (isSpinning, hasResult) = (true, false);
        view.wheel.Spin(wedge, view.Wedges.Count);
    }

    protected override void OnCreate()
    {
        view.wheel.onSpinComplete.Add(DetermineWin);
        view.wheel.onPunchComplete.Add(() => isSpinning = false);
    }

    protected override void OnDisable()
    {
        view.wheel.Object.StopTweens();
        (isSpinning, dressedFor) = (false, null);
    }

    void DetermineWin()
    {
        view.dressing.ShowWin();
        hasResult = true;
    }

    WheelPrize Prize(BonusWheelLayout layout, decimal amount)
    {
        var grade = layout.GetGradeIndexFromValue(amount);
        var colours = layout.Version is 1 or 4 ? wedgeGrades : wedgeGradesV2;
        var text = amount.InFull();
        return new(layout.Version == 1 ? WheelWedgeData.FormatLabel(text) : text, colours[grade], IsBest: grade == 0);
    }
}
