namespace Brightwin;

/// <summary>The catalogue of the machines.</summary>
public sealed class LevelManager : Component
{
    static readonly PerGame<LevelDefinition> current = new(() => new LevelDefinition());

    /// <summary>The machine that is being played.</summary>
    public static LevelDefinition CurrentLevel
    {
        get => current.Value;
        set => current.Value = value;
    }

    public static string currentLevelName => CurrentLevel.levelName;
}
