/*
 * Maps names to functions that paint on call: a swoosh for a drawn card, four falling notes for a
 * lost one.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The sounds of a card table.</summary>
static class CardSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["cardDrawn"] = () => Swoosh(0.7, Levels.Soft),
        ["cardLost"] = () => Run([67, 63, 60, 55], 0.16, Levels.Chime),
    };
}
