/*
 * Holds one vertex shader for all programs and a table of fragment bodies, each completed by a
 * common head. Known turns a free shader name into a key of that table, and Fragment joins head
 * and body for that key. Picture and vertex colours come in premultiplied while material colours
 * don't, so the bodies premultiply those before they multiply.
 */
namespace Brightwin.Engine;

/// <summary>The programs that materials name, as source text for OpenGL 3.3.</summary>
static class ShaderSource
{
    /// <summary>
    /// The outputs must match the inputs in Head by name and type, or programs won't link. An _ST
    /// vector holds scale in xy and offset in zw: place 0.25 with scale 2 and offset 0.5 gives 1.
    /// </summary>
    public const string Vertex = """
        #version 330 core
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 tint;
        uniform mat4 view;
        uniform vec4 _MainTex_ST;
        uniform vec4 _Mask_ST;
        out vec2 at;
        out vec2 maskAt;
        out vec4 color;

        void main()
        {
            gl_Position = view * vec4(position, 1);
            at = place * _MainTex_ST.xy + _MainTex_ST.zw;
            maskAt = place * _Mask_ST.xy + _Mask_ST.zw;
            color = tint;
        }
        """;

    /// <summary>
    /// Stands before each body, so #version comes first, as GLSL demands. premultiply turns (1, 0,
    /// 0, 0.5) into (0.5, 0, 0, 0.5).
    /// </summary>
    const string Head = """
        #version 330 core
        in vec2 at;
        in vec2 maskAt;
        in vec4 color;
        uniform sampler2D _MainTex;
        uniform sampler2D _Mask;
        uniform vec4 _Color;
        uniform vec4 _TintColor;
        uniform vec4 _Progress;
        out vec4 result;

        vec4 premultiply(vec4 c) { return vec4(c.rgb * c.a, c.a); }

        """;

    /// <summary>
    /// In "dissolve" the noise lies between 0 and 1, and the threshold runs from -0.1 to 1.05, so
    /// both ends are complete. At progress 0.5 the threshold is 0.475: noise of 0.525 leaves 0.05,
    /// a pixel still opaque and half rim colour. "gradient" goes from _Color at V 0 to _TintColor
    /// at V 1 of the whole sheet, not of an atlas part.
    /// </summary>
    static readonly Dictionary<string, string> bodies = new()
    {
        ["plain"] = """
            void main() { result = texture(_MainTex, at) * color; }
            """,
        // a stencil shape ends where the picture is half transparent
        ["stencil"] = """
            void main()
            {
                if (texture(_MainTex, at).a * color.a < 0.5) discard;
                result = vec4(0);
            }
            """,
        ["sprite"] = """
            void main() { result = texture(_MainTex, at) * color * premultiply(_Color) * premultiply(_TintColor); }
            """,
        ["masked"] = """
            void main()
            {
                result = texture(_MainTex, at) * color * premultiply(_Color) * premultiply(_TintColor) * texture(_Mask, maskAt).a;
            }
            """,
        // at 0 nothing is gone, at 1 everything; a glowing rim of _TintColor runs before the hole
        ["dissolve"] = """
            float grain(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

            float noise(vec2 p)
            {
                vec2 cell = floor(p);
                vec2 t = smoothstep(0.0, 1.0, p - cell);
                float low = mix(grain(cell), grain(cell + vec2(1, 0)), t.x);
                float high = mix(grain(cell + vec2(0, 1)), grain(cell + vec2(1, 1)), t.x);
                return mix(low, high, t.y);
            }

            void main()
            {
                float height = noise(at * 12.0) * 0.65 + noise(at * 37.0) * 0.35;
                float left = height - (_Progress.x * 1.15 - 0.1);
                vec4 whole = texture(_MainTex, at) * color * premultiply(_Color);
                float rim = 1.0 - smoothstep(0.0, 0.1, left);
                float started = step(0.001, _Progress.x);
                whole.rgb = mix(whole.rgb, _TintColor.rgb * whole.a, rim * started);
                result = whole * mix(1.0, smoothstep(0.0, 0.02, left), started);
            }
            """,
        ["gradient"] = """
            void main() { result = texture(_MainTex, at) * color * premultiply(mix(_Color, _TintColor, clamp(at.y, 0.0, 1.0))); }
            """,
    };

    public static IEnumerable<string> Names => bodies.Keys;

    /// <summary>
    /// Throws for a name that is no key, so names from game data go through Known first.
    /// </summary>
    public static string Fragment(string name) => Head + bodies[name];

    /// <summary>The program for a shader name of the game's data; names of a kind share one.</summary>
    public static string Known(string name)
    {
        // Exact keys win and are case-sensitive; after that the first word found decides, so
        // "Masked Dissolve" becomes "dissolve".
        if (bodies.ContainsKey(name)) return name;
        if (Says(name, "dissolve")) return "dissolve";
        if (Says(name, "gradient")) return "gradient";
        // "additive" ends here as "sprite" too; AddsLight reports its blending separately.
        return Says(name, "mask") ? "masked" : "sprite";
    }

    public static bool AddsLight(string name) => Says(name, "additive");

    static bool Says(string name, string word) => name.Contains(word, StringComparison.OrdinalIgnoreCase);
}
