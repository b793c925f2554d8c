using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>To see them all: ./play shot windows DIR</summary>
public sealed class WindowLookTests
{
    public static TheoryData<string> Windows => [.. ListedWindow.All.Select(window => window.Title)];

    [SideBySide]
    [MemberData(nameof(Windows))]
    public void A_window_shows_with_its_sample_and_has_a_way_out(string window)
    {
        var name = Path.GetFileName(window);
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);

        run.Play([$"open {name}", "sleep 1", $"expect-shown {name}", "rest"]);

        run.AssertPassed();
    }
}
