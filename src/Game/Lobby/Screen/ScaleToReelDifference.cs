namespace Brightwin;

/// <summary>Takes the size of the reels.</summary>
public class ScaleToReelDifference : Component;
