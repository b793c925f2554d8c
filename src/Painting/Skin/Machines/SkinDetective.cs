namespace Brightwin.Painting;

/// <summary>The suspects in the order of their names, and the clues by their symbols.</summary>
[OfMachines]
static class SkinDetective
{
    public static IEnumerable<SkinSprite> All =>
    [
        .. new[] { "suspectculprit", "suspectdunnit", "suspectswindell", "suspecttowne", "suspectlarceny", "suspectbye", "suspectsteele" }
            .Select((picture, i) => SkinSprite.Picture($"suspect_{i}", 220, picture)),
        .. new[] { "clueglove", "cluekey", "clueletter", "cluefootprint", "cluelens", "cluewatch" }
            .Select((picture, i) => SkinSprite.Picture($"clue_{i + 5:00}", 72, picture)),
    ];
}
