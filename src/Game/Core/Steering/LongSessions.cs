namespace Brightwin;

/// <summary>Long sessions: after some minutes of play the player earns boosted spins, then the count begins anew.</summary>
public static class LongSessions
{
    static readonly PerGame<LongSession> longSession = new(() => new());

    enum Phase { Idle, Counting, CoolDown }

    sealed class LongSession
    {
        public bool enabled, gained;
        public Phase phase;
        public DateTime target;
    }

    public static bool longSessionEnable => longSession.Value.enabled;

    /// <summary>Whether this run has earned a long session's boosted spins.</summary>
    public static bool longSessionGained => longSession.Value.gained;

    /// <summary>Begins anew, on or off as the server says; as before when it says nothing.</summary>
    public static void initLongSession()
    {
        const string enabled = "LongSessionEnable";
        var knobs = KnobsModel.Of("gameplay");
        longSession.Value = new() { enabled = knobs.Contains(enabled) ? knobs.getBool(enabled) : longSessionEnable };
    }

    public static void longSessionSpinStart()
    {
        var session = longSession.Value;
        if (!session.enabled) return;
        var now = DateTimeCheat.UtcNow;

        if (session.phase == Phase.Idle)
        {
            session.phase = Phase.Counting;
            session.target = now.AddMinutes(RandomSet.singleInRange(12, 16) * 0.5);
        }
        else if (now > session.target)
        {
            if (session.phase == Phase.Counting)
            {
                session.gained = true;
                SlotsRNGGod.boostedSpins += RandomSet.singleInRange(12, 22);
                session.target = session.target.AddMinutes(2);
            }

            session.phase = session.phase == Phase.Counting ? Phase.CoolDown : Phase.Idle;
        }
    }

    public static string longSessionTimerStr()
    {
        var session = longSession.Value;
        var left = session.target - DateTimeCheat.UtcNow;
        if (session.phase == Phase.Idle || left <= TimeSpan.Zero) return "0:00";
        return $"{(session.phase == Phase.CoolDown ? "cooldown " : "")}{(int)left.TotalMinutes}:{left.Seconds:00}";
    }

    /// <summary>For the debug pages: ends the running phase in ten seconds.</summary>
    public static void debugLongSessShortTimer()
    {
        if (longSession.Value.phase != Phase.Idle) longSession.Value.target = DateTimeCheat.UtcNow.AddSeconds(10);
    }

    /// <summary>For the debug pages: switches the policy on or off.</summary>
    public static void debugLongSessEnable() => longSession.Value = new() { enabled = !longSession.Value.enabled };
}
