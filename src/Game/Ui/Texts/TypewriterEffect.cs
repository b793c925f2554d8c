/*
 * Reads the label on the first update, raises its count of revealed letters over later updates,
 * and destroys itself after the last one; with no label or text it ends at once.
 */
namespace Brightwin;

/// <summary>Reveals the text of its label letter by letter, with a pause after each sentence, and then goes.</summary>
public class TypewriterEffect : Component
{
    const float PauseFactor = 4;

    public int charsPerSecond = 40;

    Label? label;
    string text = "";
    int shown;
    float next;

    protected override void OnUpdate()
    {
        if (label == null) Begin();
        if (shown >= text.Length)
        {
            if (label != null) label.Revealed = int.MaxValue;
            Destroy();
            return;
        }
        if (Time.Now < next || label == null) return;

        // Keeps zero or negative rates out of the division below.
        charsPerSecond = Math.Max(1, charsPerSecond);
        var letter = text[shown++];
        label.Revealed = shown;
        // At 40 characters a second a letter holds for 0.025 s, a full stop for 0.1 s.
        next = Time.Now + (letter is '\n' or '!' or '.' or '?' ? PauseFactor : 1) / charsPerSecond;
    }

    void Begin()
    {
        label = Get<Label>();
        if (label == null) return;

        label.markup = TextMarkup.None;
        text = label.text;
    }
}
