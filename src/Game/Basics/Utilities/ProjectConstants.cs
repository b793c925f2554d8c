namespace Brightwin;

/// <summary>What the maker's tools know this code by.</summary>
public static class ProjectConstants
{
    public const string GameEngine = "24.1", RootBranch = "master";
}
