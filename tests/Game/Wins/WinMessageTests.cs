/*
 * Takes a WinMessage, copied from its template below a parent object, through fading in, staying
 * and going, and through waiting below a hidden parent. Run steps the world by hand.
 */
namespace Brightwin.Tests;

public sealed class WinMessageTests : IDisposable
{
    readonly World world = new();
    readonly SceneObject parent = new("parent");
    readonly WinMessage message;

    public WinMessageTests()
    {
        message = Resources.Load<Template<WinMessage>>("prefabs/FreeSpins/ExtraSpins")!.Copy(parent);
        Run(0.1f);
    }

    public void Dispose() => world.Dispose();

    void Run(float seconds)
    {
        // Steps of a sixtieth of a second; the 0.001 keeps a rounding remainder from adding one
        // more.
        for (var left = seconds; left > 0.001f; left -= 1 / 60f) world.Step();
    }

    [Fact]
    public void A_message_fades_in_stays_and_goes()
    {
        Assert.False(message.messageLabel.Enabled);
        message.ShowMessage("+2");
        Run(0.35f);
        Assert.Equal(("+2", 1f), (message.messageLabel.text, message.panel!.alpha));
        Run(0.7f);
        Assert.Equal(1f, message.panel.alpha);
        Run(0.5f);
        Assert.False(message.Object.ActiveSelf);
    }

    [Fact]
    public void Below_something_hidden_the_latest_message_waits()
    {
        parent.SetActive(false);
        message.ShowMessage("+2");
        message.ShowMessage("+4");
        // Longer than a message takes to fade in, yet "+4" must still appear once the parent is
        // active.
        Run(1);
        parent.SetActive(true);
        Run(0.5f);
        Assert.Equal(("+4", true), (message.messageLabel.text, message.messageLabel.Enabled));
    }
}
