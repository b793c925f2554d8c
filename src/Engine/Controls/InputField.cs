using System.Globalization;
using System.Text;

namespace Brightwin.Engine;

/// <summary>A line that the player writes into while it is selected.</summary>
[FromContent(nameof(text), nameof(defaultText))]
public class InputField : Control
{
    const float BlinkSeconds = 0.5f, HintAlpha = 0.55f;

    string written = "", preset = "";
    int caret;
    bool created, selected, edited;

    public Label? label;

    /// <summary>0 = any number.</summary>
    public int maxCharacters;

    /// <summary>Of a longer text only the letters up to the caret are shown, so that it stays legible; 0 = all of it.</summary>
    public int longestShown;

    /// <summary>Shows a star for each character.</summary>
    public bool isPassword;

    /// <summary>Raised with the text whenever the player has changed it.</summary>
    public Event OnChange = new();

    /// <summary>Raised with the text when the player presses Enter.</summary>
    public Event OnSubmit = new();

    /// <summary>Raised with the text when the player has finished, by Enter or by leaving the field.</summary>
    public Event OnEndEdit = new();

    public string text
    {
        get => written;
        set
        {
            (written, caret) = (value, value.Length);
            Show();
        }
    }

    /// <summary>Stands faintly in the field while it is empty.</summary>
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

    /// <summary>The player has written something, and hasn't finished it.</summary>
    public bool IsEdited => edited;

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

        var hints = written == "" && !selected;
        (label.text, label.alpha) = hints ? (preset, HintAlpha) : (Shown(), 1);
    }

    string Shown()
    {
        var (before, after) = (Mask(written[..caret]), Mask(written[caret..]));

        if (longestShown > 0)
        {
            var (leading, following) = (StringInfo.ParseCombiningCharacters(before), StringInfo.ParseCombiningCharacters(after));
            var room = Math.Max(longestShown - leading.Length, 0);
            if (leading.Length > longestShown) before = "…" + before[leading[^longestShown]..];
            if (following.Length > room) after = after[..following[room]];
        }

        // the space keeps the letters in their places while the caret blinks
        var mark = !selected ? "" : Time.RealNow % (2 * BlinkSeconds) < BlinkSeconds ? "|" : " ";
        return Markup.Escape(before) + mark + Markup.Escape(after);
    }

    string Mask(string part) => isPassword ? new string('*', new StringInfo(part).LengthInTextElements) : part;

    void OnSelect(bool isSelected)
    {
        if (selected == isSelected) return;

        // who comes back writes on at the end
        (selected, caret) = (isSelected, written.Length);
        Screen.Display?.TakeText(isSelected);
        Show();
        if (!isSelected) EndEdit();
    }

    void OnInput(string typed)
    {
        if (!selected || !interactable) return;

        var taken = new StringBuilder();
        foreach (var rune in typed.EnumerateRunes())
            if (!Rune.IsControl(rune) && (maxCharacters <= 0 || written.Length + taken.Length + rune.Utf16SequenceLength <= maxCharacters)) taken.Append(rune);
        Change(caret, caret, taken.ToString());
    }

    void OnKey(int code)
    {
        if (!selected || !interactable) return;

        switch (code)
        {
            case Keys.Left: MoveTo(Before(caret)); break;
            case Keys.Right: MoveTo(After(caret)); break;
            case Keys.Home: MoveTo(0); break;
            case Keys.End: MoveTo(written.Length); break;
            case Keys.Backspace: Change(Before(caret), caret, ""); break;
            case Keys.Delete: Change(caret, After(caret), ""); break;
            case 'v' when Keys.Control: OnInput(Clipboard.Text.Trim('\r', '\n').ReplaceLineEndings(" ")); break;
            case Keys.Enter:
                OnSubmit.Raise(written);
                EndEdit();
                break;
        }
    }

    void MoveTo(int place)
    {
        caret = place;
        Show();
    }

    int Before(int place) => place == 0 ? 0 : StringInfo.ParseCombiningCharacters(written[..place])[^1];

    int After(int place) => place + StringInfo.GetNextTextElementLength(written, place);

    void Change(int from, int to, string with)
    {
        if (from == to && with == "") return;

        edited = true;
        written = written[..from] + with + written[to..];
        MoveTo(from + with.Length);
        OnChange.Raise(written);
    }

    void EndEdit()
    {
        if (!edited) return;

        edited = false;
        OnEndEdit.Raise(written);
    }
}
