/*
 * Checks that goods and gifts are neither lost nor paid twice when the game can't write its
 * settings, also when a game server has heard of a later state than the disk holds. The tests save
 * once, block saving with a directory, let the goods arrive, close the game and remove the
 * directory. The games started after that must come to the same credits.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class UnsavedPurchaseTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    string Player => Path.Combine(folder, "player");

    /// <summary>While it is a folder no settings can be saved.</summary>
    string Blocked => Path.Combine(Player, "settings.json.new");

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The disk keeps the state before the purchase, while GainLevel gives the server a reason to
    /// hear of the one after it. The first new start has to settle the open order without paying on
    /// top of what the server may know, and the second shows that nothing is repeated.
    /// </summary>
    [Fact]
    public void Goods_that_could_not_be_saved_come_once_though_the_server_answers()
    {
        using var server = new GameServer(Path.Combine(folder, "server.db"));
        decimal before, bought;
        using (var game = new TestGame(Player, server.Address).InLobby())
        {
            Prefs.SaveSecurely();
            before = game.Player.credits;
            PurchaseProxy.Purchase("id_credits3");
            Directory.CreateDirectory(Blocked);
            game.Click("StandInBuy");
            game.Run(2);
            bought = game.Player.credits - before;
            Assert.NotEqual(0, bought);
            GainLevel(game);
        }
        Directory.Delete(Blocked);

        for (var start = 0; start < 2; start++)
        {
            using var game = new TestGame(Player, server.Address).InLobby();
            game.Run(5);
            Assert.Equal((before + bought, 1, 0), (game.Player.credits, game.Player.NumPurchase, StandIn.Of<BillingStandIn>().OpenOrders));
        }
    }

    [Fact]
    public void Gifts_that_could_not_be_saved_come_again_and_are_paid_once()
    {
        using var server = new GameServer(Path.Combine(folder, "server.db"));
        decimal before;
        using (var game = new TestGame(Player, server.Address).InLobby())
        {
            game.Run(2);
            Prefs.SaveSecurely();
            before = game.Player.credits;
            server.Feature<Inbox>().Send(Population.SupportId, int.Parse(game.Player.id), "", "credits", "500");
            DeeplinkStandIn.Leave(Player, "brightwin://" + DeeplinkAction.Encode("""{"credits":70}"""));
            Directory.CreateDirectory(Blocked);
            Assert.Equal(before + 570, Collect(game));
            GainLevel(game);
        }
        Directory.Delete(Blocked);

        for (var start = 0; start < 2; start++)
        {
            using var game = new TestGame(Player, server.Address).InLobby();
            Assert.Equal(before + 570, Collect(game));
        }

        // The sum includes awards that are collected but not yet credited, so it is the same
        // however far paying has got: 500 from the inbox and 70 from the link make 570. Pausing
        // and resuming stands for the player's return to the game.
        static decimal Collect(TestGame game)
        {
            game.World.Pause(true);
            game.World.Pause(false);
            game.Run(5);
            ProfilesManager.PROFILES.Inbox.GetConversation(Population.SupportId, _ => InboxGifts.Current.CollectAllAwards(InboxGifts.Current.Waiting));
            game.Run(2);
            return game.Player.credits + ServerHandler.Awards.Sum(award => award.amount);
        }
    }

    /// <summary>
    /// The refusal must also clear the purchase intent, as otherwise the second attempt, made once
    /// saving works again, would be turned down.
    /// </summary>
    [Fact]
    public void Nothing_is_sold_while_its_offer_cannot_be_saved()
    {
        using var game = new TestGame(Player).InLobby();
        Prefs.SaveSecurely();
        var blocked = Directory.CreateDirectory(Blocked);
        Assert.False(PurchaseProxy.Purchase("id_credits3"));
        game.RunUntil(() => Find.One<GeneralStoreMessagePopup>() is { Running: true }, "the message");
        Assert.False(InAppPurchasesManager.inPurchaseIntent);

        blocked.Delete();
        Assert.True(PurchaseProxy.Purchase("id_credits3"));
    }

    /// <summary>The server hears of it, if it hears of anything.</summary>
    static void GainLevel(TestGame game)
    {
        game.Player.level++;
        ServerHandler.Instance.RequestDataFlush();
        game.Run(2);
    }
}
