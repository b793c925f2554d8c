/*
 * Carries a material's settings into a linked OpenGL program. MaterialValues.Of copies them out of
 * the material, and a ShaderProgram, built from the shared vertex text and the fragment text of
 * one name, remembers where its uniforms lie. Call Use before Set, because uniforms go to
 * whichever program is current. Set sends the vectors only; binding the Mask texture to unit 1 is
 * left to the caller.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>What a material sets, taken when something is drawn with it: later changes show in later draws only.</summary>
struct MaterialValues
{
    public Vector4 Color, Tint, Progress, MainPlace, MaskPlace;
    public GpuTexture? Mask;

    /// <summary>
    /// Unset properties get values that change nothing: white, no progress, scale 1 with offset 0,
    /// and the blank picture, whose alpha of 1 hides nothing.
    /// </summary>
    public static MaterialValues Of(Material material, TextureStore textures)
    {
        var mask = material.GetPicture("_Mask");
        return new()
        {
            Color = Value(material, "_Color", Vector4.One),
            Tint = Value(material, "_TintColor", Vector4.One),
            Progress = Value(material, "_Progress", Vector4.Zero),
            MainPlace = Value(material, "_MainTex_ST", new(1, 1, 0, 0)),
            MaskPlace = Value(material, "_Mask_ST", new(1, 1, 0, 0)),
            Mask = textures.Of((mask ?? Picture.Blank).Sheet),
        };
    }

    static Vector4 Value(Material material, string name, Vector4 otherwise) =>
        material.Values.TryGetValue(name, out var value) ? value : otherwise;
}

/// <summary>One compiled program and the places of its settings.</summary>
sealed unsafe class ShaderProgram
{
    readonly GL gl;
    readonly uint id;
    readonly int view, color, tint, progress, mainPlace, maskPlace;
    /// <summary>
    /// Version of the matrix sent last. It starts at 0, so a first Use with version 0 would send no
    /// matrix.
    /// </summary>
    int viewVersion;

    public ShaderProgram(GL gl, string name)
    {
        this.gl = gl;
        id = gl.CreateProgram();
        Attach(ShaderType.VertexShader, ShaderSource.Vertex, name);
        Attach(ShaderType.FragmentShader, ShaderSource.Fragment(name), name);
        gl.LinkProgram(id);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader '{name}' does not link: {gl.GetProgramInfoLog(id)}");

        view = gl.GetUniformLocation(id, "view");
        color = gl.GetUniformLocation(id, "_Color");
        tint = gl.GetUniformLocation(id, "_TintColor");
        progress = gl.GetUniformLocation(id, "_Progress");
        mainPlace = gl.GetUniformLocation(id, "_MainTex_ST");
        maskPlace = gl.GetUniformLocation(id, "_Mask_ST");

        gl.UseProgram(id);
        gl.Uniform1(gl.GetUniformLocation(id, "_MainTex"), 0);
        gl.Uniform1(gl.GetUniformLocation(id, "_Mask"), 1);
        // Uniforms are zero after linking, and a scale of 0 would put all points on one texel.
        // With these, a program works on unchanged coordinates before any Set.
        gl.Uniform4(mainPlace, 1f, 1f, 0f, 0f);
        gl.Uniform4(maskPlace, 1f, 1f, 0f, 0f);
    }

    public void Use(in Matrix4x4 matrix, int version)
    {
        gl.UseProgram(id);
        if (version == viewVersion) return;

        viewVersion = version;
        // Not transposed: the rows of Matrix4x4, which expects row vectors, arrive as GLSL
        // columns, as view * position needs.
        fixed (float* first = &matrix.M11) gl.UniformMatrix4(view, 1, false, first);
    }

    public void Set(in MaterialValues values)
    {
        Set(color, values.Color);
        Set(tint, values.Tint);
        Set(progress, values.Progress);
        Set(mainPlace, values.MainPlace);
        Set(maskPlace, values.MaskPlace);
    }

    public void Free() => gl.DeleteProgram(id);

    void Set(int place, Vector4 value)
    {
        // The place is -1 where the linked program doesn't use the uniform, as with _Progress in
        // "sprite".
        if (place >= 0) gl.Uniform4(place, value.X, value.Y, value.Z, value.W);
    }

    void Attach(ShaderType type, string source, string name)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"Shader '{name}' does not compile: {gl.GetShaderInfoLog(shader)}");

        gl.AttachShader(id, shader);
        // Only marks the shader for deletion; it lives on while the program holds it.
        gl.DeleteShader(shader);
    }
}
