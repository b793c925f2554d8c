/*
 * Writes a partly unreadable file into the device's folder, starts a World on it and checks that
 * the log holds no error. Start must write the file before it makes the World, and the folder is
 * deleted after the test.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>What is left of a device's file counts, and nothing in it fails the start.</summary>
public sealed class DeviceFilesTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    World Start(string file, string content)
    {
        Directory.CreateDirectory(folder.File("device"));
        File.WriteAllText(folder.File("device/" + file), content);
        var world = new World(folder);
        StandIn.InstallAll();
        // Ninety steps of a thirtieth make three seconds of game time.
        for (var i = 0; i < 90; i++) world.Step(1 / 30f);
        return world;
    }

    [Fact]
    public void An_empty_entry_hides_no_order()
    {
        using var world = Start("purchases.json", """[null,{"sku":"id_credits2","token":"paid","state":1},{"sku":null,"token":null}]""");
        // The null entry vanishes, while the one with a null token counts as an order with an
        // empty token.
        Assert.Equal(["paid", ""], StandIn.Of<BillingStandIn>().OpenTokens);
        Assert.DoesNotContain(Log.Lines, line => line.Kind >= LogKind.Error);
    }

    [Theory]
    [InlineData("""{"waiting":null,"arrived":[{"data":"{"},{"data":"7"},{"data":null},{"data":"{\"credits\":5}"}]}""")]
    [InlineData("""{"waiting":[null,{"type":1,"data":""},{"type":2,"data":"[]"},{"type":3,"data":"{\"perk\":29}"}]}""")]
    public void A_reminder_that_cant_be_read_leaves_the_others_alone(string tray)
    {
        using var world = Start("notifications.json", tray);
        // The call has to get past null entries and data that is cut off, empty or of the wrong
        // kind.
        StandIn.Of<NotificationsStandIn>().cancelNotification(9, "", "");
        Assert.DoesNotContain(Log.Lines, line => line.Kind >= LogKind.Error);
    }
}
