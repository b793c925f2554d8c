/*
 * Tells HelpshiftPlugin of the quit first, then asks the world to quit.
 */
namespace Brightwin;

/// <summary>Leaves the game.</summary>
public sealed class QuitGameButton : Component
{
    void OnClick() => Quit();

    public static void Quit()
    {
        HelpshiftPlugin.TellQuit();
        World.Current.AskQuit(byPlayer: true);
    }
}
