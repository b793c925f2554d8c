namespace Brightwin;

/// <summary>Shows one row of a page. Each kind has a template with the pieces that it needs.</summary>
public sealed class OptionCell : Component
{
    const float Margin = 20, AroundText = 52;

    public Label caption;
    public Label? value;
    public SceneObject? tick;

    /// <summary>Grows with a text of several lines.</summary>
    public Sprite? plate;

    public Option Option { get; private set; }
    public float Height { get; private set; }

    public void Setup(Option option, float width)
    {
        Option = option;
        (Object.Name, caption.text) = (option.Name.Replace('/', '-'), option.Name);
        if (plate == null) return;
        plate.Size = plate.Size with { X = width };
        value!.lineWidth = width - 2 * Margin;
    }

    public void Refresh(float leastHeight)
    {
        Height = leastHeight;
        tick?.SetActive((bool)Option.Value!);
        if (value == null) return;
        value.text = Option.Text.TrimEnd('\n');
        if (plate == null) return;
        Height = Math.Max(leastHeight, value.relativeSize.Y * value.Size.Y + AroundText);
        plate.Size = plate.Size with { Y = Height };
    }

    void Press() => Option.Press();

    void Step(int steps) => Option.Step(steps);
}

/// <summary>The name of a category, with the button that keeps its rows on the screen.</summary>
public sealed class OptionHeading : Component
{
    public Label caption;

    void Pin() => Object.GetAbove<OptionsPanel>()!.TogglePins(caption.text);
}
