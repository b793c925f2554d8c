using System.Numerics;

namespace Brightwin;

/// <summary>The amount or the short text on a symbol.</summary>
public sealed partial class WinBoxHighlighter
{
    public Label valueLabel;

    /// <summary>Holds the label at its place on the symbol.</summary>
    public SceneObject valueLabelOffset;

    /// <summary>Lets the label pop when its text is new.</summary>
    public TweenScale? labelScaleTween;

    bool doTextScaleEffect;

    void SetupTextOnSymbolSettings()
    {
        valueLabelOffset.LocalPosition = Level.textLocalPos;
        valueLabel.markup = TextMarkup.Tags;
        valueLabel.effectColor = Level.textOutlineColor;
        valueLabel.color = Level.textColor;
        valueLabel.BeGradient = Level.fillColorStyle == TextFill.Gradient ? E_Check.Yes : E_Check.No;
        valueLabel.color01 = Level.textColorBottom;
        HideLabel();
    }

    /// <summary>In a series of spins a symbol shows at once what it has won, and so does one that stays lit throughout.</summary>
    void ShowValueOfWin()
    {
        if (ReelWinCycler.Instance?.GetReelWinPropertyByIndex(nonLineReelWinIndex) is not { } win) return;
        var machine = SlotMachine.Current;
        var inSeries = SlotsEngine.Instance.HasState(SlotsEngine.State.AUTOSPIN) || machine.spinType != SpinType.NORMAL || machine.NextToken() != SpinType.NONE;
        if (!inSeries && (CycleWithOthers || win.isDisplayValueEmpty)) return;
        SetValue(win);
        ShowLabel();
    }

    void ShowExperience()
    {
        if (Economy.rubyGain is > 0 and var each)
        {
            SetValue(each, abbreviate: true);
            ShowLabel();
            return;
        }
        var machine = SlotMachine.Current;
        // all experience symbols of a board earn their point together, so only the first one names it
        var before = Enumerable.Range(0, reelPosX * machine.numberOfRows + reelPosY).Select(cell => Math.DivRem(cell, machine.numberOfRows));
        if (before.Any(cell => machine.GetSymbol(cell.Quotient, cell.Remainder) == SlotMachine.SYMBOL_XP)) return;
        SetValue("+1");
        ShowLabel();
    }

    /// <summary>Writes what a win wants on its symbols.</summary>
    public void SetValue(ReelWinProperties win)
    {
        if (win.symbolText != "") SetValue(win.symbolText);
        else SetValue(win.rewardValue, win.abbreviateText);
    }

    public void SetValue(decimal amount, bool abbreviate) =>
        SetValue(amount <= 0 ? "" : abbreviate ? Abbreviate(amount) : amount.InFull());

    static string Abbreviate(decimal amount)
    {
        var text = MetricSystem.Abbreviate(amount, 4, round: false, useColor: false, maxValueWithoutAbbr: 1000);
        if (!Level.abbreviatedMetricColors || char.IsDigit(text[^1])) return text;
        return $"{text[..^1]}<color=#{Hex(MetricSystem.GetMetricColor(amount))}>{text[^1]}</color>";
    }

    static string Hex(Color color) => string.Concat(new[] { color.R, color.G, color.B, color.A }.Select(static part => ((int)MathF.Round(part * 255)).ToString("X2")));

    public void SetValue(string text)
    {
        if (text != "" && text != valueLabel.text) doTextScaleEffect = true;
        valueLabel.text = text;
    }

    public void ShowLabel()
    {
        valueLabel.Object.SetActive(true);
        if (!doTextScaleEffect) return;
        doTextScaleEffect = false;
        if (labelScaleTween != null) labelScaleTween.Replay();
    }

    void ShowLabelAfter(float delay)
    {
        CancelCalls(nameof(ShowLabel));
        if (delay > 0) CallLater(nameof(ShowLabel), delay);
        else ShowLabel();
    }

    public void HideLabel()
    {
        CancelCalls(nameof(ShowLabel));
        valueLabel.Object.SetActive(false);
    }

    /// <summary>Sets the scale from which the label pops up.</summary>
    public void SetTweenScaleFrom(Vector3 scale)
    {
        if (labelScaleTween != null) labelScaleTween.from = scale;
    }
}
