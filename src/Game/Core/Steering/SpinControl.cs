namespace Brightwin;

/// <summary>What the game wishes of a spin's result; a wish is met only by drawing again.</summary>
[Flags]
public enum SpinControl
{
    NATURAL = 0,
    DESIRE_FREESPIN = 1,
    DESIRE_MINIGAME = 2,
    DESIRE_HIT = 4,
    DESIRE_NO_MINIGAME = 8,
    DESIRE_NO_FREESPIN = 16,
    DESIRE_MISS = 32,
    FORCE_LOSS = 64,
    GUARANTEE_HIT = 128,
    TARGET_RANGE = 256,
}
