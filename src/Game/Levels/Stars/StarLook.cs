/*
 * Maps a star reward type, or a player level, to the sprite names, wheel slice, colour and
 * localized texts of its star, all drawn from one fixed table.
 */
namespace Brightwin;

/// <summary>How a kind of level star is shown.</summary>
public sealed record StarLook(string Tier, string Icon, string WheelSlice, Color Color)
{
    /// <summary>
    /// Of uses the enum's number as the index, so the rows must keep the order of StarRewardType; a
    /// number outside 0 to 3 throws.
    /// </summary>
    static readonly IReadOnlyList<StarLook> looks =
    [
        new("mega", "icon_xpStar_Pink", "wheel_megaSlice", Color.Rgb(0xFF2A9A)),
        new("major", "icon_xpStar", "wheel_majorSlice", Color.Rgb(0xFF8A10)),
        new("minor", "icon_xpStar_blue", "wheel_minor", Color.Rgb(0x1480FF)),
        new("mini", "icon_xpStar_green", "wheel_Mini", Color.Rgb(0x18B83A)),
    ];

    public string BigStar => "big_star_" + Tier;

    public string Name => Localization.Localize($"star_{Tier}_upper");

    public string JackpotName => Localization.Localize($"{Tier}_jackpot_upper");

    public static StarLook Of(StarRewardType type) => looks[(int)type];

    /// <summary>With the classic rewards all levels have the golden star.</summary>
    public static StarLook OfLevel(int level) =>
        Of(PlayerLevelUpEconomy.UseStarJackpot ? StarJackpotEconomy.GetStarRewardTypeForLevel(level) : StarRewardType.MAJOR_STAR);
}
