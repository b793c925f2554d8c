/*
 * Drives the gallery in a GameHost that draws to an off-screen display, and checks what its pages,
 * buttons and badges show. xUnit makes a new instance for each test, so each one begins with a
 * freshly opened gallery. The tests let game time pass through Wait, directly or by way of Click,
 * before they read the result of an animation or a tap.
 */
using System.Numerics;
using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class GalleryTests : IDisposable
{
    readonly Display display = Display.OffScreen(1920, 1080);
    readonly GameHost host = new(Paintings.Setup);

    public GalleryTests() => host.Open(Beginning.Of("gallery"), display);

    /// <summary>
    /// The host goes first, because it was opened on the display.
    /// </summary>
    public void Dispose()
    {
        host.Dispose();
        display.Dispose();
    }

    void Wait(float seconds) => host.Run(seconds);

    /// <summary>Saves the screen for whoever wants to look at it.</summary>
    void Show(string name)
    {
        Screen.Draw();
        // Without the variable, or with an empty one, no picture is saved, but the screen is drawn
        // all the same.
        if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is { Length: > 0 } folder) display.SavePng(Path.Combine(folder, name + ".png"));
        display.Present();
    }

    [Fact]
    public void Every_page_shows_without_complaint()
    {
        Wait(1);
        Show("gallery-toolkit");
        // The first page is skipped, as it is the one that is open at the start.
        foreach (var page in Find.One<Desktop.Gallery>()!.pages.Skip(1).Select(page => page.Name))
        {
            Find.One<Desktop.Gallery>()!.Show(page);
            Wait(2.6f);
            Show("gallery-" + page.ToLowerInvariant());
            Assert.All(Find.All<GalleryNote>(), note => Assert.NotEqual("", note.says.text));
            // each exhibit comes round at least once
            Wait(5);
        }
        Assert.DoesNotContain(Log.Lines, l => l.Kind != LogKind.Information);
    }

    [Fact]
    public void A_features_button_counts_in_its_badge_and_rests_when_nothing_is_left()
    {
        Wait(0.1f);
        var button = Find.One<FeatureButtonFace>()!;

        button.ShowBadge(120);
        button.Pulse(true);
        Wait(0.3f);
        // 120 is more than the badge spells out, so it reads 99+.
        Assert.Equal((true, "99+"), (button.badge.Active, button.badgeLabel.text));
        Assert.True(button.pulse.Object.LocalScale.X > 1);

        button.ShowBadge(0);
        button.Pulse(false);
        Wait(0.3f);
        Assert.Equal((false, Vector3.One), (button.badge.Active, button.pulse.Object.LocalScale));
    }

    /// <summary>Taps a button as a player would: press and release in two frames.</summary>
    void Click(string name)
    {
        // A name for which Find has no button makes Value throw, which fails the test.
        Taps.Click(Taps.Find(name)!.Value.At);
        Wait(0.1f);
    }

    [Fact]
    public void Buttons_do_what_they_say()
    {
        var gallery = Find.One<Desktop.Gallery>()!;

        Click("SpinButton");
        Assert.Equal("1,284,250", gallery.credits.text);
        Wait(0.6f);
        Show("gallery-spinning");
        Wait(3);
        // A ring at rest stands at a multiple of 45 degrees: 90 leaves 0, while 89.9 leaves 44.9
        // and fails.
        Assert.All(gallery.drum.rings, ring => Assert.Equal(0, ring.LocalRotation.X % 45, 2));

        Click("HelloButton");
        Wait(0.5f);
        Show("gallery-toast");
        Assert.True(gallery.toast.Active);
        Wait(3);
        Assert.False(gallery.toast.Active);

        Click("WindowsTab");
        Assert.Equal("Windows", gallery.Page);
        Click("CloseButton");
        Assert.Equal("Toolkit", gallery.Page);
    }
}
