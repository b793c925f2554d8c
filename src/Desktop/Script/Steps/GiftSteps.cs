/*
 * Lets simulated players donate, checks the books on the player's own donations, and earns points
 * or collects milestones in the daily club. ExpectDonated only compares: it sets the credits taken
 * in the run's ledger against what the server and the local record account for.
 */
using System.Globalization;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps for donations and for the daily club.</summary>
static class GiftSteps
{
    [Step("donors", "lets a dozen simulated players donate; it arrives with the next change of the scene")]
    static string? Donors(DriveRun run, string rest)
    {
        // The donation book knows players by number, so an id that isn't one yet ends the step.
        if (!int.TryParse(App.Player.id, out var player)) return "the server doesn't know the player yet";
        run.Host.Server.Feature<DonationBook>().AddRandomDonations(player);
        return null;
    }

    [Step("expect-donated", "looks whether all that donations have taken is with the server, on its way or held back; with `quarter`, also whether it is that much of the wins")]
    static string? ExpectDonated(DriveRun run, string rest)
    {
        var record = DonationRecord.Current;
        var booked = run.Host.Server.Feature<DonationBook>().GivenThisMonth(int.Parse(App.Player.id, CultureInfo.InvariantCulture)).Values.Sum();
        // Credits may be in three places: booked by the server, which counts in another unit and
        // is converted, pending in the list, or held back in the record.
        var found = Donations25Manager.ToCredits(booked) + record.pendingDonationList.Sum(one => one.Credits) + record.pendingDonationToPlayer;
        // The ledger holds what was taken as a negative sum, so the sign is turned.
        var taken = -run.Ledger.From(ADonationsHandler.Source.Name);
        // With "quarter", wins of 1000 call for exactly 250 taken.
        if (rest == "quarter" && taken != run.Ledger.Wins / 4) return $"{taken} credits were taken of wins of {run.Ledger.Wins}";
        // Nothing taken is a failure too, even though zero would match zero.
        return taken > 0 && taken == found ? null : $"{taken} credits were taken, and {found} are accounted for";
    }

    [Step("daily-club 500", "earns so many points for the daily club; `milestone 6` in their place collects that one of today")]
    static string? DailyClub(DriveRun run, string what)
    {
        if (!ClubManager.IsUnlocked) return "The daily clubs open at level 12.";
        // The last word is the number in both forms: "500" gives 500 points, "milestone 6" gives
        // milestone 6.
        var number = (int)DriveScript.Number(what.Split(' ')[^1]);
        if (what.StartsWith("milestone ", StringComparison.Ordinal)) ClubManager.Instance.Rewards.collectClubMilestoneBonus(number);
        else ClubManager.Instance.contribute(number, ContributionCondition.BIG_WIN);
        return null;
    }
}
