/*
 * Drives the game with play commands and then looks into the scene for what its windows show. One
 * test opens each listed window by itself, reads its running labels and moves time past its
 * clocks. The other closes a window for long enough to lose pictures and checks when they return.
 */
using System.Text.RegularExpressions;
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>To see them all: ./play shot windows DIR</summary>
public sealed partial class WindowLookTests
{
    /// <summary>Sells nothing, and tells what a purchase of each price brings.</summary>
    const string TellsPricesOnly = "BenefitsWindow";

    public static TheoryData<string> Windows => [.. ListedWindow.All.Select(window => window.Title)];

    [SideBySide]
    [MemberData(nameof(Windows))]
    public void A_window_shows_with_its_sample_can_be_read_has_a_way_out_and_outlives_no_clock(string window)
    {
        var name = Path.GetFileName(window);
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);

        run.Play([$"open {name}", "sleep 1", $"expect-shown {name}", "expect-legible"]);
        var labels = Find.All<Label>().Where(label => label.Running).Select(label => label.text).ToList();
        // A label such as "$4.99" calls for the store_pretend notice among the running labels,
        // except in the window that only tells prices.
        if (name != TellsPricesOnly && labels.Exists(Price().IsMatch)) Assert.Contains(Localization.Localize("store_pretend"), labels);
        if (ClocksOf(name).Any())
        {
            run.Play(["skip 8d", "sleep 1"]);
            // The clocks are read anew after the eight days. "0:00" has no digit from 1 to 9 and
            // fails; a window that has gone yields no clocks and passes.
            Assert.DoesNotContain(ClocksOf(name), text => !text.Any(letter => letter is >= '1' and <= '9'));
        }
        run.Play(["rest"]);

        run.AssertPassed();
    }

    static IEnumerable<string> ClocksOf(string window) =>
        Find.Object(window)?.GetAllBelow<Label>().Where(label => label.Running).Select(label => label.text).Where(text => Clock().IsMatch(text)) ?? [];

    [GeneratedRegex(@"\$\d+\.\d\d")]
    private static partial Regex Price();

    [GeneratedRegex(@"\d:\d\d")]
    private static partial Regex Clock();

    [Theory]
    [InlineData("SettingsButton", "SettingsWindow")]
    [InlineData("VipButton", "VIPTierStatusScreen")]
    public void A_finger_on_its_button_brings_the_pictures_back_that_a_window_has_lost(string button, string name)
    {
        using var place = new TemporaryFolder();
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "sleep 1", $"click {button}", "sleep 1", "shot " + Path.Combine(place.Path, "shown.png")]);
        var window = Find.Object(name)!;
        // Holds on to the picture objects, so that their state can still be asked once the window
        // is closed.
        var shown = window.GetAllBelow<Sprite>().Select(sprite => sprite.Picture).OfType<Picture>().ToList();
        run.Play(["rest", "sleep 32"]);
        Assert.Contains(shown, picture => !picture.IsReady);

        Taps.Press(Taps.Find(button)!.Value.At);
        run.Host.Run(0.1f);

        // The window is still inactive here, so the press alone brought the pictures back, before
        // it opened.
        Assert.False(window.Active);
        Assert.DoesNotContain(shown, picture => !picture.IsReady);
        run.AssertPassed();
    }
}
