namespace Brightwin.Painting;

/// <summary>What brings wilds to the reels: daggers, drops, meteors, a volcano and a popcorn machine.</summary>
[OfMachines]
static class SkinWildReels
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("guild_dagger", 160, "guilddagger"),
        SkinSprite.Picture("brew_drop", 72, "brewdrop"),
        SkinSprite.Picture("black_hole", 320, "blackholeswirl"),
        SkinSprite.Picture("meteor_rock", 140, "meteorrock"),
        SkinSprite.Picture("peak_calm", 360, "calmpeak"),
        SkinSprite.Picture("peak_raging", 360, "ragingpeak"),
        SkinSprite.Picture("peak_lava", 360, "peaklava"),
        SkinSprite.Picture("peak_ember", 96, "peakember"),
        SkinSprite.Picture("popcorn_glass", 360, "popcornglass"),
        SkinSprite.Picture("popcorn_cabinet", 360, "popcorncabinet"),
        SkinSprite.Picture("popcorn_heap", 220, "popcornheap"),
        SkinSprite.Picture("popcorn", 96, "poppedcorn"),
        SkinSprite.Picture("corn_kernel", 96, "cornkernel"),
    ];
}
