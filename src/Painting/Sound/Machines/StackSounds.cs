/*
 * Paints the uncovering of stacks, a symbol combo and a mega stack spin from scale steps of the
 * Tune handed in.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>Mystery stacks and clusters, in the key of their machine.</summary>
static class StackSounds
{
    /// <summary>
    /// uncoverStacks lasts 5 * 0.1 + 0.6 = 1.1 s, as Run adds the ring to its steps.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Tune, PaintedSound>> All = new Dictionary<string, Func<Tune, PaintedSound>>
    {
        ["uncoverStacks"] = tune => Run([tune.Note(4), tune.Note(7), tune.Note(9), tune.Note(11), tune.Note(14)], 0.1, Levels.Landing, 0.6),
        ["basic6SymbolCombo"] = tune => Run([tune.Note(7), tune.Note(11), tune.Note(14)], 0.04, Levels.Chime, 0.4),
        ["megaStackReelspin"] = tune => Wins.Fanfare(tune, 1, Levels.MiddleWin),
    };
}
