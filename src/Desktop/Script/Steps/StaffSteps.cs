/*
 * Presses rows of the staff's panel through their option objects, so their place on the screen
 * doesn't matter. PressRow finds one row by page title and name and leaves its effect in place.
 * PressEveryRow goes through the pages, undoes each press as far as the row allows, and stops at
 * the first row after which errors, the ledger or the scene show a failure. Both need the panel to
 * exist.
 */
namespace Brightwin.Desktop;

/// <summary>The way to rows of the staff's panel that may be scrolled out of sight.</summary>
static class StaffSteps
{
    const string NoPanel = "there is no panel without the step \"staff\"";
    const float SecondsARow = 0.15f;

    /// <summary>One ends the game, one fills the memory, and one raises errors on purpose.</summary>
    static readonly IReadOnlyList<string> leftOut = ["Reset Player", "!CRASH!", "Raise Mock Errors"];

    [Step("row Store: +25", "presses a row of the staff's page with that title, while the panel stays as it is")]
    static string? PressRow(DriveRun run, string rest)
    {
        if (DebugPanelInstantiator.Instance is null) return NoPanel;
        // Cut at the first colon and space only: "Store: +25" gives the page Store and the row
        // +25, and a row's name may contain the same signs again.
        if (rest.Split(": ", 2) is not [var title, var name]) return $"expected PAGE: ROW, but it is \"{rest}\"";
        if (OptionPage.All.FirstOrDefault(page => page.Title == title) is not { } found) return $"there is no page \"{title}\"";
        if (found.Options.FirstOrDefault(option => option.Name == name) is not { } row) return $"\"{title}\" has no row \"{name}\"";
        row.Press();
        run.Host.Step();
        return null;
    }

    [Step("every-row", "presses every row of the staff's pages, and goes back where a row has two ways")]
    static string? PressEveryRow(DriveRun run, string rest)
    {
        if (DebugPanelInstantiator.Instance is not { } staff) return NoPanel;
        // The scene at the start, with which the scene is compared after each row.
        var place = GameLevelLoadLogic.GetCurrentLoadedScene();
        // the adventure's rows lead to another scene
        foreach (var page in OptionPage.All.OrderBy(page => page is SROptions_Adventure))
        {
            foreach (var option in page.Options.Where(option => !leftOut.Contains(option.Name)))
            {
                // Opened anew for every row, because the row before may have changed or hidden the
                // panel.
                staff.panel.Open(page);
                staff.panel.Show();
                option.Press();
                run.Host.Run(SecondsARow);
                // A toggle returns with a second press; other rows take one step back.
                if (option.Kind == OptionKind.Toggle) option.Press();
                else option.Step(-1);
                while (StaffWindow.Topmost is { } open) open.Hide();

                // Logged errors take precedence over the ledger, and a change of scene is named
                // only if neither has anything to report.
                var failure = run.Errors.Failure() ?? run.Ledger.Failure();
                if (page is not SROptions_Adventure && GameLevelLoadLogic.GetCurrentLoadedScene() != place) failure ??= "it has led to another scene";
                if (failure is not null) return $"{page.Title}: {option.Name}: {failure}";
            }
            // Rows may leave sample data or another speed of time behind, so both are reset before
            // the next page.
            staff.Runs.ClearSampleData();
            Time.Scale = 1;
        }
        staff.Tool<KSGHUDWindow>().uiobject.SetActive(false);
        return null;
    }
}
