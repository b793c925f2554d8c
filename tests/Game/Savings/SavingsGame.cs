/*
 * Runs a whole game over a temporary folder, so that tests can buy, let time pass and start again
 * from what was saved. Open builds the game at the epoch held here, Skip moves that epoch on, and
 * Restart disposes the game and calls Open again. Folder and epoch thus outlast a restart, while
 * the game does not.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>A game that can buy, be restarted and be put forward. Its first credit pack holds 20,000,000.</summary>
public abstract class SavingsGame : IDisposable
{
    protected const decimal Pack = 20_000_000;

    readonly TemporaryFolder folder = new();
    DateTime epoch = new DateTime(2031, 3, 5, 12, 0, 0, DateTimeKind.Local).ToUniversalTime();

    /// <summary>Begins on a Wednesday at noon.</summary>
    protected SavingsGame() => Open();

    private protected TestGame game { get; private set; }

    protected static BillingStandIn Billing => StandIn.Of<BillingStandIn>();

    protected static Player Player => App.Player;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static PurchaseModel Package(string id) => new(PackagesManager.FindForSale(id)!);

    protected static void SetKnob(string name, string json) => App.Knobs!.getGameplayKnobs().getData()[name] = Json.Deserialize(json);

    protected static void PaySpin(decimal price) => NotificationCenter.Post("IncreaseVaultPrize", null, new() { ["amount"] = price, ["isSpin"] = true });

    protected void Buy(PurchaseModel offer)
    {
        Assert.True(PurchaseProxy.Purchase(offer));
        Confirm();
    }

    protected void Confirm()
    {
        game.Click("StandInBuy");
        game.Step(8);
    }

    protected void Skip(TimeSpan time)
    {
        // The field moves along with the world, or the next Restart would open the game at the old
        // time.
        game.World.Epoch = epoch += time;
        game.Step(8);
    }

    protected void Restart()
    {
        // The old game must end first, as the new one opens the same folder.
        game.Dispose();
        Open();
    }

    void Open()
    {
        game = new(folder, today: epoch);
        game.RunUntil(() => App.Purchases.Delivers, "what was sold");
        game.Step(8);
    }
}
