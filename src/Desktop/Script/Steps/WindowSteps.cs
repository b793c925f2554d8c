/*
 * Brings a listed window up from any situation and checks what is visible. Open first comes to
 * rest, enters a machine if the window needs one, then shows the window and waits until its object
 * is on screen. An unknown name throws, while other failures come back as text.
 */
namespace Brightwin.Desktop;

/// <summary>The step that brings up any window.</summary>
static class WindowSteps
{
    const float LongestEntrance = 10;

    [Step("open WINDOW", "leads out of whatever is open and shows a window or toast by its class, with its sample if it has one")]
    public static string? Open(DriveRun run, string name)
    {
        var window = ListedWindow.Find(name) ?? throw new ArgumentException($"there is no window {name}");
        if (PlayOn.Rest(run) is { } restless) return restless;
        if (window.NeedsMachine && !GameLevelLoadLogic.InGame)
        {
            // Entering can bring up something of its own, so the run has to rest a second time.
            if ((MachineSteps.Enter(run, LevelManager.currentLevelName) ?? PlayOn.Rest(run)) is { } failure) return failure;
        }

        run.Heard.Clear();
        var shown = window.Show();
        if (shown is HasSample) run.Ledger.Begin();
        if (shown is not null && run.Until(() => ListedWindow.IsOnScreen(shown.Object), LongestEntrance)) return null;
        // The hint about a sample appears only when a component came without one.
        return $"{window.Name} isn't on screen{(shown is null or HasSample ? "" : "; if it needs data, make it a " + nameof(HasSample))}";
    }

    [Step("expect-shown NAME", "looks whether something of a window or another scene object can be seen")]
    static string? ExpectShown(DriveRun run, string name) =>
        World.Current.Objects().Any(place => place.Name == name && ListedWindow.IsOnScreen(place)) ? null : $"{name} isn't on screen";
}
