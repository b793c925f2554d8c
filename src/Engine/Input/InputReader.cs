/*
 * Turns queued input events into key state, pointer messages and calls on the world. Run clears
 * the marks of the last frame, hands each event in turn to Take, then lets the router act on the
 * sum. Keys and router keep their state between frames, so a key or button stays held until its
 * release or a loss of focus.
 */
namespace Brightwin.Engine;

/// <summary>Takes what the window or a script has sent, once at the start of each frame.</summary>
sealed class InputReader(World world)
{
    readonly PointerRouter router = new();

    public void Run()
    {
        var keys = Keys.State;
        keys.BeginFrame();
        router.BeginFrame();
        while (world.Input.TryTake(world.RealNow, out var happened)) Take(happened, keys);
        // Moves only add up until here or a release: steps of 3 and 4 pixels to the right reach
        // the holder as one drag of 7.
        router.EndFrame();
    }

    void Take(InputEvent happened, KeyState keys)
    {
        switch (happened.Kind)
        {
            case InputKind.PointerMoved:
                router.Move(happened.Position);
                break;
            // Other buttons match no case and are dropped.
            case InputKind.PointerPressed when happened.Code == 0:
                router.Press(happened.Position);
                break;
            case InputKind.PointerReleased when happened.Code == 0:
                router.Release(happened.Position);
                break;
            case InputKind.Wheel:
                router.Wheel(happened.Position.Y);
                break;
            case InputKind.KeyPressed:
                keys.Press(happened.Code);
                // Sent after the key is noted, so the listener already finds it held. A repeat is
                // sent too, though it does not count as newly pressed.
                TellSelected("OnKey", happened.Code);
                break;
            case InputKind.KeyReleased:
                keys.Release(happened.Code);
                break;
            case InputKind.Text:
                TellSelected("OnInput", happened.Text);
                break;
            case InputKind.Resized:
                Screen.Resize((int)happened.Position.X, (int)happened.Position.Y);
                break;
            case InputKind.Minimised:
                world.Pause(true);
                break;
            case InputKind.Restored:
                world.Pause(false);
                break;
            case InputKind.FocusGained:
                world.Focus(true);
                break;
            case InputKind.FocusLost:
                // first: whoever acts when a held button comes up must know that the player hasn't let it go
                world.Focus(false);
                keys.ReleaseAll();
                router.Cancel();
                break;
            case InputKind.CloseAsked:
                world.CloseAsked = true;
                break;
        }
    }

    static void TellSelected(string message, object value)
    {
        // Read anew for each event: if a key moves the selection, text after it goes to the new
        // object.
        var selected = Pointer.Selected;
        if (selected != null) selected.Send(message, value);
    }
}
