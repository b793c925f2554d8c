using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Lets the box of a winning symbol grow for a moment and move outwards from the middle of the board.</summary>
public sealed class SymbolHighlightScaleAnimation : Component
{
    const string ThereAndBack = "0:0 0.5:1 1:0";

    public enum HighlightStyle { None, ScaleUp, ScaleUpDown }

    static readonly PerGame<Pulse> shared = new(() => new Pulse());

    public Curve winScaleUpCurve = Curve.Parse(ThereAndBack);
    public Curve winScaleUpDownCurve = Curve.Parse(ThereAndBack);
    public Curve lineCycleScaleUpCurve = Curve.Parse(ThereAndBack);
    public Curve lineCycleScaleUpDownCurve = Curve.Parse(ThereAndBack);

    Vector3 originalScale, originalPosition, popoutOffset;
    Routine? running;
    int reelNumber, rowNumber;
    bool wasEnabled, staysGrown;

    /// <summary>How all boxes of the game grow.</summary>
    public static Pulse Settings => shared.Value;

    /// <summary>How boxes grow: at their first appearance, and later whenever their win has its turn.</summary>
    public sealed class Pulse
    {
        public HighlightStyle highlightStyleOption = HighlightStyle.ScaleUpDown;
        public bool scaleWhileCyclingOption;
        public bool scaleOnWinOption;
        public float winBurstScale;
        public float winBurstDuration = 0.3f;
        public float lineCycleScale = 0.05f;
        public float lineCycleDuration = 0.5f;

        /// <summary>Seconds that each reel is later than the one before it.</summary>
        public float staggerAnimDelay = 0.2f;
    }

    protected override void OnCreate() => originalScale = Object.LocalScale;

    protected override void OnEnable()
    {
        if (wasEnabled) Rest();
        wasEnabled = true;
    }

    /// <summary>Takes the present place as the box's own.</summary>
    /// <param name="multiplier">How far the outermost boxes move away.</param>
    public void SetReel(int reel, int row, float multiplier)
    {
        var machine = SlotMachine.Current;
        if (LevelManager.CurrentLevel.reelsPerLine > 0) multiplier = 0;
        (reelNumber, rowNumber) = (reel, row);
        originalPosition = Object.LocalPosition;
        var outwards = new Vector3((float)reel / machine.numberOfReels - 0.5f, 0.5f - (float)row / machine.numberOfRows, 0);
        popoutOffset = originalPosition + outwards * multiplier;
    }

    /// <param name="winBurst">The win has just come up; otherwise it has its turn among others.</param>
    public void Play(bool winBurst)
    {
        Release();
        running?.Stop();
        var up = Settings.highlightStyleOption == HighlightStyle.ScaleUp;
        if (Settings.highlightStyleOption == HighlightStyle.None || LargeSymbol.Covers(reelNumber, rowNumber)) return;

        running = StartRoutine(winBurst
            ? Grow(up ? winScaleUpCurve : winScaleUpDownCurve, Settings.winBurstScale, Settings.winBurstDuration)
            : Grow(up ? lineCycleScaleUpCurve : lineCycleScaleUpDownCurve, Settings.lineCycleScale * 0.5f, Settings.lineCycleDuration * 2));
    }

    /// <summary>The box goes dark, and takes its own size again if its style has left it larger.</summary>
    public void Release()
    {
        if (staysGrown) Rest();
        staysGrown = false;
    }

    IEnumerator Grow(Curve curve, float scale, float duration)
    {
        staysGrown = curve.At(1) > 0;
        Object.LocalScale = originalScale + new Vector3(curve.At(0) * scale);
        yield return null;
        if (Settings.staggerAnimDelay > 0.001f) yield return Wait.Seconds(Settings.staggerAnimDelay * reelNumber);

        for (var part = 0f; part < 1;)
        {
            part = Math.Min(part + Time.Delta / duration, 1);
            var way = curve.At(part);
            Object.LocalPosition = Vector3.Lerp(originalPosition, popoutOffset, Math.Clamp(way, 0, 1));
            Object.LocalScale = originalScale + new Vector3(way * scale);
            if (part < 1) yield return null;
        }
    }

    void Rest()
    {
        running?.Stop();
        (Object.LocalPosition, Object.LocalScale) = (originalPosition, originalScale);
    }
}
