namespace Brightwin;

/// <summary>Leaves the game.</summary>
public sealed class QuitGameButton : Component
{
    void OnClick() => Quit();

    public static void Quit()
    {
        App.Player.SaveState(true);
        TrackingComponent.TrackSessionEnd(byQuitButton: true);
        HelpshiftPlugin.TellQuit();
        World.Current.AskQuit();
    }
}
