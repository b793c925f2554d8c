/*
 * Checks the components that put localized texts into labels, and the tints a themed button gets.
 * Speak loads texts straight from a string, so no files are needed; it relies on the World that
 * the test has opened before. Components are added to a label, a step lets them work, and the
 * label's text and font size are compared. Later loads and notices show what may overwrite a label
 * and what may not.
 */
namespace Brightwin.Tests;

public class LocalizedLabelTests
{
    static Localization Speak(string texts, string language = "en")
    {
        var table = Localization.instance!;
        table.Load(texts, language);
        return table;
    }

    static Label MakeLabel(string text)
    {
        var label = new SceneObject("label").Add<Label>();
        label.text = text;
        return label;
    }

    /// <summary>
    /// A missing key leaves the label's own text, which is still filled with the values. {1} has no
    /// value when one is given and stays as written instead of failing, and without values {0}
    /// stays too.
    /// </summary>
    [Theory]
    [InlineData("total", "Total: {0}", "5", "Sum 5")]
    [InlineData("missing", "Total: {0}", "5", "Total: 5")]
    [InlineData("missing", "Total: {1}", "5", "Total: {1}")]
    [InlineData("total", "", "", "Sum {0}")]
    public void A_label_shows_the_text_of_its_key_or_its_own(string key, string own, string value, string expected)
    {
        using var world = new World();
        Speak("total = Sum {0}");
        var label = MakeLabel(own);
        var localize = label.Object.Add<UILocalize>();
        (localize.key, localize.keyParams) = (key, value == "" ? [] : [value]);
        var filled = MakeLabel(own);
        // Kept inactive until Key and Params are set, so the component wakes with both. UILocalize
        // on the active label gets its fields before the first step.
        filled.Object.SetActive(false);
        var withParams = filled.Object.Add<UILocalizeParams>();
        (withParams.Key, withParams.Params) = (key, localize.keyParams);
        filled.Object.SetActive(true);
        world.Step();
        Assert.Equal((expected, expected), (label.text, filled.text));
    }

    [Fact]
    public void A_new_language_reaches_all_labels_and_their_adjusters()
    {
        using var world = new World();
        var root = new SceneObject("root").Add<UIRoot>();
        // The doubled backslash puts the two characters \n into the text, as a file would have
        // them; the table makes a line break of it.
        var table = Speak("hello = hello\\nworld");
        var label = MakeLabel("");
        label.Object.SetParent(root.Object);
        label.Object.Add<UILocalize>().key = "hello";
        label.Object.Add<OnLocalizeReplaceStringAll>();
        label.Object.Add<OnLocalizeChangeTextCase>().changeCaseTo = OnLocalizeChangeTextCase.CaseTypes.Title;
        label.Object.Add<OnLocalizeChangeMaxFontSize>().languages = [new() { Key = "de", Value = 20 }];
        world.Step();
        // The line break has become a space and the first letter a capital. There is no entry for
        // en, so the size is 40.
        Assert.Equal(("Hello world", 40), (label.text, label.maxFontSize));
        // Nothing touches the label here: loading another language has to reach it and run its
        // adjusters again. The capital inside hallo Welt is left alone.
        Speak("hello = hallo Welt", "de");
        world.Step();
        Assert.Equal(("Hallo Welt", 20), (label.text, label.maxFontSize));
        label.text = "kept";
        // The notice comes again without new texts, so what code has written must stay.
        table.Object.SendDown("OnLocalize");
        world.Step();
        Assert.Equal("kept", label.text);
    }

    [Fact]
    public void A_themed_fill_gives_its_button_the_tints()
    {
        using var world = new World();
        WidgetAdditions.Install();
        var fill = new SceneObject("fill").Add<Sprite>();
        (fill.sprite, fill.color) = ("sliced_btn_fill_bg", new(0.8f, 0.4f, 0.2f));
        var button = fill.Object.Add<Button>();
        world.Step();
        // Pressed is the fill's colour times 0.75. Hover is the colour times 1.25, which brings
        // the strongest part, 0.8, to exactly 1.
        Assert.Equal((new Color(0.8f * 0.75f, 0.4f * 0.75f, 0.2f * 0.75f), new Color(1, 0.5f, 0.25f)), (button.pressed!.Value, button.hover!.Value));
    }
}
