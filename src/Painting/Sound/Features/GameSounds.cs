/*
 * Holds the table of common sounds for buttons, rewards, reels and lobby, each a function that
 * paints its sound when called. Most are short runs of notes given by height, where 12 is an
 * octave, and opposites mirror each other: a raised bet climbs from 72 to 79 and a lowered one
 * falls back. The two pieces of music are played by an Arrangement instead.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The sounds that all machines and windows share. Lists are numbered from 0.</summary>
static class GameSounds
{
    /// <summary>
    /// WinSounds and the store's receipt build their tunes from this text too, so a change here
    /// moves them along with the lobby's music.
    /// </summary>
    public const string LobbyMusic = "major F 96 bell 8 calm";

    /// <summary>
    /// Entries are set by index, so a name written twice raises no error: the later one replaces
    /// the earlier.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["buttonClick"] = () => Click(),
        ["buttonBackClick"] = () => Click(1000),
        ["popupOpen"] = () => Swoosh(),
        ["popupClose"] = () => Swoosh(0.22),
        ["betRaised"] = () => Run([72, 79], 0.05, Levels.Soft, 0.25, 0.08f),
        ["betLowered"] = () => Run([79, 72], 0.05, Levels.Soft, 0.25, 0.08f),
        ["autoSpinStart"] = () => Run([67, 72, 76, 79], 0.05, Levels.Soft, 0.4),
        ["autoSpinStop"] = () => Run([79, 72, 67], 0.05, Levels.Soft, 0.4),
        ["getCoin"] = Coin,
        ["getCoupon"] = () => Run([79, 84, 88], 0.05),
        ["getKey"] = () => Run([91, 84, 96], 0.06),
        ["powerupChargeEarned"] = () => Run([72, 79, 84, 91], 0.06),
        ["powerupChargeSpin"] = () => Swoosh(0.4),
        ["scatterStop0"] = () => Run([72, 76, 79], 0.045),
        ["bonusStop0"] = () => Run([74, 78, 81], 0.045),
        ["stop0"] = () => Run([60, 67], 0.04, Levels.Soft, 0.25),
        ["tumbleStop0"] = () => Run([67, 60], 0.04, Levels.Soft, 0.25),
        ["stairwayStartSound"] = () => Run([60, 64, 67, 72], 0.08),
        ["stairwayStop0"] = () => Run([72, 76], 0.045),
        ["powerSpinBackgroundLoop"] = () => Tension(45),
        ["nudge"] = () => Swoosh(0.5),
        ["expandingWild"] = () => Run([60, 64, 67, 72, 76, 79, 84], 0.05),
        ["spinLongerAnticipation"] = () => Release(57),
        ["spinLongerAnticipationLoop"] = () => Tension(57),
        ["explosionSound"] = Boom,
        ["lobbyMusic"] = () => new Arrangement(new(LobbyMusic)).Play(Levels.QuietMusic),
        ["adventureMusic"] = () => new Arrangement(new("major D 108 flute 27 jig")).Play(),
    };
}
