/*
 * Adds the release event's levels, balances and prizes to the facts of a machine visit, and tracks
 * the prizes as free credits.
 */
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What the analytics learn of the release event.</summary>
static class ReleaseEventFacts
{
    public static void Add(SlotsGameSessionEventTracker visit, Facts facts)
    {
        // An event that ended during the visit still counts; passing this check also means that
        // Instance and Current aren't null below.
        if (!ReleaseEventManager.CheckEventByMachineName(LevelManager.currentLevelName, returnTrueIfOver: true)) return;
        var (manager, current) = (ReleaseEventManager.Instance!, ReleaseEventManager.Current!);
        facts["Release Event machine"] = current.machineName;
        facts["Release Event start fortune level"] = manager.fortuneLevelStart;
        facts["Release Event end fortune level"] = current.myFortuneLevel;
        facts["Credits at Start"] = visit.startingCredits;
        facts["Credits at End"] = App.Player.credits;
        var earned = manager.fortuneRankCreditsEarned;
        facts["Release Event fortune rank credits earned"] = earned;
        // With 1,000 credits now and 200 earned, the last argument is 800.
        if (earned > 0) App.Player.TrackFreeCredits(earned, "Release Event Reward", App.Player.credits - earned);
    }
}
