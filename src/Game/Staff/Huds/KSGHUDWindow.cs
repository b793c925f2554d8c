namespace Brightwin;

/// <summary>A text that floats over the game and is asked for again in every frame.</summary>
public sealed class KSGHUDWindow : Component
{
    public const int MostLetters = 11_000;

    Func<string>? callback;

    public SceneObject uiobject;
    public Label nfo, title;
    public ScrollPanel scroll;

    /// <param name="alwaysUpdate">Off for a text that is read once.</param>
    public static void SetupHUD(string name, Func<string> callbackfunc, bool alwaysUpdate = true)
    {
        if (DebugPanelInstantiator.Instance?.Tool<KSGHUDWindow>() is not { } window) return;
        window.uiobject.SetActive(true);
        window.title.text = alwaysUpdate ? name : name + "(static)";
        window.callback = alwaysUpdate ? callbackfunc : null;
        window.Show(callbackfunc());
        window.scroll.ResetPosition();
    }

    /// <summary>A long text keeps its end, from the beginning of a line on where it has one.</summary>
    public static string ClipStringForTextDisplay(string text)
    {
        var head = text.Length - MostLetters;
        if (head <= 0) return text;
        return text[(text.LastIndexOf('\n', head - 1) is >= 0 and var lineBreak ? lineBreak : head)..];
    }

    protected override void OnUpdate()
    {
        if (callback is not null) Show(callback());
    }

    void Show(string text)
    {
        text = ClipStringForTextDisplay(text);
        if (text == nfo.text) return;

        // a log that has nothing to tell yet has no beginning that could be shown
        var begins = nfo.text == "";
        nfo.text = text;
        scroll.UpdateScrollBars(recalculate: true);
        if (begins) scroll.ResetPosition();
    }

    void Close()
    {
        callback = null;
        uiobject.SetActive(false);
    }
}
