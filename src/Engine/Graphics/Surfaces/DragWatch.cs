using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brightwin.Engine;

/// <summary>Lets the game go on while the system keeps the call for new input waiting: it asks for a new picture from within.</summary>
sealed unsafe class DragWatch : IDisposable
{
    readonly Action meanwhile;
    readonly GCHandle handle;
    ExceptionDispatchInfo? failure;

    public DragWatch(Action meanwhile)
    {
        this.meanwhile = meanwhile;
        handle = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Look, GCHandle.ToIntPtr(handle));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Look, GCHandle.ToIntPtr(handle));
        handle.Free();
        failure?.Throw();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Look(nint watch, SDL_Event* happened)
    {
        const int whileDragged = 1;
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == whileDragged)
            ((DragWatch)GCHandle.FromIntPtr(watch).Target!).GoOn();
        return true;
    }

    // a failure must not fly through the system's code
    void GoOn()
    {
        if (failure is not null) return;
        try
        {
            meanwhile();
        }
        catch (Exception e)
        {
            failure = ExceptionDispatchInfo.Capture(e);
        }
    }
}
