namespace Brightwin.Painting;

/// <summary>The symbols of the jackpot mode, by their codes, for its tile, its panel and its windows.</summary>
[OfMachines]
static class SkinJackpotMode
{
    const int Size = 240;

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("jackpot_mode_10", Size, "housestar"),
        SkinSprite.Picture("jackpot_mode_09", Size, "housetopaz"),
        SkinSprite.Picture("jackpot_mode_08", Size, "houseemerald"),
        SkinSprite.Picture("jackpot_mode_07", Size, "housesapphire"),
        SkinSprite.Picture("jackpot_mode_06", Size, "houseamethyst"),
        SkinSprite.Picture("jackpot_mode_05", Size, "houseruby"),
        SkinSprite.Picture("jackpot_mode_04", Size, "housediamond"),
    ];
}
