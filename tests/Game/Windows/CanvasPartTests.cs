/*
 * Checks that a canvas stops taking the pointer while other windows hold the focus and takes it
 * again once every poster has closed.
 */
namespace Brightwin.Tests;

public sealed class CanvasPartTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_canvas_hears_the_pointer_again_when_the_last_window_has_gone()
    {
        var canvas = new SceneObject("canvas").Add<Canvas>();
        canvas.Object.Add<UGUIRaycastController>().graphicRaycaster = canvas;
        world.Step();
        var heard = new List<bool>();
        // The int poster shows twice but closes once, so a bare count of shows and closes would
        // end at one, not free.
        foreach (var (what, poster) in new[] { ("Show", typeof(int)), ("Show", typeof(string)), ("Show", typeof(int)), ("Close", typeof(int)), ("Close", typeof(string)) })
        {
            NotificationCenter.Post($"On{what}OtherWindowFocus", null, new() { ["poster"] = poster });
            heard.Add(canvas.raycaster);
        }

        Assert.Equal([false, false, false, false, true], heard);
    }
}
