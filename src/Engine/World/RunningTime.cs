namespace Brightwin.Engine;

/// <summary>
/// Since when something runs that was bought, won or given for a time, while the clock may be wrong now, or may have been as it
/// began. What has run out doesn't begin anew, and one start with a wrong clock takes nothing away.
/// </summary>
public sealed class RunningTime
{
    /// <summary>The moment that was noted as it began. With another one it is another time, of which nothing is known yet.</summary>
    public DateTime noted;

    public TimeSpan lasts;

    /// <summary>
    /// When it may have begun, the latest first: the noted moment, and what the clock said when all of these lay ahead of it. The
    /// latest that the clock has reached counts.
    /// </summary>
    public List<DateTime> beginnings = [];

    /// <summary>The clock has shown it running since the first of them. Else that may never have been the time.</summary>
    public bool isFirstSeen;

    /// <summary>It had run out at the last look, and stays so while all beginnings lie ahead.</summary>
    public bool hasRunOut;

    /// <summary>As earlier versions have stored it: the noted moment, and when that was first seen to lie ahead.</summary>
    public static RunningTime Ahead(DateTime noted, DateTime seen) => new() { noted = noted, beginnings = [noted, seen] };

    /// <summary>Since when it runs or has run, as the clock counts now; long ago for what is over though its beginning lies ahead.</summary>
    public DateTime Begun(DateTime moment, TimeSpan time, DateTime now)
    {
        // settings keep no fractions of a second
        if ((moment - noted).Duration() >= TimeSpan.FromSeconds(1) || beginnings.Count == 0)
            (noted, beginnings, isFirstSeen, hasRunOut) = (moment, [moment], false, false);
        lasts = time;
        var begun = LookAt(now);
        return begun == noted ? moment : begun;
    }

    /// <summary>Notes what this clock shows. Nobody else may ask for the time at a start at which it has run out.</summary>
    public DateTime LookAt(DateTime now)
    {
        var reached = 0;
        while (reached < beginnings.Count && beginnings[reached] > now) reached++;
        if (reached == beginnings.Count)
        {
            if (hasRunOut || beginnings.Count == 0) return DateTime.MinValue;
            beginnings.Add(now);
        }

        var begun = beginnings[reached];
        hasRunOut = now - begun > lasts;
        if (!hasRunOut)
        {
            isFirstSeen |= reached == 0;
            beginnings.RemoveRange(reached + 1, beginnings.Count - reached - 1);
        }
        else if (reached > 0 || isFirstSeen)
        {
            // those that still lie ahead never count any more
            if (beginnings.Count > 1) beginnings = [begun];
            isFirstSeen = true;
        }
        return begun;
    }
}
