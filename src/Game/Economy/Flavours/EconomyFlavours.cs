/*
 * Maps an app id, and for one app also a member id, to the starting credits, bet ladder,
 * experience curve and bonuses of its economy. Of picks the entry and passes Tessera on to
 * OfMember, whose entries mostly go through Small or Large into Family and then override single
 * values using "with". Ids without an entry get Default, except three that throw.
 */
using static Brightwin.ExperienceCurve;

namespace Brightwin;

/// <summary>The economies of the maker's games, by their ids.</summary>
public static class EconomyFlavours
{
    /// <summary>
    /// BetLadder lengthens by ten times the fourth bet from the end, so the last four must span a
    /// decade: after 1,000,000 comes 250,000 * 10 = 2,500,000.
    /// </summary>
    static readonly IReadOnlyList<decimal> ladderS = [2_500, 5_000, 10_000, 25_000, 50_000, 100_000, 150_000, 250_000, 500_000, 750_000, 1_000_000];

    /// <summary>
    /// Must ascend by level, as ThrottleAt searches from the end: level 7 gets 0.087, level 10 and
    /// above 0.0378.
    /// </summary>
    static readonly IReadOnlyList<(int Level, decimal Share)> familyThrottles = [(1, 0.117m), (5, 0.087m), (10, 0.0378m)];

    /// <summary>
    /// Unlike the open ladders, this one grows with the level: level 10 has the five bets 1, 1, 3,
    /// 5 and 7.
    /// </summary>
    static EconomyFlavour Default => new(600, new BetLadder(
        (1, 1), (2, 1), (3, 3), (5, 5), (10, 7), (15, 9), (20, 11), (30, 13), (50, 15), (75, 17), (100, 19)), BuiltIn)
    {
        PeriodicCreditBonus = 400,
        KeyDropRate = 1,
    };

    public static EconomyFlavour Of(int appId, int memberId) => appId switch
    {
        0 => new(600, BetLadder.Open([1, 5, 10, 50, 100]), BuiltIn) { PeriodicCreditBonus = 200 },
        2 => new(1_000, BetLadder.Open([1, 2, 3, 5, 10, 15, 20, 30, 50, 75, 100]), BuiltIn)
        {
            PeriodicCreditBonus = 200,
            IndependentMinigameValue = 1_000,
            HasLevelPerks = true,
        },
        3 => new(500, BetLadder.Open([1, 2, 4, 10, 20, 40, 60, 100, 200, 300, 400], 31), BuiltIn)
        {
            ClubIncentiveMultiplier = 2,
            MoreGamesAmountPerInstall = 25,
            ShowsNewBets = false,
        },
        (int)GlobalGameNames.GameNames.Tessera => OfMember(memberId),
        6 => new(500, BetLadder.Open([1, 5, 10, 50, 100]), BuiltIn) { MoreGamesAmountPerInstall = 25, ShowsNewBets = false },
        8 or 9 or 11 => throw new NotSupportedException($"The levels of app {appId} aren't part of this game."),
        10 => new(1_000_000, BetLadder.Open([150, .. ladderS.Select(bet => bet / 10)], 32), FamilyAdditive(0.1m))
        {
            Throttles = familyThrottles,
            PeriodicCreditBonus = 200_000,
            ClubIncentiveMultiplier = 1_000,
        },
        12 => Small(31, FamilySet(1)),
        _ => Default,
    };

    /// <summary>
    /// Member 4 skips the shared first band because its own four replace it; left in after them, it
    /// would win for levels 1 to 4.
    /// </summary>
    static EconomyFlavour OfMember(int memberId) => memberId switch
    {
        1 => Small(31, B),
        2 or 3 => Small(19, FamilyAdditive(1)),
        4 => Large(15, C) with { Throttles = [(1, 1), (2, 0.5m), (3, 0.2m), (4, 0.1m), .. familyThrottles.Skip(1)] },
        5 => Small(31, FamilySet(1)),
        6 or 8 or 10 => Large(19, FamilySet(10)) with { SecondCurve = V },
        7 => Small(19, G) with { ClubIncentiveMultiplier = 1_000, LevelupBonus = (400_000, 100_000, 10_000_000) },
        9 => Small(31, FamilySet(1)) with { PeriodicIntervalSeconds = 3_600 },
        11 or 12 => Large(19, FamilySet(10)),
        13 => Small(31, FamilyAdditive(1)),
        14 => Large(31, FamilyAdditive(10)),
        _ => Default,
    };

    static EconomyFlavour Small(int bets, ExperienceCurve curve) => Family(1, bets, curve);

    static EconomyFlavour Large(int bets, ExperienceCurve curve) => Family(10, bets, curve);

    /// <summary>
    /// The scale doesn't reach the curve, so callers must pass one that fits, as FamilySet(10) does
    /// for Large. A count below the eleven bets of ladderS shortens nothing.
    /// </summary>
    static EconomyFlavour Family(int scale, int bets, ExperienceCurve curve) =>
        new(10_000_000 * scale, BetLadder.Open(ladderS.Select(bet => bet * scale), bets), curve)
        {
            Throttles = familyThrottles,
            BonusWheelScale = 10 * scale,
            ClubIncentiveMultiplier = 10_000 * scale,
            MoreGamesAmountPerInstall = 100_000,
        };
}
