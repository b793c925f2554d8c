using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>What draws for a display, as its driver tells it.</summary>
/// <param name="Megabytes">Its own memory; 0 where the driver doesn't tell.</param>
public sealed record GraphicsDevice(string Name, string Vendor, int Megabytes)
{
    const string MemoryExtension = "GL_NVX_gpu_memory_info";
    const GLEnum DedicatedKilobytes = (GLEnum)0x9047;

    internal static GraphicsDevice Of(GL gl) => new(
        gl.GetStringS(StringName.Renderer),
        gl.GetStringS(StringName.Vendor),
        gl.IsExtensionPresent(MemoryExtension) ? gl.GetInteger(DedicatedKilobytes) / 1024 : 0);

    /// <summary>Whether the processor draws, as it does where there is no graphics card.</summary>
    internal static bool IsSoftware(GL gl) => gl.GetStringS(StringName.Renderer).StartsWith("llvmpipe", StringComparison.Ordinal);
}
