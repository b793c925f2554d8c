using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The sounds that all machines and windows share. Lists are numbered from 0.</summary>
static class GameSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["buttonClick"] = () => Click(),
        ["buttonBackClick"] = () => Click(1000),
        ["popupOpen"] = () => Swoosh(),
        ["popupClose"] = () => Swoosh(0.22),
        ["betRaised"] = () => Run([72, 79], 0.05, 0.5f, 0.25, 0.08f),
        ["betLowered"] = () => Run([79, 72], 0.05, 0.5f, 0.25, 0.08f),
        ["autoSpinStart"] = () => Run([67, 72, 76, 79], 0.05, 0.6f, 0.4),
        ["autoSpinStop"] = () => Run([79, 72, 67], 0.05, 0.6f, 0.4),
        ["getCoin"] = Coin,
        ["getStar"] = () => Run([84, 88, 91, 96], 0.05, 0.6f),
        ["getCoupon"] = () => Run([79, 84, 88], 0.05, 0.6f),
        ["getKey"] = () => Run([91, 84, 96], 0.06, 0.6f),
        ["getWild"] = () => Run([76, 79, 83, 88], 0.06),
        ["freeSpinsStartSound"] = () => Fanfare(60, 2),
        ["levelUp"] = () => Fanfare(62, 2),
        ["levelUpVIP"] = () => Fanfare(65, 2),
        ["powerupChargeEarned"] = () => Run([72, 79, 84, 91], 0.06, 0.6f),
        ["powerupChargeSpin"] = () => Swoosh(0.4),
        ["multiplierChange"] = () => Run([72, 76, 79, 84], 0.07),
        ["tinyWinSound0"] = () => Run([72, 76, 79], 0.07, 0.6f, 0.6),
        ["tinyWinSound1"] = () => Run([74, 79, 83], 0.07, 0.6f, 0.6),
        ["smallWinSound0"] = () => Run([72, 76, 79, 84, 88], 0.075, 0.7f),
        ["smallWinSound1"] = () => Run([67, 72, 76, 79, 84], 0.075, 0.7f),
        ["midWinSound0"] = () => Fanfare(60, 1),
        ["midWinSound1"] = () => Fanfare(62, 1),
        ["doubleUpWinSound"] = () => Fanfare(64, 1),
        ["flashingWinSound"] = () => Run([84, 91, 84, 91], 0.09, 0.5f, 0.4),
        ["collectWinSound"] = () => Run([67, 72, 76, 79, 84, 91], 0.05),
        ["scatterStop0"] = () => Run([72, 76, 79], 0.045),
        ["bonusStop0"] = () => Run([74, 78, 81], 0.045),
        ["stop0"] = () => Run([60, 67], 0.04, 0.5f, 0.25),
        ["tumbleStop0"] = () => Run([67, 60], 0.04, 0.5f, 0.25),
        ["stairwayStartSound"] = () => Run([60, 64, 67, 72], 0.08),
        ["stairwayStop0"] = () => Run([72, 76], 0.045),
        ["powerSpinBackgroundLoop"] = () => Tension(45),
        ["nudge"] = () => Swoosh(0.5),
        ["expandingWild"] = () => Run([60, 64, 67, 72, 76, 79, 84], 0.05),
        ["spinLongerAnticipation"] = () => Release(57),
        ["spinLongerAnticipationLoop"] = () => Tension(57),
        ["explosionSound"] = Boom,
        ["lobbyMusic"] = () => new Tune("major F 110 bell 8").Compose(),
        ["adventureMusic"] = () => new Tune("major D 108 flute 27 jig").Compose(),
    };
}
