/*
 * Maps the steps of opening the vault to functions that paint on call: a rattle, a low thud, then
 * a run of high notes.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>What is heard while the vault opens.</summary>
static class VaultSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["vaultLockTurning"] = () => Rattle(900),
        ["vaultUnlock"] = () => Thud(180),
        ["vaultCoins"] = () => Run([96, 103, 100, 108, 98, 105, 101, 107], 0.06, Levels.Chime, 0.1),
    };
}
