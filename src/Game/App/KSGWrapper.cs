namespace Brightwin;

/// <summary>The one entry for changes of the scene.</summary>
public static class KSGWrapper
{
    static readonly PerGame<bool> quitting = new(false);

    /// <summary>True once the game has begun to end; nothing creates itself any more.</summary>
    public static bool isQuitting
    {
        get => quitting.Value;
        set => quitting.Value = value;
    }
}
