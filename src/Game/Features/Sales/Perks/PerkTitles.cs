/*
 * Builds a perk's title from localization keys, in three wordings for three places. Each public
 * method looks up the perk, picks its wording and hands the keys to Lines, which localizes each
 * with the league multiplier as format argument and joins them with line breaks. The wording for
 * letters then has every line break replaced by a space, including those inside a localized text.
 */
using static Brightwin.SaleType;

namespace Brightwin;

/// <summary>What a perk is called: in a list, as an invitation, and in a letter. Each key is a line.</summary>
public static class PerkTitles
{
    /// <summary>
    /// The lookups index directly, so a type without an entry throws. PerkLook lists the same
    /// types, and the perk cards read both tables; a perk added there needs an entry here too.
    /// </summary>
    static readonly IReadOnlyDictionary<SaleType, (string[] InList, string[] AsInvitation, string[] InLetter)> keys = new Dictionary<SaleType, (string[], string[], string[])>
    {
        // As an invitation this gives two lines, one per key; in the list and in a letter it has a
        // single key.
        [TimedSale1_Jackpot] = (["5x_jackpot_upper"], ["unlock_the_upper", "5x_jackpot_upper"], ["5x_Jackpot_win"]),
        [TimedSale2_Tournament] = (["tournaments_upper", "50%"], ["50_off_tournament_entry_linebreak_upper"], ["50_off_tournament_entry_linebreak_upper"]),
        [TimedSale3_DoubleUp] = (["2nd_chance_upper", "DOUBLE_UP"], ["2nd_chance_double"], ["2nd_chance_double_up_lower"]),
        [TimedSale4_Respin] = (["respin_upper", "free_spins_upper"], ["respin_upper", "your_free_spin_lower"], ["respin_free_spin"]),
        [TimedSale5_UnlockMachines] = (["unlock_all_upper", "machines_upper"], ["unlock_all_upper", "machines_upper"], ["unlock_all_upper", "machines_upper"]),
        [TimedSale6_VipFastTrack] = (["2x_vip_points"], ["vip_fast_track_linebreak_upper"], ["vip_fast_track"]),
        [TimedSale7_2xChanceToWinJackpot] = (["2x_jackpot_chance_newline"], ["2X_chance", "to_win_jackpot"], ["2x_jackpot_chance"]),
        [TimedSale8_2xXP] = (["2x_XP"], ["2x_XP"], ["2x_XP"]),
        [TimedSale9_2xHousePrizeWinning] = (["2x_house", "h_prize"], ["2x_house_prize_winnings_linebreak_upper"], ["2x_House_Prize_Winnings"]),
        [TimedSale10_2xTournamentWinning] = (["2x_tournament", "winnings_caps"], ["2x_tournament", "winnings_caps"], ["2x_tournament", "winnings_caps"]),
        [TimedSale13_VipStatusBoost] = OneFor("vip_status_boost_upper"),
        [TimedSale14_2xVaultContributions] = OneFor("2x_vault_contributions_upper"),
        [TimedSale15_50pctVaultPurchase] = OneFor("50pct_vault_purchase_upper"),
        [TimedSale16_2hourPower] = OneFor("2hour_power_upper"),
        [TimedSale18_2xLevelBoost] = OneFor("2x_level_boost_upper_newline"),
        [TimedSale19_LeaguePowerPlay] = (["power_play_upper", "2X_league_pts_upper"], ["power_play_upper", "2x_league_pts"], ["2x_league_upper"]),
    };

    /// <summary>In the list of perks, and where a level gives one.</summary>
    public static string InList(SaleType perk) => Lines(keys[perk].InList);

    /// <summary>Where a VIP chooses his free perk.</summary>
    public static string getTitle(SaleType perk) => Lines(keys[perk].AsInvitation);

    /// <summary>In a letter that holds one, on one line.</summary>
    public static string getPerkName(SaleType perk) => Lines(keys[perk].InLetter).Replace('\n', ' ');

    /// <summary>
    /// For perks whose one text serves all three places. A line break within that text shows in the
    /// list and the invitation, but becomes a space in a letter.
    /// </summary>
    static (string[], string[], string[]) OneFor(string key) => ([key], [key], [key]);

    /// <summary>The league's perk names its factor.</summary>
    static string Lines(string[] lines) => string.Join('\n', lines.Select(key => Localization.Format(key, LeaguesPowerPlay.multiplier)));
}
