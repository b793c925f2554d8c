/*
 * Checks the store's windows, receipts and late payments by mixing script steps with direct calls
 * into the running game. InLobby starts a game on the test's temporary folder and hands it to the
 * test, which plays steps, inspects windows and the player in between, and calls AssertPassed
 * where the script's outcome counts. Two variants of the game are covered: the shipped one and
 * "other", which has the classic store and the idol's bonus.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>The store in the real scenes, where a script can't go or can't see.</summary>
public sealed class StoreWindowTests : IDisposable
{
    readonly TemporaryFolder place = new();

    /// <summary>
    /// Only the folder is left to remove: the runs are local to the tests and disposed when their
    /// methods end.
    /// </summary>
    public void Dispose() => place.Dispose();

    /// <summary>
    /// The caller owns the run and disposes it. Play is used without an assertion here, so the
    /// caller has to ask for the script's outcome itself.
    /// </summary>
    DriveRun InLobby(string variant = GameVariant.Shipped)
    {
        var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path, Variant = variant }, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "sleep 2"]);
        return run;
    }

    /// <summary>
    /// Looked up anew at each use, because the store is closed and reopened within a test. It needs
    /// an open store.
    /// </summary>
    static StoreTabContentsRadio Tab => Find.One<StoreTabContentsRadio>()!;

    [Fact]
    public void The_classic_store_preselects_the_usual_package_and_buys_only_with_its_button()
    {
        using var run = InLobby("other");

        run.Play(["click BuyButton", "click StoreTab_credits"]);
        Assert.Equal([99.99f, 49.99f, 19.99f, 9.99f, 4.99f, 1.99f], Tab.Shown.Select(button => button.Package.SalePrice));
        Assert.Equal([true, false, true, false, false, false], Tab.Shown.Select(button => button.specialTagDisplay.ActiveSelf));
        Assert.Equal(4, Tab.Shown.Count(button => button.scratcherTagDisplay.ActiveSelf));
        Assert.Equal("id_credits4", Tab.SelectedPackage?.InternalId);

        // Clicking a package only selects it; no purchase may be under way yet.
        run.Play(["click STCRadioButton_id_credits5", "expect InAppPurchasesManager.inPurchaseIntent == false"]);
        // a promotion and a late payment leave the choice alone
        PackagesManager.Promote(1.5f);
        StoreController.UpdateStore();
        // The first purchase is cancelled and the second made without choosing again, so the
        // choice has to survive the cancellation.
        run.Play(["click buyButton", "click StandInCancel", "click OkButton", "until StoreFrontWindow.Running", "click buyButton", "click StandInBuy", "wait OnPurchaseCompleted"]);
        run.Play(["rest", "expect player.LastItemPurchased == id_credits5", "enter Knight", "click BuyButton"]);
        // In the machine the store now preselects the package bought last instead of id_credits4.
        Assert.Equal("id_credits5", Tab.SelectedPackage?.InternalId);

        // Two completed purchases; the cancelled one must not be counted.
        run.Play(["click buyButton", "click StandInBuy", "wait OnPurchaseCompleted", "rest", "expect player.NumPurchase == 2", "play-on"]);
        run.AssertPassed();
    }

    [Fact]
    public void Two_quick_purchases_each_get_their_own_receipt_and_card()
    {
        using var run = InLobby();
        // Waits for a window, collects from it and returns how much the balance grew until it
        // closed. A scratch card has to be scratched before its collect button is of use.
        decimal Collected(string window)
        {
            var before = App.Player.credits;
            run.Play([$"until {window}.Running", "sleep 2", .. window == "SimpleScratchCard" ? ["click ScratchButton", "sleep 1"] : Array.Empty<string>()]);
            run.Play(["click CollectButton", $"until {window}.Running == null"]);
            return App.Player.credits - before;
        }

        foreach (var id in new[] { "id_credits3", "id_credits6" })
        {
            // The second purchase is made while the receipt of the first is still uncollected,
            // which is what could mix them up.
            PurchaseProxy.Purchase(new PurchaseModel { InternalId = id, AllowScratchers = true });
            run.Play(["click StandInBuy", "wait OnPurchaseCompleted"]);
        }
        // Read before collecting, since cards leave the waiting list once they are collected.
        var cards = ScratchCardHandler.Current.Waiting.Select(card => card.amount).ToArray();
        string[] windows = ["StoreReceiptConsolidated", "SimpleScratchCard", "StoreReceiptConsolidated", "SimpleScratchCard"];

        // Receipts add 0 because the purchased credits are already in the balance; only the cards
        // pay on collecting. ToArray runs the four windows strictly in the order listed.
        Assert.Equal([0, cards[0], 0, cards[1]], windows.Select(Collected).ToArray());
        run.Play(["until StoreViewUI.IsOpen == false", "until VipFeedbackPopup.Running", "play-on"]);
        run.AssertPassed();
    }

    [Theory]
    [InlineData(GameVariant.Shipped, "click CollectButton", "sleep 6", "expect RecieptSectionClubs.total.currentValue == 1127")]
    [InlineData("other", "expect RecieptSectionVault.vaultIncrease.text == +90[7bdaff]M[-]", "click CollectButton", "sleep 4", "expect VezuruvuvIdolBonusReceipt.Running == null", "click CollectButton", "until VezuruvuvIdolBonusReceipt.Running")]
    public void Each_of_two_late_payments_tells_only_of_itself(string variant, params string[] receipts)
    {
        using var run = InLobby(variant);
        // With billing pending, the purchases below end in a message to confirm instead of a
        // receipt.
        run.Play(["set player.level 20", "restart", "wait OnLobbyLoadingComplete 20", "rest", "billing pending"]);
        foreach (var id in new[] { "id_credits1", "id_credits4" }) run.Play([$"buy {id}", "click StandInBuy", "click OkButton", "rest"]);

        // Skipping two minutes lets both payments arrive. In the second case the idol's receipt
        // must stay away after the first store receipt and follow only after the second.
        run.Play(["skip 2m", "until StoreReceiptConsolidated.Running", "sleep 6", .. receipts]);
        run.AssertPassed();
    }

    [Fact]
    public void A_receipt_runs_the_points_of_its_sections_into_their_totals()
    {
        using var run = InLobby();
        var store = StoreViewUI.GetInstance();
        var purchase = new PurchaseModel { VipApplied = true, VipContribution = 200, ClubsApplied = true, ClubsContribution = 1000, ClubPointsBefore = 19_500 };
        purchase.AddReward("credits", 500);

        // The receipt merely displays a purchase, so the points it speaks of are added to the
        // player by hand.
        App.Player.VipPonts += 200;
        store.ShowConsolidatedReceipts(purchase);
        var clubs = store.Object.GetBelow<RecieptSectionClubs>(withInactive: true)!;
        // The 200 points first fill the bar at 175 / 175; the remaining 25 then stand in the next
        // level's bar as 25 / 376.
        run.Play([
            "sleep 1", "expect RecieptSectionVIP.total.currentValue == 0",
            "until RecieptSectionVIP.total.currentValue > 0", "expect RecieptSectionVIP.vipBarDisplay.vipProgressLabel.text == 175 / 175",
            "sleep 4", "expect RecieptSectionVIP.total.currentValue == 200", "expect RecieptSectionVIP.vipBarDisplay.vipProgressLabel.text == 25 / 376",
        ]);

        // 19,500 and 1000 would make 20,500, but the total has to stop at 20,000.
        Assert.Equal(20_000, clubs.total.currentValue);
        Assert.True(Find.One<RecieptSectionVIP>()!.badge.Active);
        run.AssertPassed();
    }

    [Fact]
    public void Without_a_connection_the_store_gives_way_to_the_word_on_it_and_comes_back()
    {
        using var run = InLobby();
        var closed = 0;
        // Counts the announcements that the store has closed. Giving way to the connection message
        // must not be one, as the store comes back; the player's own closing is exactly one.
        NotificationCenter.DefaultCenter!.Posted += note => closed += note.name == "OnStoreClose" ? 1 : 0;
        run.Play(["click BuyButton"]);
        Network.IsReachable = false;
        run.Play(["click STCRadioButton_id_credits2", "until NoConnectionPopup.Running", "expect StoreViewUI.IsOpen == false", "expect InAppPurchasesManager.inPurchaseIntent == false"]);
        Assert.Equal(0, closed);

        Network.IsReachable = true;
        run.Play(["click TryAgainButton", "until StoreFrontWindow.Running", "click CloseStoreButton", "until StoreViewUI.IsOpen == false"]);
        Assert.Equal(1, closed);
        run.AssertPassed();
    }

    [Fact]
    public void The_idol_adds_its_share_once_also_when_the_game_closes_over_its_receipt()
    {
        using var run = InLobby("other");
        run.Play(["buy id_credits1", "click StandInBuy", "wait OnPurchaseCompleted"]);
        // Both are read before the restart, while the idol's share is still owed and not yet in
        // the balance.
        var (paid, owed) = (App.Player.credits, IdolBonusRecord.Current.idolAmountToAward);
        Assert.Equal(Math.Round(IdolBonusRecord.Current.lastPurchaseAmount / 10), owed);

        // The restart comes before the idol's receipt was collected, so the debt must have been
        // saved. The button goes dead after one click, so a second can't pay again.
        run.Play(["restart", "wait OnLobbyLoadingComplete 20", "until VezuruvuvIdolBonusReceipt.Running", "sleep 1", "click CollectButton", "expect VezuruvuvIdolBonusReceipt.collectButton.interactable == false", "until StoreViewUI.IsOpen == false", "rest"]);
        Assert.Equal((paid + owed, 0), (App.Player.credits, IdolBonusRecord.Current.idolAmountToAward));
        run.AssertPassed();
    }

    [Fact]
    public void Awards_show_by_the_rank_of_their_group_and_each_only_once()
    {
        using var run = InLobby();
        foreach (var amount in new[] { 500, 7000, 90_000 }) ServerHandler.AddAward(new($"award {amount}", "credits", amount));
        var before = App.Player.credits;
        // The lower priority number shows first. 7000 therefore precedes 500, although it was
        // queued later.
        StoreReceiptTrigger.QueueStoreAwardReceipts([ServerHandler.Awards[0]], receiptPriority: 5, showStoreAfter: true, QConsts.Awards);
        StoreReceiptTrigger.QueueStoreAwardReceipts([ServerHandler.Awards[1]], receiptPriority: 0, showStoreAfter: false, QConsts.Awards);
        // Queues all three awards, but two are already waiting, so only 90,000 is new. The sums
        // thus run 7000, 97,000 and 97,500.
        StoreReceiptTrigger.QueueStoreAwardReceipts(ServerHandler.Awards, receiptPriority: 0, showStoreAfter: false, QConsts.Awards);

        foreach (var sum in new[] { 7000, 97_000, 97_500 })
        {
            // The credits are awaited before the click on the collect button: they are paid when
            // the receipt comes up, not when it is collected.
            run.Play([$"until player.credits == {before + sum}", "until StoreReceiptDisplay.Running", "sleep 2", "click CollectButton"]);
        }
        // The 500 comes last, and its group asked for the store to open afterwards.
        run.Play(["until StoreFrontWindow.Running", "play-on"]);
        run.AssertPassed();
    }

    [Fact]
    public void Whoever_presses_the_button_finds_the_pictures_there_that_had_gone()
    {
        using var run = InLobby();
        run.Play(["click BuyButton", "sleep 1", "shot " + Path.Combine(place.Path, "store.png")]);
        // Holds on to the picture objects themselves, so the same ones can be asked later whether
        // they are still ready.
        var shown = StoreViewUI.GetInstance().storeWindow.Object.GetAllBelow<Sprite>().Select(sprite => sprite.Picture).ToList();
        StoreViewUI.GetInstance().CloseStore();
        // After 32 seconds with the store closed, at least one of its pictures has been let go.
        run.Play(["sleep 32"]);
        Assert.Contains(shown, picture => !picture!.IsReady);

        // Only the press is sent, not the release: loading must begin with the finger down and be
        // done 0.05 seconds later, before the store opens.
        Find.One<ButtonOpenStore>()!.Object.Send("OnPress", true);
        run.Host.Run(0.05f);
        Assert.DoesNotContain(shown, picture => !picture!.IsReady);
    }

    [Fact]
    public void The_hall_is_never_empty()
    {
        using var run = InLobby();
        var store = StoreViewUI.GetInstance();
        // Shows the message of a failed purchase, pays 5000 to set the balance counting, and
        // dismisses the message almost at once.
        void CloseMessage()
        {
            store.ShowPurchaseFailed();
            run.Play(["sleep 0.1"]);
            Wallet.Pay(5000, "Test");
            run.Play(["sleep 0.1", "click OkButton", "sleep 0.05"]);
        }

        // No store lies behind the message this time, so dismissing it must switch the store's
        // camera off.
        CloseMessage();
        Assert.False(store.StoreCamera.Object.Active, "closed while it opened");
        run.Play(["click BuyButton", "sleep 1"]);
        // Now the store is open beneath, and dismissing the message must leave its window running.
        CloseMessage();
        Assert.True(store.storeWindow.Running, "closed while the balance counted up");
    }

    [Fact]
    public void The_store_bears_being_closed_while_it_opens_and_opened_while_it_closes()
    {
        using var run = InLobby();

        // Three calls with no frame between them: a repeated opening and a closing meet a store
        // that is still opening.
        StoreController.ShowBuyWindow();
        StoreController.ShowBuyWindow();
        StoreViewUI.GetInstance().CloseStore();
        run.Play(["until StoreViewUI.IsOpen == false"]);
        StoreController.ShowBuyWindow();

        // Idle reels and a settings button that answers show that no leftover of the store blocks
        // the game.
        run.Play(["sleep 1", "click CloseStoreButton", "sleep 1", "expect SlotsEngine.state == IDLE", "click SettingsButton", "until SettingsWindow.Running"]);
        run.AssertPassed();
    }

    [Fact]
    public void A_change_of_scene_closes_the_front_but_leaves_a_receipt_and_its_card()
    {
        using var run = InLobby();

        run.Play(["set player.level 20", "click MachineDisplayRoot_Knight"]);
        // Opened while the machine is still loading, so the change of scene happens under the
        // store front, which has to close.
        StoreController.ShowBuyWindow();
        run.Play(["until GameLevelLoadLogic.InGame", "sleep 5", "expect StoreViewUI.IsOpen == false", "play-on"]);

        run.Play(["click BuyButton", "click STCRadioButton_id_credits3", "click StandInBuy", "until StoreReceiptConsolidated.Running"]);
        // Changes the machine by code because the open receipt covers the game. The OVERLAY state
        // shows that the receipt still holds the new machine back.
        MachineStateManager_03.LaunchMachineFromAnyScene("WaysOne");
        run.Play(["sleep 8", "expect LevelManager.currentLevelName == WaysOne", "expect SlotsEngine.state == OVERLAY"]);
        run.Play(["click CollectButton", "click ScratchButton", "sleep 1"]);
        run.Play(["click CollectButton", "until StoreViewUI.IsOpen == false", "expect ScratchCardHandler.Current.Waiting.Count == 0", "sleep 3"]);
        // The displayed balance must have caught up with the real one after the receipt and the
        // card were collected in another scene.
        Assert.Equal(App.Player.credits, Find.One<CurrencyStatView>()!.tickUpLabel.currentValue);
        run.Play(["play-on"]);
        run.AssertPassed();
    }
}
