/*
 * Maps each kind of level reward to its pictures and localization keys through one static table,
 * from which the level tiles take their icon and name by way of Of.
 */
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>How a kind of level reward is shown: its pictures and the keys of its names.</summary>
public sealed record LevelRewardLook(string Icon, string ClippedIcon, string LongNameKey, string ShortNameKey)
{
    static readonly IReadOnlyDictionary<LevelUpRewardType, LevelRewardLook> looks = new Dictionary<LevelUpRewardType, LevelRewardLook>
    {
        [LevelUpRewardType.FREE_COINS] = new("icon_GoldChipShadow", "icon-coin-clip", "free_coins_upper", "free_coins_upper"),
        [LevelUpRewardType.SECRET_GIFT] = new("icon_VIPGift_small", "icon-secretgift-clip", "secret_gift_upper", "secret_gift_upper"),
        [LevelUpRewardType.STATUS_BOOST] = new("icon-vipstatusboost_small", "icon-statusboost-clip", "status_boost_upper", "status_boost_upper"),
        [LevelUpRewardType.FREE_VIP_POINTS] = new("icon_VIP", "icon-vip-clip", "free_vip_points_upper", "vip_points_upper"),
        [LevelUpRewardType.FREE_PERK] = new("btn_perks_small", "icon-perk-clip", "free_perk_upper", "free_perk_upper"),
        [LevelUpRewardType.STAR_JACKPOT_SPIN] = new("icon_wheel_small", "icon-starJackpot-clip", "playerlevel_star_jackpot_spin_upper", "playerlevel_jackpot_spin_upper"),
    };

    /// <summary>
    /// Its key differs from the short one only for VIP points and the star jackpot spin.
    /// PlayerLevelRewardTooltip puts it in place of the short name that the base tile sets.
    /// </summary>
    public string LongName => Localization.Localize(LongNameKey);

    public string ShortName => Localization.Localize(ShortNameKey);

    /// <summary>
    /// Throws for a kind without an entry, so a new kind needs its line in the table first.
    /// </summary>
    public static LevelRewardLook Of(LevelUpRewardType type) => looks[type];
}
