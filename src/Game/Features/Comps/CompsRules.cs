using System.Globalization;

namespace Brightwin;

/// <summary>The numbers of the comps, as the knobs have them. A value that can't be read keeps its default.</summary>
public sealed class CompsRules
{
    public const int Drinks = 6, JackpotKinds = 4;

    public CompsRules(JsonDictionary knobs)
    {
        Prizes = [Count("MiniPrizes", 8), Count("MinorPrizes", 6), Count("MajorPrizes", 4), Count("GrandPrizes", 3)];
        JackpotConfig = ListOr(knobs.getList("JackpotConfig"), Share, [0.25m, 0.5m, 2.5m, 10]);
        WheelPrizeMultipliers = ListOr(knobs.getList("WheelPrizes"), Share, [0.001m, 0.001m, 0.002m, 0.002m, 0.005m, 0.005m]);
        TimeBetweenSpins = ListOr(knobs.getList("TimeBetweenSpins"), Span, [.. Enumerable.Range(5, Drinks).Select(minutes => TimeSpan.FromMinutes(minutes))]);
        ResetTime = knobs.Contains("ResetTime") ? Span(knobs.getString("ResetTime")!) ?? TimeSpan.Zero : TimeSpan.FromHours(8);
        drinkCountdownIdleTimer = knobs.getInt("IdleTimeout", 7);
        SpinCountDownMin = Count("CountdownMin", 40);
        SpinCountDownMax = Count("CountdownMax", 250);

        int Count(string key, int usual) => Bounds.Pieces(knobs.getInt(key, usual));
    }

    /// <summary>How many prizes of each jackpot lie in the pick game, from Mini to Grand.</summary>
    public IReadOnlyList<int> Prizes { get; }

    /// <summary>The jackpots, in first credit packs.</summary>
    public IReadOnlyList<decimal> JackpotConfig { get; }

    /// <summary>The coin wedges, in first credit packs.</summary>
    public IReadOnlyList<decimal> WheelPrizeMultipliers { get; }

    /// <summary>How long a drink may take.</summary>
    public IReadOnlyList<TimeSpan> TimeBetweenSpins { get; }

    /// <summary>For so long a drink makes the next offer come later.</summary>
    public TimeSpan ResetTime { get; }

    /// <summary>Seconds without a spin after which the drink's clock stops.</summary>
    public int drinkCountdownIdleTimer { get; }

    public int SpinCountDownMin { get; }

    public int SpinCountDownMax { get; }

    static decimal? Share(string text) => StoredText.TryDecimal(text, out var share) && share >= 0 ? share : null;

    static TimeSpan? Span(string text) => TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var span) ? span : null;

    static List<T> ListOr<T>(List<object?>? given, Func<string, T?> read, List<T> usual) where T : struct
    {
        var values = (given ?? []).Take(usual.Count).Select(value => read(Json.TextOf(value))).OfType<T>().ToList();
        return values.Count == usual.Count ? values : usual;
    }
}
