namespace Brightwin;

/// <summary>
/// Happy hours: while one runs, it boosts one reward of the game for everybody. This game begins none, so the answer is
/// always no.
/// </summary>
public static class SpecialsManager
{
    public const string
        bonus_each_2_hours = "bonus_each_2_hours",
        double_xp = "2x_xp",
        triple_xp = "3x_xp",
        double_bonus_collect = "2x_bonus_collect",
        half_extra_on_purchase = "50percent_extra_on_purchase",
        extra_bonus_spins = "5_extra_spins",
        double_levelup_reward = "2x_levelup_reward",
        half_price_tournament = "half_price_tournament",
        double_xp_tournament = "2x_xp_tournament",
        ten_xp_top_tournament = "10x_xp_tournament_top5",
        double_vip_points_purchase = "2x_vip_points_with_purchase",
        quarter_extra_on_purchase = "25percent_extra_on_purchase";

    static readonly PerGame<Dictionary<string, object?>?> running = new((Dictionary<string, object?>?)null);

    /// <summary>The happy hours that anybody may get, and those of players who have bought something.</summary>
    public static IReadOnlyList<string> regular_specials { get; } =
        [bonus_each_2_hours, triple_xp, double_bonus_collect, double_xp, extra_bonus_spins, double_levelup_reward, double_xp_tournament, ten_xp_top_tournament];

    public static IReadOnlyList<string> vip_specials { get; } = [.. regular_specials.Skip(1)];

    /// <summary>The one that runs, with its "id".</summary>
    public static ref Dictionary<string, object?>? currentHappyHour => ref running.Value;

    public static Dictionary<string, object?>? GetCurrentHappyHour() => currentHappyHour;

    public static bool IsActive(string id) => GetCurrentHappyHour() is { } hour && hour.GetValueOrDefault("id") as string == id;

    /// <summary>What a special multiplies, or 1 while it doesn't run.</summary>
    public static int Times(int factor, string id) => IsActive(id) ? factor : 1;
}
