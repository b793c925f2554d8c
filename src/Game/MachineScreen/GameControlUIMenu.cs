namespace Brightwin;

/// <summary>The lobby's counterpart of <see cref="GameControlUI"/>: sends the chrome around the machines away for what wants the whole lobby.</summary>
public sealed class GameControlUIMenu : MonoSingleton<GameControlUIMenu>
{
    const float FadeSeconds = 0.5f, SecondsBeforeHiding = 1;

    public List<Panel> mainMenuUIPanels = [];

    /// <summary>Lets the chrome go after a moment, and tells all that follow the full-screen view.</summary>
    public void HideMainMenuUI()
    {
        Fade(0, SecondsBeforeHiding);
        FullScreenManager.FireFullScreen();
    }

    public void ShowMainMenuUI() => Fade(1, 0);

    void Fade(float alpha, float delay)
    {
        foreach (var panel in mainMenuUIPanels) TweenAlpha.Begin(panel.Object, FadeSeconds, alpha).delay = delay;
    }
}
