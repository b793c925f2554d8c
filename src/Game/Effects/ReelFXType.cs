namespace Brightwin;

/// <summary>An effect on the reels.</summary>
public abstract class ReelFXType : Component;
