namespace Brightwin;

/// <summary>Stands at the height of the reels.</summary>
public class PositionToReelDifference : Component;
