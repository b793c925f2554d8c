namespace Brightwin;

public sealed partial class OtherWindowsManager
{
    public WindowBackground backgroundFull;
    public WindowBackground backgroundBanner;
    public WindowBackground backgroundGame;
    public WindowBackground backgroundVignette;
    public WindowBackground backgroundVignetteDark;

    /// <summary>Lies over the screen below and takes the taps that miss the window.</summary>
    public SceneObject backgroundClickStop;

    WindowBackground[] backgrounds => [backgroundFull, backgroundBanner, backgroundGame, backgroundVignette, backgroundVignetteDark];

    /// <summary>Leaves only the wanted background; two windows in a row that want the same one share it.</summary>
    void ShowBackground(WindowDarkenType type)
    {
        var wanted = type switch
        {
            WindowDarkenType.Full => backgroundFull,
            WindowDarkenType.Banner => backgroundBanner,
            WindowDarkenType.Game => backgroundGame,
            WindowDarkenType.Vignette => backgroundVignette,
            WindowDarkenType.VignetteDark => backgroundVignetteDark,
            _ => null,
        };
        foreach (var background in backgrounds)
            if (background != wanted) background.FadeOut();
        if (wanted is not null) wanted.Show();
    }

    void HideBackgrounds()
    {
        foreach (var background in backgrounds) background.HideNow();
    }

    void SetClickThrough(bool open) => backgroundClickStop.SetActive(!open);
}
