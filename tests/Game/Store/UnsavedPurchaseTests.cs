using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class UnsavedPurchaseTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Goods_that_could_not_be_saved_come_once_though_the_server_answers()
    {
        using var server = new GameServer(Path.Combine(folder, "server.db"));
        var player = Path.Combine(folder, "player");
        var blocked = Path.Combine(player, "settings.json.new");
        decimal before, bought;
        using (var game = new TestGame(player, server.Address).InLobby())
        {
            Prefs.SaveSecurely();
            before = game.Player.credits;
            Directory.CreateDirectory(blocked);
            PurchaseProxy.Purchase("id_credits3");
            game.Click("StandInBuy");
            game.Run(2);
            bought = game.Player.credits - before;
            Assert.NotEqual(0, bought);
            game.Player.level++;
            ServerHandler.Instance.RequestDataFlush();
            game.Run(2);
        }
        Directory.Delete(blocked);

        for (var start = 0; start < 2; start++)
        {
            using var game = new TestGame(player, server.Address).InLobby();
            game.Run(5);
            Assert.Equal((before + bought, 1, 0), (game.Player.credits, game.Player.NumPurchase, StandIn.Of<BillingStandIn>().OpenOrders));
        }
    }
}
