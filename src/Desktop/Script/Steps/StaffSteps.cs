namespace Brightwin.Desktop;

/// <summary>The way to a row of the staff's panel that may be scrolled out of sight.</summary>
static class StaffSteps
{
    [Step("row Store: +25", "presses a row of the staff's page with that title, while the panel stays as it is")]
    static string? PressRow(DriveRun run, string rest)
    {
        if (DebugPanelInstantiator.Instance is null) return "there is no panel without the step \"staff\"";
        if (rest.Split(": ", 2) is not [var title, var name]) return $"expected PAGE: ROW, but it is \"{rest}\"";
        if (OptionPage.All.FirstOrDefault(page => page.Title == title) is not { } found) return $"there is no page \"{title}\"";
        if (found.Options.FirstOrDefault(option => option.Name == name) is not { } row) return $"\"{title}\" has no row \"{name}\"";
        row.Press();
        run.Host.Step();
        return null;
    }
}
