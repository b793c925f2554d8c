using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>What an OpenGL context draws on: a window, or nothing that anyone sees.</summary>
abstract class Surface : IDisposable
{
    /// <summary>What helps when the driver is too old or missing.</summary>
    protected static string DriverAdvice => OperatingSystem.IsLinux()
        ? "update it, or install Mesa's software renderer (libgl1, libgl1-mesa-dri)"
        : "install the newest driver of the graphics card; a remote desktop or a virtual machine may have none";

    public GL Gl { get; protected set; } = null!;

    /// <summary>Whether the context brings a framebuffer; if not, the display makes one.</summary>
    public abstract bool HasFramebuffer { get; }

    public abstract void MakeCurrent();

    public abstract void Swap();

    public abstract void Dispose();

    protected void Check()
    {
        Gl.GetInteger(GLEnum.MajorVersion, out var major);
        Gl.GetInteger(GLEnum.MinorVersion, out var minor);
        if (major * 10 + minor < 33)
            throw new DisplayError($"The graphics driver offers OpenGL {major}.{minor}, but 3.3 is needed: {DriverAdvice}.");
    }
}
