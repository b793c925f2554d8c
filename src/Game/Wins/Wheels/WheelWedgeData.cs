using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>One wedge of a wheel: its text, its colours, and the turn of the wheel that brings it to the pointer.</summary>
public sealed class WheelWedgeData : Component
{
    /// <summary>The named wedge whose art says all, without an amount.</summary>
    public const string Jackpot = "Jackpot";

    const float ShrinkPerSign = 0.92f, PercentPerRise = 300;

    public Label amountLabel;
    public Sprite wedgeSprite, wedgeFrame;

    /// <summary>What a wedge with a name shows in place of its colour and frame.</summary>
    public SceneObject wedgeJackpot;

    /// <summary>Stands for the amount on the <see cref="Jackpot"/> wedge.</summary>
    public SceneObject? jackpotWord;

    /// <summary>The wedge in three dimensions, on a wheel that has depth.</summary>
    public MeshRenderer? meshFilter;

    /// <summary>Takes the outline of the text from the frame's colour.</summary>
    public bool outlineOfFrame;

    /// <summary>Lets the digits after the first comma get smaller, towards the hub.</summary>
    public bool steppedDigits;

    public readonly record struct WheelWedgeSetup(
        string textInput, Color textColor, Color effectColor, Color wColor, Color wFrameColor, float inAngle, float inHighlightAngle);

    /// <summary>The turn of the wheel at which the pointer shows this wedge.</summary>
    public float angle { get; private set; }

    /// <summary>The turn and colour of a light that covers it on the disc.</summary>
    public float highlightAngle { get; private set; }

    public Color highlightColor { get; private set; } = new(0.5f, 0.5f, 0.5f);

    /// <param name="inTextFormat">Such as "{0:#,##0}"; none = the amount is shortened.</param>
    /// <param name="mesh">The shape of a wedge with depth.</param>
    /// <param name="textMaterial">What the text is drawn with; without it the text gets colours of its own.</param>
    /// <returns>Whether the text has got an outline that wedges of the same grade may share.</returns>
    public bool SetWedge(decimal amount, string uniqueName, Color textColor, Color effectColor, Color wColor, Color wFrameColor,
        float inAngle, float inHighlightAngle, string? inTextFormat, Mesh? mesh = null, Material? textMaterial = null)
    {
        var text = inTextFormat is null
            ? MetricSystem.Abbreviate(amount, useColor: false, maxValueWithoutAbbr: 1000)
            : string.Format(CultureInfo.InvariantCulture, inTextFormat, amount);
        if (inTextFormat is not null) highlightColor = HSBColor.ChangeHSB(wFrameColor, saturation: 1.2f, brightness: 0.6f);
        var ownsOutline = outlineOfFrame && inTextFormat is not null && textMaterial is null;
        var outline = ownsOutline ? HSBColor.ChangeHSB(wFrameColor, saturation: 0.3f, brightness: 0.8f) : effectColor;
        SetWedge(new(steppedDigits ? FormatLabel(text) : text, textColor, outline, wColor, wFrameColor, inAngle, inHighlightAngle), uniqueName);
        if (textMaterial is not null) amountLabel.SharedMaterial = textMaterial;
        if (meshFilter != null) meshFilter.mesh = mesh;
        return ownsOutline;
    }

    public void SetWedge(WheelWedgeSetup setup, string uniqueName = "")
    {
        (angle, highlightAngle) = (setup.inAngle, setup.inHighlightAngle);
        amountLabel.markup = TextMarkup.Tags;
        (amountLabel.text, amountLabel.color, amountLabel.effectColor) = (setup.textInput, setup.textColor, setup.effectColor);
        amountLabel.Enabled = uniqueName != Jackpot;
        if (jackpotWord != null) jackpotWord.SetActive(uniqueName == Jackpot);

        var isPlain = uniqueName == "";
        (wedgeSprite.color, wedgeFrame.color) = (setup.wColor, setup.wFrameColor);
        wedgeSprite.Enabled = wedgeFrame.Enabled = isPlain;
        wedgeJackpot.SetActive(!isPlain);
    }

    /// <summary>Marks up an amount so that each sign after the first comma is a little smaller and higher.</summary>
    public static string FormatLabel(string stringVal)
    {
        var head = stringVal.IndexOf(',') + 1;
        var marked = new StringBuilder(stringVal[..head]);
        var size = 100f;
        foreach (var sign in stringVal[head..])
        {
            size *= ShrinkPerSign;
            marked.Append(CultureInfo.InvariantCulture, $"<voffset={(100 - size) / PercentPerRise:0.00}em><size={size:0}%>{sign}</size></voffset>");
        }
        return marked.ToString();
    }
}
