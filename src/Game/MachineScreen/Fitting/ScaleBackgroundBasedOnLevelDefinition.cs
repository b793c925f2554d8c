namespace Brightwin;

/// <summary>Gives the background the size and place that the machine wants, if it wants others.</summary>
public sealed class ScaleBackgroundBasedOnLevelDefinition : Component
{
    protected override void OnStart()
    {
        var level = LevelManager.CurrentLevel;
        if (level.customBackgroundScale is { X: > 1 } or { Y: > 1 }) Object.LocalScale = level.customBackgroundScale;

        var place = level.customBackgroundPosition;
        if (MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y)) > 0.01f) Object.LocalPosition = place;
    }
}
