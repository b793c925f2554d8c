namespace Brightwin;

/// <summary>The player's VIP level, which follows from the points that purchases have earned.</summary>
public sealed class VipHandler : DefaultHandler<VipHandler>
{
    /// <summary>The version of the VIP economy that points are counted in.</summary>
    public const int CurrentVersion = 3;

    /// <summary>Points total at which each level starts, from level 1.</summary>
    static readonly IReadOnlyList<int> levelStarts =
    [
        0, 175, 551, 1158, 2019, 3160, 4601, 6362, 8462, 10919, 13767, 17040, 20772, 24997, 29748, 35078, 41038, 47682,
        55067, 63248, 72285, 82236, 93163, 105128, 118195, 132472, 148073, 165117, 183733, 204052, 226216, 250369,
        276665, 305264, 336333, 370133, 406944, 447068, 490826, 538565, 590652, 647482, 709471, 777065, 850736, 931153,
        1019039, 1115183, 1220434, 1335713, 1462013, 1600403, 1752036, 1918148, 2100069, 2299934, 2520125, 2763294,
        3032387, 3330671, 3661765, 4029670, 4438803, 4894035, 5400724, 5964765, 6592623, 7291392, 8068833, 8933438,
        9894479, 10962071, 12147237, 13461975, 14919328, 16538187, 18339662, 20347318, 22587419, 25089204, 27885179,
        31011443, 34508030, 38419290, 42794297, 47687290, 53158151, 59272925, 66104367, 73732554, 82311552, 92023209,
        103081814, 115739467, 130292291, 147087566, 166531956, 189100942, 215349655, 245925284,
    ];

    /// <summary>The share that a level adds to the prize of the bonus wheel's free spin: a twentieth a level, from level 2 on.</summary>
    public static float GetLoginBonusPercentByLevel(int level) => level < 2 ? 0 : Math.Min(level, levelStarts.Count) / 20f;

    /// <summary>The level that a points total has reached; -1 = the player's own total.</summary>
    public static int GetVIPLevel(int fromPoints = -1)
    {
        var points = fromPoints == -1 ? App.Player.VipPonts : fromPoints;
        return levelStarts.Count(start => start <= points);
    }
}
