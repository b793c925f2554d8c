using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The three steps of a hot streak (the bet is locked, the fire breaks out, the bet is free again), and bonus symbols that land, each higher than the last.</summary>
static class StreakSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["betLockedWarm"] = () => Run([55, 62, 67, 67], 0.11, Levels.Event, 0.6),
        ["betLockedFire"] = () => Wins.Fanfare(new(GameSounds.LobbyMusic), 2, Levels.MiddleWin),
        ["betUnlocked"] = () => Run([79, 74, 71, 67, 62], 0.09, Levels.Event, 0.7),
        ["grendeSymbolSounds0"] = () => Rising(67),
        ["grendeSymbolSounds1"] = () => Rising(71),
        ["grendeSymbolSounds2"] = () => Rising(74),
        ["grendeSymbolSounds3"] = () => Rising(79),
    };

    static PaintedSound Rising(double root) => Run([root, root + 7, root + 12], 0.05, Levels.Landing, 0.6);
}
