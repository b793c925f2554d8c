/*
 * Maps store sounds to functions that paint on call; the receipt's fanfare uses the lobby's tune,
 * so it changes with that music.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>What is heard in the store.</summary>
static class StoreSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["storeBell"] = () => Run([88, 84], 0.16, Levels.Chime),
        ["storeReceipt"] = () => Wins.Fanfare(new(GameSounds.LobbyMusic), 1, Levels.MiddleWin),
        ["storeScratch"] = () => Swoosh(0.5, Levels.Soft),
    };
}
