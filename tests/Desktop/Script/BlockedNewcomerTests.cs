/*
 * Blocks the first newcomer on offer and checks that the gift's button stays hidden until the
 * server has sent a full list of three without him. Holding the server's replies stretches the
 * moments in between, so that the button can be checked in each.
 */
namespace Brightwin.Tests;

public sealed class BlockedNewcomerTests : PlayedGame
{
    [Fact]
    public void Somebody_else_takes_the_place_of_a_newcomer_whom_the_player_blocks()
    {
        string[] toTheGift = ["wait OnLobbyLoadingComplete 20", "sleep 2", "rest"];
        // After 97 hours and a restart the newcomers are on offer.
        Play([.. toTheGift, "skip 97h", "restart", .. toTheGift, "expect-shown NewcomersButton"]);
        var blocked = NewPlayerGiftsManager.Instance!.PlayersToGift[0].MemberId;

        Play("replies held");
        SocialManager.Instance.BlockMember(blocked);
        Play("sleep 1", "expect OnlineNewPlayersWrapper.newPlayerGiftsButton.Object.Active == false", "replies normal");

        // with nobody on offer the gift can't be opened, and so not be lost, before he has come
        Play("until NewPlayerGiftsManager.PlayersToGift.Count == 0", "replies held", "sleep 3",
            "expect OnlineNewPlayersWrapper.newPlayerGiftsButton.Object.Active == false", "replies normal");
        Play("sleep 3", "click NewcomersButton", "sleep 1", "expect NewPlayerGiftsManager.PlayersToGift.Count == 3");
        Assert.DoesNotContain(NewPlayerGiftsManager.Instance!.PlayersToGift, member => member.MemberId == blocked);
    }
}
