namespace Brightwin;

/// <summary>The way from scene to scene.</summary>
public static partial class KSGWrapper
{
    static readonly PerGame<bool> quitting = new(false);

    /// <summary>Set when the game quits: singletons make themselves no more.</summary>
    public static bool isQuitting
    {
        get => quitting.Value;
        set => quitting.Value = value;
    }
}
