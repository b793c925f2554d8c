/*
 * Builds the array of simulated members that Population keeps and reads by index. All of them draw
 * from one Random in the order of their index, so equal seeds give equal members. Adding, removing
 * or moving a single draw changes that member and those after him.
 */
namespace Brightwin.Platform;

/// <summary>Makes up the simulated members: names with faces to match, home towns and careers.</summary>
static class SimulatedMembers
{
    public const string UsualHometown = "Zudedovizu, USA";

    /// <summary>The avatars are eight figures from the machines, then the women, then the men.</summary>
    const int Figures = 8, FirstWoman = 8, FirstMan = 20, FacesOfEach = 12;

    /// <summary>
    /// Levels run from 11 to 300, as the draw stays below 1 and the fraction is cut off.
    /// </summary>
    const int LowestLevel = 11, LevelsAbove = 290, LevelsOfAVipLevel = 14, LevelsOfAnAchievement = 40;
    const double ShareOfFigures = 0.15, ShareOfNicknames = 0.2;
    const decimal WinOfALevel = 40_000_000;

    static readonly IReadOnlyList<string> women = Words("""
        Ada Alma Amara Anita Bea Bonnie Carla Celia Dana Dolores Edith Elke Erin Faye Fiona Gloria Greta Hana Helen Imani Ines Irene Jade Joyce
        Keiko Kira Lena Lorna Lucia Mabel Maya Mona Nadia Nina Olga Paula Pearl Priya Rita Rosa Ruth Sofia Stella Tess Uma Vera Wanda Yuki Zoe
        """);

    static readonly IReadOnlyList<string> men = Words("""
        Amir Andre Arlo Ben Boris Bruno Carl Colin Dario Dev Earl Emil Farid Felix Femi Frank Gus Hank Hugo Ivan Jack Jonas Kenji Kurt Leon Luis
        Marco Mateo Milo Ned Nils Omar Otis Pablo Pavel Quinn Ralph Ravi Roy Sami Stan Sven Theo Tom Umar Victor Walt Wes Yusuf
        """);

    static readonly IReadOnlyList<string> nicknames = Words("Lucky Golden Jazzy Dapper Sunny Wild Cosmic Mighty Swanky Jolly Spinning Royal");

    static readonly IReadOnlyList<string> towns =
    [
        "Austin, USA", "Boise, USA", "Dayton, USA", "Denver, USA", "Fresno, USA", "Mobile, USA", "Omaha, USA", "Reno, USA", "Salem, USA",
        "Tampa, USA", "Tucson, USA", "Tulsa, USA", "Calgary, Canada", "Halifax, Canada", "Leeds, UK", "Cardiff, UK", "Cork, Ireland",
        "Perth, Australia", "Hobart, Australia", "Napier, New Zealand", "Bremen, Germany", "Lyon, France", "Porto, Portugal", "Turin, Italy",
        "Bergen, Norway", "Osaka, Japan", "Pune, India", "Durban, South Africa", "Recife, Brazil", "Puebla, Mexico",
    ];

    /// <summary>The first members are on the social network, and friends there of whoever signs in.</summary>
    public static IReadOnlyList<string> NetworkIds { get; } = [.. "ABCDEFGH".Select(letter => "friend" + letter)];

    public static Member[] Make(Random dice) => [.. Enumerable.Range(0, Population.Size).Select(index => One(index, dice))];

    static Member One(int index, Random dice)
    {
        // Decides both the list of first names and the range of faces, so that they match.
        var isWoman = dice.Next(2) == 0;
        var firstName = Pick(isWoman ? women : men, dice);
        // The upper bound is exclusive, so initials run from A to W.
        var name = dice.NextDouble() < ShareOfNicknames ? $"{Pick(nicknames, dice)} {firstName}" : $"{firstName} {(char)dice.Next('A', 'X')}.";
        // Gives 0 to 7 for figures, 8 to 19 for women and 20 to 31 for men, which together fill
        // Population.Avatars.
        var avatar = dice.NextDouble() < ShareOfFigures ? dice.Next(Figures) : (isWoman ? FirstWoman : FirstMan) + dice.Next(FacesOfEach);
        // most are early in their career
        var level = LowestLevel + (int)(LevelsAbove * Math.Pow(dice.NextDouble(), 3));
        var vipOfHisClub = SimulatedClubs.VipNeededIn(SimulatedClubs.FirstTierOf(index));
        // A draw of 0.5 makes level 11 + 36 = 47. His VIP level is then 1 to 5 above what his club
        // needs, his achievement level 47 / 40 = 1, and his biggest win 0.5 to 2.5 times 1.88
        // billion. Network ids must go to the lowest indexes, because Population.OnNetwork
        // searches no further among the simulated.
        return new(Population.FirstSimulatedId + index, name, Pick(towns, dice), avatar, level, vipOfHisClub + 1 + dice.Next(2 + level / LevelsOfAVipLevel))
        {
            NetworkId = NetworkIds.ElementAtOrDefault(index) ?? "",
            AchievementLevel = level / LevelsOfAnAchievement,
            BiggestWin = Math.Round(WinOfALevel * level * (decimal)(0.5 + 2 * dice.NextDouble())),
        };
    }

    static string Pick(IReadOnlyList<string> choices, Random dice) => choices[dice.Next(choices.Count)];

    static string[] Words(string text) => text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
}
