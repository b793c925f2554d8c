using System.Globalization;
using System.Text;

namespace Brightwin.Engine;

/// <summary>A line that the player writes into while it is selected.</summary>
public class InputField : Control
{
    const float BlinkSeconds = 0.5f, HintAlpha = 0.55f;

    string written = "", preset = "";
    bool created, selected, edited;

    public Label? label;

    /// <summary>0 = any number.</summary>
    public int maxCharacters;

    /// <summary>Of a longer text only the end is shown, so that it stays legible; 0 = all of it.</summary>
    public int longestShown;

    /// <summary>Shows a star for each character.</summary>
    public bool isPassword;

    /// <summary>Raised with the text whenever the player has changed it.</summary>
    public Event OnChange = new();

    /// <summary>Raised with the text when the player presses Enter.</summary>
    public Event OnSubmit = new();

    /// <summary>Raised with the text when the player has finished, by Enter or by leaving the field.</summary>
    public Event OnEndEdit = new();

    [FromContent]
    public string text
    {
        get => written;
        set
        {
            written = value;
            Show();
        }
    }

    /// <summary>Stands faintly in the field while it is empty.</summary>
    [FromContent]
    public string defaultText
    {
        get => preset;
        set
        {
            preset = value;
            Show();
        }
    }

    public bool IsSelected => selected;

    protected override void OnCreate()
    {
        NeedCollider();
        if (label == null) label = Object.GetBelow<Label>(withInactive: true);
        if (label != null && preset == "") preset = label.text;
        created = true;
        Show();
    }

    protected override void OnDisable()
    {
        if (Pointer.Selected == Object) Pointer.Selected = null;
        OnSelect(false);
    }

    protected override void OnUpdate()
    {
        if (selected) Show();
    }

    void Show()
    {
        if (!created || label == null) return;

        var caret = selected && Time.RealNow % (2 * BlinkSeconds) < BlinkSeconds ? "|" : "";
        var shown = isPassword ? new string('*', new StringInfo(written).LengthInTextElements) : Markup.Escape(EndOf(written));
        var hints = written == "" && !selected;
        (label.text, label.alpha) = hints ? (preset, HintAlpha) : (shown + caret, 1);
    }

    string EndOf(string all)
    {
        if (longestShown <= 0 || all.Length <= longestShown) return all;

        var letters = new StringInfo(all);
        return letters.LengthInTextElements <= longestShown ? all : "…" + letters.SubstringByTextElements(letters.LengthInTextElements - longestShown);
    }

    void OnSelect(bool isSelected)
    {
        if (selected == isSelected) return;

        selected = isSelected;
        Screen.Display?.TakeText(isSelected);
        Show();
        if (!isSelected) EndEdit();
    }

    void OnInput(string typed)
    {
        if (!selected || !interactable) return;

        var all = written;
        foreach (var rune in typed.EnumerateRunes())
            if (!Rune.IsControl(rune) && (maxCharacters <= 0 || all.Length + rune.Utf16SequenceLength <= maxCharacters)) all += rune.ToString();
        Change(all);
    }

    void OnKey(int code)
    {
        if (!selected || !interactable) return;

        if (code == Keys.Backspace && written != "") Change(written[..StringInfo.ParseCombiningCharacters(written)[^1]]);
        if (code != Keys.Enter) return;
        OnSubmit.Raise(written);
        EndEdit();
    }

    void Change(string to)
    {
        if (to == written) return;

        edited = true;
        text = to;
        OnChange.Raise(written);
    }

    void EndEdit()
    {
        if (!edited) return;

        edited = false;
        OnEndEdit.Raise(written);
    }
}
