namespace Brightwin;

/// <summary>What designers want under the symbols of a set of boxes. Each look decides that for itself: see <see cref="WinBoxFXDefinition.underlay"/>.</summary>
public sealed class WinBoxStyle
{
    public enum GlowOrShadow { None, Shadow, Glow }

    public GlowOrShadow underlayStyle = GlowOrShadow.Shadow;
}
