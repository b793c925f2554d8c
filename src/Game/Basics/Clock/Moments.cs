namespace Brightwin;

/// <summary>
/// Moments that the game has noted. The clock may have been wrong then, and nobody may be locked out until its date comes:
/// a wait that is longer than it can be begins anew, and what has happened happened no later than now.
/// </summary>
public static class Moments
{
    /// <summary>A clock that shows an earlier time is wrong itself, and mends nothing.</summary>
    static readonly DateTime thisVersion = new(2025, 12, 1);

    /// <param name="longestWait">How far ahead the moment can lie; nothing for one that has passed.</param>
    public static DateTime Mend(DateTime moment, TimeSpan longestWait = default)
    {
        var now = DateTimeCheat.UtcNow;
        return moment - now > longestWait && now > thisVersion ? now + longestWait : moment;
    }
}
