namespace Brightwin.Engine;

/// <summary>What a sound pushes back while it plays.</summary>
[Flags]
public enum DuckingSetting
{
    DoNotDuck = 0,
    DuckEffects = 1,
    DuckMusic = 2,
    DuckAll = DuckEffects | DuckMusic,
}

/// <summary>How far a sound pushes others back while it plays.</summary>
/// <param name="Volume">What is left of their loudness.</param>
/// <param name="Pitch">What is left of their height.</param>
public readonly record struct Ducking(DuckingSetting Setting, float Volume, float Pitch = 1);
