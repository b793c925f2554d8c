/*
 * Gives picture-book drawings the sprite names of a detective game. Suspects and clues get their
 * numbers from their places in the two arrays, so reordering an array changes which picture a
 * number shows.
 */
namespace Brightwin.Painting;

/// <summary>The suspects in the order of their names, the clues by their symbols, and what can be stolen.</summary>
[OfMachines]
static class SkinDetective
{
    /// <summary>
    /// Suspects count from 0 to 6. Clues start at 5 and have two digits, so the glove is clue_05
    /// and the watch clue_10.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        .. new[] { "suspectculprit", "suspectdunnit", "suspectswindell", "suspecttowne", "suspectlarceny", "suspectbye", "suspectsteele" }
            .Select((picture, i) => SkinSprite.Picture($"suspect_{i}", 220, picture)),
        .. new[] { "clueglove", "cluekey", "clueletter", "cluefootprint", "cluelens", "cluewatch" }
            .Select((picture, i) => SkinSprite.Picture($"clue_{i + 5:00}", 72, picture)),
        SkinSprite.Picture("loot_vase", 130, "laurelvase"),
        SkinSprite.Picture("loot_artifact", 130, "jademask"),
        SkinSprite.Picture("loot_painting", 130, "stolenpainting"),
        SkinSprite.Picture("loot_sculpture", 130, "stolenbust"),
        SkinSprite.Picture("loot_jewel", 130, "jewel(#F0143C,8)"),
        SkinSprite.Picture("loot_statue", 130, "cast(eaglestandard,Gold)"),
    ];
}
