using static Brightwin.ChallengeType;
using static Brightwin.GoalMeasure;

namespace Brightwin;

/// <summary>What the value of a goal is: how often, the least amount that counts, or the worst place.</summary>
public enum GoalMeasure { Count, Amount, Place }

/// <summary>What the identifier of a goal means. The identifier is the key of its text as well.</summary>
/// <param name="ButtonKey">The text of the button that leads to where it can be done.</param>
/// <param name="Go">What that button does.</param>
public sealed record GoalKind(ChallengeType Type, GoalMeasure Measure = Count, string ButtonKey = "", Action<GoalInfo>? Go = null)
{
    static readonly IReadOnlyDictionary<string, GoalKind> kinds = new Dictionary<string, GoalKind>
    {
        ["goal_collect_login_bonus"] = new(CollectLoginBonus),
        ["goal_spin_num_times"] = new(PaidSpins),
        ["goal_spin_num_times_on_machine"] = new(SpinOnMachine, Go: GoalActions.EnterMachine),
        ["goal_play_any_machine"] = new(PlayAnyAmountMachines),
        ["goal_play_first_locked_machine"] = new(UnlockAndPlayAMachine),
        ["goal_get_num_big_wins"] = new(GetBigWin),
        ["goal_bet_above_num"] = new(BetAboveAmount, Amount),
        ["goal_win_above_num"] = new(WinAboveAmount, Amount),
        ["goal_big_win_above_num"] = new(BigWinAboveAmount, Amount),
        ["goal_win_num_free_spins"] = new(EarnFreeSpins),
        ["goal_win_above_num_in_free_spins"] = new(WinAboveAmountInFreeSpins, Amount),
        ["goal_earn_num_vip_points"] = new(EarnVIPPoints, Count, "store", GoalActions.OpenStore),
        ["goal_place_num_in_tournament"] = new(PlaceInTournament, Place),
        ["goal_win_num_double_ups"] = new(WinDoubleUp),
        ["goal_retry_free_spins_num_times"] = new(RespinFreeSpins),
        ["goal_level_up_num_times"] = new(ChallengeType.LevelUp),
        ["goal_gain_num_vip_levels"] = new(GainVIPLevel, Count, "store", GoalActions.OpenStore),
        ["goal_win_jackpot"] = new(WinJackpot),
        ["goal_reach_level"] = new(RecordPlayerLevel),
        ["goal_subscribe_by_email"] = new(RecordEmailAdded, Count, "setup_email", GoalActions.AskForEmail),
        ["daily_goals_join_a_club"] = new(JoinClub, Count, "brightwin_league_upper", GoalActions.FindClub),
        ["goal_do_facebook_action"] = new(FacebookTask, Count, "facebook", GoalActions.SignIn),
        ["goal_post_tweet"] = new(ShareToTwitter, Count, "tweet", GoalActions.PostTweet),
        ["goal_sub_video_channel_youtube"] = new(SubscribeVideoChannel, Count, "subscribe", GoalActions.OpenVideoChannel),
    };

    /// <summary>The sprite that stands for what has to be done.</summary>
    public string Picture => Type switch
    {
        PaidSpins or SpinOnMachine => "task_spins",
        PlayAnyAmountMachines or UnlockAndPlayAMachine => "task_symbols",
        EarnFreeSpins or RespinFreeSpins or WinAboveAmountInFreeSpins => "task_free_spins",
        GetBigWin or BetAboveAmount or WinAboveAmount or BigWinAboveAmount or WinDoubleUp => "task_credits",
        PlaceInTournament => "tournament_cup",
        ChallengeType.LevelUp or RecordPlayerLevel => "big_star_major",
        EarnVIPPoints or GainVIPLevel => "text_quartz",
        WinJackpot => "jackpot_symbol_standard",
        JoinClub => "league_icon",
        _ => "gift_large",
    };

    public static GoalKind Of(string identifier) =>
        kinds.GetValueOrDefault(identifier) ?? throw new ArgumentException($"Expected a line for \"{identifier}\" in {nameof(GoalKind)}.");
}
