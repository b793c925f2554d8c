namespace Brightwin;

/// <summary>A wheel of amounts, coloured by their size, that turns until it is told to stop on one of them.</summary>
public sealed class StoppableWheelManager : SoundingWheel
{
    /// <summary>Where the pointer stands on the grid, in degrees.</summary>
    const float PointerAngle = 90;

    /// <summary>The colour groups; the first is for the highest values.</summary>
    public WedgeColorRangePreset[] wedgeColorRangePresetList = [];

    /// <summary>The disc that holds the wedges and turns.</summary>
    public UIRadialGrid radialGrid;

    public Template<WheelWedgeData> wedgeObject;
    public SceneObject wedgeHighlight;

    /// <summary>Whole turns in <see cref="spinDuration"/> while the wheel waits to be stopped.</summary>
    public int extraSpinRotations = 500000;

    /// <summary>Whole turns of the run to the stop, which takes half that time.</summary>
    public int extraStopRotations = 5;

    public float spinDuration = 6, spinStopDuration = 0.75f;

    /// <summary>The run to the stop begins.</summary>
    public Event onStartWindup = new();

    Tween? motion;

    /// <summary>The look of the wedges whose values reach up to a bound.</summary>
    public sealed class WedgeColorRangePreset
    {
        /// <summary>The bound; it is worked out from the wheel's values.</summary>
        public decimal value;

        /// <summary>A group with a name shows the special art in place of a colour.</summary>
        public string uniqueName = "";

        public Color textColor = Color.White, effectColor = Color.White, wedgeColor = Color.White, frameColor = Color.White;
    }

    public bool isSpinning { get; private set; }

    public decimal[] wedgeValues { get; private set; } = [];

    public List<WheelWedgeData> wedgeDataList { get; } = [];

    SceneObject Disc => radialGrid.Object;

    /// <summary>Makes the wedges, once, and turns one of the best to the pointer.</summary>
    /// <param name="textFormat">Such as "{0:#,##0}"; empty = shortened amounts.</param>
    public void Initialize(decimal[] wedgeData, string textFormat)
    {
        foreach (var _ in wedgeData) wedgeDataList.Add(wedgeObject.Copy(Disc));
        radialGrid.Reposition();
        Turn(Disc, wedgeDataList[UpdateWheelWedges(wedgeData, textFormat)].angle);
        wedgeHighlight.SetActive(false);
    }

    /// <summary>Gives the wedges other values, if they are as many.</summary>
    public void UpdateData(decimal[] wedgeData, string textFormat)
    {
        if (wedgeData.Length == wedgeDataList.Count) UpdateWheelWedges(wedgeData, textFormat);
    }

    public void Spin(int index)
    {
        isSpinning = true;
        wedgeHighlight.SetActive(false);
        motion?.Stop();
        CutSpinSound();

        // each round ends as it began, so that the wheel never jumps
        var angle = wedgeDataList[index].angle;
        Turn(Disc, angle);
        motion = Disc.SpinTo(extraSpinRotations * FullTurn + angle, spinDuration).Ease(Ease.Linear).Loop();
        wheelAudioSource = SlotsSoundManager.PlaySFXLoop(Object, wheelSpinSound);
    }

    public void Stop(int index)
    {
        motion?.Stop();
        Turn(Disc, Disc.LocalRotation.Z % FullTurn);
        var angle = wedgeDataList[index].angle;
        motion = new Sequence(Disc)
            .Add(Disc.SpinTo(extraStopRotations * FullTurn + angle, spinDuration / 2).Ease(Ease.CubicOut).Then(OnSpinStop))
            .Add(Wobble(Disc, spinStopDuration).Then(() => OnPunchComplete(angle)));
        onStartWindup.Raise();
    }

    /// <summary>The group with the smallest bound that isn't below the value.</summary>
    public int GetColorPresetIndexFromValue(decimal val) => Array.FindLastIndex(wedgeColorRangePresetList, group => group.value >= val);

    void OnPunchComplete(float angle)
    {
        wedgeHighlight.SetActive(true);
        isSpinning = false;
        Turn(Disc, angle);
        onPunchComplete.Raise();
    }

    /// <returns>The last wedge of the highest group.</returns>
    int UpdateWheelWedges(decimal[] values, string textFormat)
    {
        wedgeValues = values;
        InitializeWedgeColorPresets(values);
        var best = 0;
        for (var i = 0; i < values.Length; i++)
        {
            var group = GetColorPresetIndexFromValue(values[i]);
            Dress(wedgeDataList[i], values[i], wedgeColorRangePresetList[group], textFormat);
            if (group == 0) best = i;
        }
        return best;
    }

    static void Dress(WheelWedgeData wedge, decimal amount, WedgeColorRangePreset look, string textFormat)
    {
        var place = wedge.Object.LocalRotation.Z % FullTurn;
        var angle = PointerAngle - place;
        if (angle <= -1) angle += FullTurn;

        if (textFormat != "")
        {
            wedge.SetWedge(amount, look.uniqueName, look.textColor, look.effectColor, look.wedgeColor, look.frameColor, angle, place, textFormat);
            return;
        }
        var text = MetricSystem.Abbreviate(amount, maxSigFigs: 4, round: false, useColor: false, maxValueWithoutAbbr: 1000);
        wedge.SetWedge(new(text, look.textColor, look.effectColor, look.wedgeColor, look.frameColor, angle, place));
    }

    void InitializeWedgeColorPresets(decimal[] values)
    {
        var falling = values.OrderDescending().ToArray();
        var step = values.Length / wedgeColorRangePresetList.Length;
        for (var group = 0; group < wedgeColorRangePresetList.Length; group++) wedgeColorRangePresetList[group].value = falling[group * step];
    }
}
