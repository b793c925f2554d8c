using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brightwin.Engine;

/// <summary>Lets the game go on while the system keeps the call for new input waiting: it asks for a new picture from within.</summary>
sealed unsafe class DragWatch : IDisposable
{
    // the system can't hold an object of ours; there is one window, and one thread that reads its input
    static Action? meanwhile;
    static ExceptionDispatchInfo? failure;

    public DragWatch(Action meanwhile)
    {
        DragWatch.meanwhile = meanwhile;
        SDL_AddEventWatch(&Look, 0);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Look, 0);
        meanwhile = null;
        var thrown = failure;
        failure = null;
        thrown?.Throw();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Look(nint unused, SDL_Event* happened)
    {
        const int whileDragged = 1;
        if (happened->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || happened->window.data1 != whileDragged || meanwhile is null || failure is not null) return true;
        try
        {
            meanwhile();
        }
        catch (Exception e)
        {
            // it must not fly through the system's code
            failure = ExceptionDispatchInfo.Capture(e);
        }
        return true;
    }
}
