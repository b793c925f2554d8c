/*
 * Checks two rules of the profile windows: a sign-in fills in name and e-mail, which a later
 * cancelled one leaves alone, and a club invitation goes out for a leader but is refused for a
 * plain member. Scripts click through the windows, while the server inside the run is asked
 * directly for what it has stored and for a fitting player.
 */
using Brightwin.Desktop;
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>What a script can't reach of the profiles: another variant, and a member chosen by what he lacks.</summary>
public sealed class ProfileWindowTests
{
    const string InLobby = "wait OnLobbyLoadingComplete 20";

    [Fact]
    public void The_devices_account_gives_its_name_and_a_cancelled_sign_in_takes_nothing_away()
    {
        using var run = new DriveRun(Paintings.Setup with { Variant = "other" }, Beginning.OfGame);
        run.Play([InLobby, "rest", "click ProfileButton", "click editButton", "sleep 1"]);
        // Of the three words typed here, the first and the initial of the second are kept.
        run.Play(["click PlatformButton", "click input", "type Mary Ann Smith", "click StandInSignin", "sleep 1"]);
        run.Play(["click PlatformButton", "click StandInCancel", "sleep 1", "expect PlayerProfileEditPopup.playerName_input.text == Mary A."]);

        run.AssertPassed();
        Assert.Equal(("Mary A.", "player@brightwin.example"), (run.Host.Server.Feature<Population>().Find(int.Parse(App.Player.id))!.Name, App.Player.email));
    }

    [Theory]
    [InlineData("found", "clubInviteButton", "Invite Sent!")]
    [InlineData("join", "clubInviteDisabledOverlayButton", "Only Leaders or Co-Leaders may invite players to a Club")]
    public void Only_a_leader_invites_a_player_without_a_club(string way, string button, string told)
    {
        using var place = new TemporaryFolder();
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);
        run.Play([InLobby, "set player.level 11", "set player.credits 90000000000", "restart", "wait OnLeaguesInitialData", "sleep 6", "rest", "club " + way, "sleep 3", "rest"]);
        var server = run.Host.Server;
        // A negative guild_id marks a player without a club; First throws if Some offers none.
        PlayerProfileWindow.Show(server.Feature<Population>().Some("any", 100).First(member => (int)server.Feature<ProfileRoutes>().Describe(member)["guild_id"]! < 0).Id);
        // what a server that is away hasn't heard can be said again
        run.Play(["sleep 1", "server gone", "click " + button, "sleep 1", "server normal"]);
        // The click before went to a server that was gone and must not have used up the button.
        // This one is answered, and both ways end with the button disabled.
        run.Play(["click " + button, "sleep 1", "expect ProfileClub.inviteTooltip.text == " + told, "expect ProfileClub.clubInviteButton.interactable == false"]);

        run.AssertPassed();
    }
}
