/*
 * Kills a buying process at a named moment and checks what the following starts make of the
 * purchase. The test runs this assembly with Command, a folder, the moment and whether to await
 * saves; in that process BuyAndDie makes the purchase and Reach ends it. A file named after the
 * moment stays in the folder and tells the test that the kill happened there. The test then opens
 * the same folder with games of its own.
 */
using System.Diagnostics;
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>A real process buys, and kills itself at one moment between the service's answer and the receipt.</summary>
public sealed class KilledPurchaseTests
{
    public const string Command = "buy-and-die";

    // tripled as a first purchase, then 30% on top
    const decimal Offered = 1000, WithBonus = 3900;

    [Theory]
    [InlineData("sold")]
    [InlineData("paid")]
    [InlineData("PurchaseMade")]
    [InlineData("OnPurchaseCompleted")]
    [InlineData("IncreaseVaultPrize")]
    [InlineData("delivered")]
    [InlineData("consumed")]
    [InlineData("consumed", true)]
    public void The_next_start_has_granted_the_goods_and_their_card_exactly_once(string moment, bool isDamaged = false)
    {
        // a save that is under way at that moment has reached the disk, or not
        var folders = new[] { true, false }.Select(saved => (Path: Directory.CreateTempSubdirectory("brightwin-test-").FullName, Saved: saved)).ToList();
        // Both buyers run at the same time, which is possible because each has its own folder.
        var buyers = folders.ConvertAll(one => Process.Start("dotnet", ["exec", GetType().Assembly.Location, Command, one.Path, moment, one.Saved.ToString()]));
        foreach (var (buyer, (folder, _)) in buyers.Zip(folders))
        {
            buyer.WaitForExit();
            // Without the marker file the buyer ended too early, or ran to its end and returned 1,
            // and the checks below would say nothing about this moment.
            Assert.True(File.Exists(Path.Combine(folder, moment)), $"The buyer ended with {buyer.ExitCode} before \"{moment}\".");
            buyer.Dispose();
            if (isDamaged) File.WriteAllText(Path.Combine(folder, "settings.json"), "");
            // The first start delivers what is still missing and the second must add nothing, so
            // both have to show 600 + 3900 = 4500 credits, one purchase, no open order and one
            // waiting card.
            for (var start = 0; start < 2; start++)
            {
                using var game = new TestGame(folder);
                game.RunUntil(() => App.Purchases.Delivers, "what was sold");
                game.Step(10);
                Assert.Equal((600 + WithBonus, 1, 0), (game.Player.credits, game.Player.NumPurchase, StandIn.Of<BillingStandIn>().OpenOrders));
                Assert.Single(ScratchCardHandler.Current.Waiting);
            }
            Directory.Delete(folder, recursive: true);
        }
    }

    internal static int BuyAndDie(string folder, string moment, bool awaitsSaves)
    {
        // The order matters: saves are awaited first if asked for, then the marker is written,
        // then the process is killed. Kill can return before the process has ended, so the endless
        // sleep keeps the purchase from going on.
        void Reach(string now)
        {
            if (now != moment) return;
            if (awaitsSaves) Prefs.Store.AwaitSaves();
            File.Create(Path.Combine(folder, moment)).Dispose();
            Process.GetCurrentProcess().Kill();
            Thread.Sleep(Timeout.Infinite);
        }

        var game = new TestGame(folder);
        game.RunUntil(() => App.Purchases.Initialized, "billing");
        var offer = new PurchaseModel { InternalId = "id_credits3", AllowScratchers = true, rewards = { ["credits"] = Offered } };
        offer.AddInstruction(PurchaseCommands.Add_30_Percent_Credits);
        PurchaseProxy.Purchase(offer);

        // The hooks are set before the click that buys, so that their moments can't pass unheard.
        // Notifications are matched by name, for example "PurchaseMade".
        Wallet.Booked += (_, _) => Reach("paid");
        NotificationCenter.DefaultCenter!.Posted += note => Reach(note.name);
        App.Purchases.addPurchaseListener(_ => Reach("delivered"), _ => { });
        GoogleIAPManager.Instance.purchaseSucceededEvent += _ => Reach("consumed");
        game.Click("StandInBuy");
        Reach("sold");
        game.Step(10);
        return 1;
    }
}
