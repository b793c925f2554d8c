using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>
/// A context without window or display server. Any thread may have one, but only one at a time: before Mesa's software
/// driver touches a texture or buffer, it reads the lists of work of all contexts of the process, unguarded, and crashes
/// on one that another thread is writing.
/// </summary>
sealed partial class EglSurface : Surface
{
    const string Egl = "libEGL.so.1";
    const int Surfaceless = 0x31DD, OpenGl = 0x30A2, None = 0x3038;
    const int FramesAhead = 2;
    const string Missing = "Nothing can be drawn here without a display: install libegl1, libegl-mesa0 and libgl1-mesa-dri";

    /// <summary>A context that stays longer was forgotten by an owner that failed, and the next one takes over its turn.</summary>
    static readonly TimeSpan longestTurn = TimeSpan.FromMinutes(10);

    static readonly SemaphoreSlim turn = new(1);
    static readonly Stopwatch sinceTurnBegan = new();

    readonly nint display, context;
    int frames;

    public EglSurface()
    {
        AwaitTurn();
        try
        {
            (display, context) = Start();
            MakeCurrent();
            Gl = GL.GetApi(name => eglGetProcAddress(name));
            Check();
        }
        catch (Exception e)
        {
            EndTurn();
            if (e is DllNotFoundException or EntryPointNotFoundException) throw new DisplayError(Missing + ".");
            throw;
        }
    }

    public override bool HasFramebuffer => false;

    public override void MakeCurrent()
    {
        // the kind of API is chosen for each thread
        eglBindAPI(OpenGl);
        if (!eglMakeCurrent(display, 0, 0, context)) throw Failed("making the context current");
    }

    /// <summary>No monitor holds the frames back here, and the driver would keep dozens of them waiting, each with its memory.</summary>
    public override void Swap()
    {
        // else the game's thread would do itself what the driver has yet to begin, and measured frames would count that
        Gl.Flush();
        if (++frames % FramesAhead == 0) Gl.Finish();
    }

    public override void Dispose()
    {
        Gl.Finish();
        eglMakeCurrent(display, 0, 0, 0);
        eglDestroyContext(display, context);
        EndTurn();
    }

    // what counts is how long the present turn lasts: on a busy machine a queue of sound ones may take longer
    static void AwaitTurn()
    {
        while (true)
        {
            var isFree = turn.Wait(TimeSpan.FromSeconds(10));
            lock (sinceTurnBegan)
            {
                if (!isFree && sinceTurnBegan.Elapsed < longestTurn) continue;
                sinceTurnBegan.Restart();
                return;
            }
        }
    }

    static void EndTurn()
    {
        if (turn.CurrentCount == 0) turn.Release();
    }

    static (nint Display, nint Context) Start()
    {
        MesaSettings.Ensure();
        var display = eglGetPlatformDisplay(Surfaceless, 0, 0);
        if (display == 0 || !eglInitialize(display, out _, out _)) throw Failed("opening the driver");
        if (!eglBindAPI(OpenGl)) throw Failed("choosing OpenGL");

        const int surfaceType = 0x3033, pbuffer = 1, renderable = 0x3040, openGlBit = 8;
        Span<nint> configs = stackalloc nint[1];
        if (!eglChooseConfig(display, [surfaceType, pbuffer, renderable, openGlBit, None], ref configs[0], 1, out var count) || count == 0)
            throw Failed("finding a pixel format");

        const int major = 0x3098, minor = 0x30FB, profile = 0x30FD, core = 1;
        var context = eglCreateContext(display, configs[0], 0, [major, 3, minor, 3, profile, core, None]);
        return context != 0 ? (display, context) : throw Failed("creating an OpenGL 3.3 context");
    }

    static DisplayError Failed(string step) => new($"{Missing} (EGL error 0x{eglGetError():x} while {step}).");

    [LibraryImport(Egl)]
    private static partial nint eglGetPlatformDisplay(int platform, nint native, nint attributes);

    [LibraryImport(Egl)]
    [return: MarshalAs(UnmanagedType.I4)]
    private static partial bool eglInitialize(nint display, out int major, out int minor);

    [LibraryImport(Egl)]
    [return: MarshalAs(UnmanagedType.I4)]
    private static partial bool eglBindAPI(int api);

    [LibraryImport(Egl)]
    [return: MarshalAs(UnmanagedType.I4)]
    private static partial bool eglChooseConfig(nint display, int[] attributes, ref nint configs, int room, out int count);

    [LibraryImport(Egl)]
    private static partial nint eglCreateContext(nint display, nint config, nint share, int[] attributes);

    [LibraryImport(Egl)]
    [return: MarshalAs(UnmanagedType.I4)]
    private static partial bool eglMakeCurrent(nint display, nint draw, nint read, nint context);

    [LibraryImport(Egl)]
    [return: MarshalAs(UnmanagedType.I4)]
    private static partial bool eglDestroyContext(nint display, nint context);

    [LibraryImport(Egl)]
    private static partial int eglGetError();

    [LibraryImport(Egl, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint eglGetProcAddress(string name);
}
