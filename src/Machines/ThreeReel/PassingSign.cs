namespace Brightwin.Machines;

/// <summary>Says a few words where they hide no symbol, and goes by itself.</summary>
public sealed class PassingSign : Component
{
    /// <summary>Its clip calls <see cref="Hide"/>.</summary>
    public SceneObject sign;

    public Label words;

    public void Show(string text)
    {
        Hide();
        words.text = text;
        sign.SetActive(true);
    }

    public void Hide() => sign.SetActive(false);
}
