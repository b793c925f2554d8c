namespace Brightwin;

/// <summary>The glow around a reel that may bring something great.</summary>
public class ReelFXTypeAnticipation : ReelFXType;
