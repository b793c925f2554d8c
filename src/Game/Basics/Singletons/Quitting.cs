namespace Brightwin;

/// <summary>Tells whether the game is on its way out: what is disabled then doesn't go on, and singletons make themselves no more.</summary>
public static class Quitting
{
    public static bool HasBegun => World.Current.IsQuitting;
}
