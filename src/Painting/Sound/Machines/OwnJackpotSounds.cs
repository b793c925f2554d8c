using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>A small jackpot of a machine's own, and the bells of the belfry.</summary>
static class OwnJackpotSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["jackpotChime"] = () => Run([72, 76, 79, 84, 88], 0.06, 0.6f),
        ["bellToll"] = () => Short(1.4, tape => tape.Add(0, 1.4, Voices.Bell(Voices.Pitch(57), 3.5)), 0.6f),
    };
}
