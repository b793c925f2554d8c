using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class PurchaseTests : IDisposable
{
    /// <summary>
    /// 600 is what a new player owns, so Bought counts from there; the packs are the credits of
    /// id_credits1 and id_credits2 before any bonus.
    /// </summary>
    const decimal Start = 600, FirstPack = 20_000_000, SecondPack = 55_000_000;

    /// <summary>A player's first purchase brings its credits this many times.</summary>
    const int Tripled = 3;

    readonly TemporaryFolder folder = new();
    readonly List<string> posts = [];
    readonly List<PurchaseModel> completed = [];
    TestGame game;

    public PurchaseTests() => game = Open();

    static BillingStandIn Billing => StandIn.Of<BillingStandIn>();

    decimal Bought => game.Player.credits - Start;

    /// <summary>
    /// The game closes first, since closing saves into the folder that is deleted next.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The prices are 4.99, 1.99 and 9.99, so the revenue in cents ends at 1697. After the second
    /// purchase LastPurchasePrice holds the price of the one before and LastItemPrice its own.
    /// </summary>
    [Fact]
    public void Purchases_are_counted_and_the_dearest_is_remembered()
    {
        var player = game.Player;
        Buy("id_credits2");
        Assert.Equal((499, 4.99f, "id_credits2", true), (player.TotalRevenue, player.TransactionsAverageAmount, player.MaxItemPurchased, player.SamePurchases));
        Buy("id_credits1");
        Assert.Equal((4.99f, 1.99f, "id_credits2", true), (player.LastPurchasePrice, player.LastItemPrice, player.MaxItemPurchased, player.SamePurchases));
        Buy("id_credits3");
        Assert.Equal((3, 1697, "id_credits3", false), (player.NumPurchase, player.TotalRevenue, player.MaxItemPurchased, player.SamePurchases));
        Assert.Equal(0, Billing.OpenOrders);
    }

    /// <summary>
    /// Throws at the first two of the four events, so the test sees whether the later events and
    /// the other listener still get theirs.
    /// </summary>
    sealed class FailingTracker : Tracker
    {
        public FailingTracker()
        {
            AddEvents(["Transaction", "Purchase Credits"]);
            App.Tracker.addTracker(this);
        }

        protected override void trackEvent(string eventName, Dictionary<string, object?> data) => throw new InvalidOperationException(eventName);
    }

    [Fact]
    public void An_event_that_fails_leaves_the_others_of_its_purchase_alone()
    {
        string[] events = ["Transaction", "Purchase Credits", "first_purchase", "purchase_499"];
        _ = new FailingTracker();
        var heard = new HeardEvents(events);
        Buy("id_credits2");
        Assert.Equal(events, heard.Stash.Reverse().Select(told => told.eventName));
    }

    [Fact]
    public void A_newcomer_is_reported_as_helped_though_his_purchase_makes_him_too_rich_for_that()
    {
        var heard = new HeardEvents("Transaction");
        Buy("id_credits6");
        Assert.Equal((true, false), (heard.Stash[0].properties["In RNG"], SlotsRNGGod.isActive()));
    }

    /// <summary>
    /// The 30 percent go on before the first purchase triples: 100,000 becomes 130,000, then
    /// 390,000, and the amounts posted for the vault must add up to the same 390,000.
    /// </summary>
    [Fact]
    public void The_last_chance_bonus_is_paid_and_goes_into_the_vault_with_the_rest()
    {
        var vault = 0m;
        NotificationCenter.DefaultCenter!.Posted += note => vault += note.name == "IncreaseVaultPrize" ? note.Get<decimal>("amount") : 0;
        var offer = Offer("id_credits1", 100_000);
        offer.AddInstruction(PurchaseCommands.Add_30_Percent_Credits);
        Buy(offer);
        Assert.Equal((Tripled * 130_000, Tripled * 130_000), (Bought, vault));
    }

    /// <summary>
    /// An offer of 0 leaves the amount to the package: 20 million, doubled to 40 and tripled to
    /// 120. An offer of 700 isn't doubled and pays 2,100, yet the doubler is gone in both cases.
    /// </summary>
    [Theory]
    [InlineData(0, 2 * 20_000_000)]
    [InlineData(700, 700)]
    public void The_doubler_is_used_up_and_doubles_only_what_no_offer_has_fixed(int offered, int paid)
    {
        game.Player.PLAYER_STATS["Purchase_Doubler"] = 1;
        Buy(Offer("id_credits1", offered));
        Assert.Equal(Tripled * paid, Bought);
        Assert.Empty(game.Player.PLAYER_STATS);
    }

    [Fact]
    public void Removing_ads_pays_the_credits_that_its_offer_and_receipt_name()
    {
        var offer = RemoveAdsPurchaseHandler.GetDefaultPackage();
        Buy(offer);
        Assert.Equal((Tripled * SecondPack, SecondPack, 11.99f), (Bought, offer.Credits, game.Player.TotalPurchase));
    }

    [Theory]
    [InlineData("id_leagues_event1", 19.99f)]
    [InlineData("lapsed_insurance_promo2", 4.99f)]
    public void A_purchase_without_a_record_counts_at_the_price_of_its_package(string id, float price)
    {
        Report(id, "from elsewhere");
        Assert.Equal((1, price), (game.Player.NumPurchase, game.Player.TotalPurchase));
    }

    /// <summary>
    /// NumPurchase 2 counts the subscription and the pack. The credits stay at the 60 million of
    /// the tripled pack, so asking for old purchases has added nothing.
    /// </summary>
    [Fact]
    public void A_subscription_is_granted_too_and_asking_for_old_purchases_grants_none_again()
    {
        Report("id_leagues_pro_sub1", "subscribed");
        Buy("id_credits1");
        App.Purchases.RestorePreviousPurchases();
        game.Step(5);
        Assert.Equal((2, Tripled * FirstPack), (game.Player.NumPurchase, Bought));
    }

    /// <summary>
    /// An instruction added twice must count once: the first removal succeeds, the second finds
    /// nothing. The two valid amounts are the credits and the keys.
    /// </summary>
    [Fact]
    public void A_stored_record_keeps_all_that_was_added_to_it()
    {
        var offer = Offer("id_credits3", 700);
        offer.AddInstruction(PurchaseCommands.Process_Sale);
        offer.AddInstruction(PurchaseCommands.Process_Sale);
        offer.SyntheticAmountsList.Add(new(Consumable.keys, 3, 2, ReceiptType.GIFT));
        var read = PurchaseModel.Deserialize(offer.Serialize())!;
        Assert.Equal(offer.EasyAmountsList, read.EasyAmountsList);
        Assert.Equal((2, true, false), (read.EasyAmountsValidCount, read.RemoveInstruction(PurchaseCommands.Process_Sale), read.RemoveInstruction(PurchaseCommands.Process_Sale)));
        Assert.Contains("purchaseScale = -1\n", new PurchaseModel().ToCustomString());
        Assert.False(PurchaseModel.Deserialize("""{"PurchaseInstructions":null}""")!.ContainsInstruction(PurchaseCommands.Process_Sale));
    }

    /// <summary>
    /// The refused 999 must leave neither its amount nor a used-up bonus behind: the pack reported
    /// next pays its own 55 million three times.
    /// </summary>
    [Theory]
    [InlineData("StandInCancel")]
    [InlineData("StandInFail")]
    public void A_refusal_is_told_once_and_its_record_serves_no_other_purchase(string choice)
    {
        Buy(Offer("id_credits1", 999), choice);
        Assert.Equal(["OnPurchaseFailed"], posts);

        Report("id_credits2", "from elsewhere");
        Assert.Equal(Tripled * SecondPack, Bought);
    }

    /// <summary>
    /// Moving the clock on by two minutes lets the pending payment arrive after the restart. It
    /// still brings its 777 and the first-purchase bonus, booked as 1,554 in VipAddedCredits, while
    /// the pack bought in between got only 1.05 times its credits.
    /// </summary>
    [Fact]
    public void A_pending_purchase_keeps_its_offer_over_other_purchases_and_a_restart()
    {
        Billing.Mood = BillingMood.Pending;
        Buy(Offer("id_credits1", 777));
        Assert.Equal(0, Bought);

        Billing.Mood = BillingMood.Normal;
        Buy("id_credits2");
        Restart();
        // the bonus of a first purchase is that one's
        Assert.Equal(1.05m * SecondPack, Bought);

        game.World.Epoch = game.World.UtcNow.AddMinutes(2);
        game.Step(5);
        Assert.Equal(0, Billing.OpenOrders);
        var late = Assert.Single(completed);
        Assert.Equal((777, 2 * 777), (late.Credits, late.VipAddedCredits));
    }

    /// <summary>
    /// Each call makes a new model, so the refusal rests on the order still open for the same Good
    /// and not on the object. It has to outlast a restart and ends once the service no longer lists
    /// the order.
    /// </summary>
    [Fact]
    public void What_can_be_had_only_once_is_not_sold_again_until_its_order_has_come_to_nothing()
    {
        static PurchaseModel Crown() => new() { InternalId = "id_credits1", Good = "crown" };
        Billing.Mood = BillingMood.Pending;
        Buy(Crown());
        Assert.False(PurchaseProxy.Purchase(Crown()));
        Restart();
        Assert.False(PurchaseProxy.Purchase(Crown()));

        // a payment that falls through isn't told: the service has just no such order any more
        Billing.consumeProduct("", Assert.Single(Billing.OpenTokens));
        Restart();
        Assert.True(PurchaseProxy.Purchase(Crown()));
    }

    /// <summary>
    /// The time limit doesn't run while the sheet is open: 20 seconds change nothing, but after the
    /// tap the missing answer ends in OnPurchaseFailed. The payment did go through, so the next
    /// start must deliver the stored offer of 777, tripled to 2,331.
    /// </summary>
    [Fact]
    public void A_silent_service_frees_the_game_and_what_it_sold_comes_as_offered_at_the_next_start()
    {
        Billing.Mood = BillingMood.Silent;
        Assert.True(PurchaseProxy.Purchase(Offer("id_credits1", 777)));
        Assert.False(PurchaseProxy.Purchase("id_credits2"));
        game.Run(20);
        Assert.True(InAppPurchasesManager.inPurchaseIntent, "the player may take his time on the sheet");
        game.Click("StandInBuy");
        game.WaitFor("OnPurchaseFailed");
        Assert.False(InAppPurchasesManager.inPurchaseIntent);

        Restart();
        Assert.Equal(Tripled * 777, Bought);
    }

    /// <summary>
    /// Of the offers 200 to 211, those of 201, 204, 207 and 210 are for id_credits2 and the rest
    /// for id_credits1. The amounts come back in order only if each payment finds its own record
    /// among several of the same package, and the cancelled 111 and 555 aren't mistaken for one.
    /// </summary>
    [Fact]
    public void Purchases_whose_answers_got_lost_in_a_row_come_with_the_offer_of_each()
    {
        Buy(Offer("id_credits1", 111), "StandInCancel");
        Billing.Mood = BillingMood.Silent;
        decimal[] offers = [.. Enumerable.Range(200, 12)];
        foreach (var credits in offers) BuyInVain(Offer(credits % 3 == 0 ? "id_credits2" : "id_credits1", credits));
        Billing.Mood = BillingMood.Normal;
        Buy(Offer("id_credits1", 555), "StandInCancel");

        Restart();
        game.RunUntil(() => Billing.OpenOrders == 0, "the delivery of all");
        Assert.Equal(offers, completed.Select(purchase => purchase.Credits));
    }

    /// <summary>
    /// Both purchases are of id_credits1, so the package can't tell them apart. The old payment,
    /// fetched while the new sheet is open, must bring 222 and leave the new purchase running.
    /// </summary>
    [Fact]
    public void A_late_answer_leaves_the_purchase_of_the_same_package_that_has_begun_since_alone()
    {
        Billing.Mood = BillingMood.Silent;
        BuyInVain(Offer("id_credits1", 222));
        Billing.Mood = BillingMood.Normal;
        Assert.True(PurchaseProxy.Purchase(Offer("id_credits1", 333)));
        App.Purchases.RestorePreviousPurchases();
        game.Step(8);
        Assert.Equal((222, true), (Assert.Single(completed).Credits, InAppPurchasesManager.inPurchaseIntent));

        game.Click("StandInBuy");
        game.Step(8);
        Assert.Equal([222, 333], completed.Select(purchase => purchase.Credits));
    }

    /// <summary>
    /// The second purchase goes to PurchaseProxy directly, because Buy would wipe last_purchase and
    /// with it the bonus. The payment comes 26 hours later, more than a day, so what counts is when
    /// the purchase was begun.
    /// </summary>
    [Fact]
    public void The_bonus_for_buying_again_comes_however_late_the_payment_does()
    {
        Buy("id_credits1");
        Billing.Mood = BillingMood.Pending;
        Assert.True(PurchaseProxy.Purchase("id_credits1"));
        game.Click("StandInBuy");
        game.Step(8);
        game.World.Epoch = game.World.UtcNow.AddHours(26);
        game.Step(5);
        Assert.Equal([false, true], completed.Select(purchase => purchase.RebuyBonus > 0));
    }

    /// <summary>
    /// Level and biggest win are set while the sheet is open, so they reach the next game only if
    /// closing saves them. Nothing was chosen on the sheet, so no credits may arrive.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_window_over_the_sheet_still_saves_and_ends_the_session(bool isMinimised)
    {
        TrackingComponent.TrackLogin(null);
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale4_Respin, minutesToGrant: 60);
        PurchaseProxy.Purchase("id_credits1");
        (game.Player.level, PlayStatistics.Current.biggest_win) = (7, 6750);
        if (isMinimised) game.World.Input.Add(new(InputKind.Minimised));
        game.Step();
        var ends = new HeardEvents(Events.SESSION_ENDS);
        Restart();
        Assert.Equal((7, 6750, 0), (game.Player.level, PlayStatistics.Current.biggest_win, Bought));
        Assert.Single(ends.Stash);
        Assert.True(Prefs.HasKey($"perk_{(int)SaleType.TimedSale4_Respin}_notification"), "he is told that his perk still runs");
    }

    [Fact]
    public void A_sheet_over_which_the_window_was_minimised_still_sells()
    {
        PurchaseProxy.Purchase("id_credits1");
        foreach (var change in new[] { InputKind.Minimised, InputKind.Restored, InputKind.FocusLost, InputKind.FocusGained })
        {
            game.World.Input.Add(new(change));
            game.Step();
        }
        game.Run(20);
        game.Click("StandInBuy");
        game.Step(8);
        Assert.Equal((Tripled * FirstPack, 0), (Bought, Billing.OpenOrders));
    }

    [Fact]
    public void What_nothing_grants_stays_with_the_service_and_holds_up_no_other_purchase()
    {
        Buy("id_ticket_event_ticket3");
        Report("id_nobody_sells_this", "unknown");
        Assert.Equal(["OnPurchaseFailed"], posts);
        Assert.Equal((0, 1), (game.Player.NumPurchase, Billing.OpenOrders));

        Buy("id_credits1");
        Assert.Equal(Tripled * FirstPack, Bought);
    }

    /// <summary>
    /// One listener throws when the purchase is told, the other when credits are booked, and the
    /// Twice mood repeats the answer. Still the pack is paid once and its order consumed.
    /// </summary>
    [Fact]
    public void Failing_listeners_neither_repeat_nor_stop_a_delivery()
    {
        App.Purchases.addPurchaseListener(_ => throw new InvalidOperationException("listener"), _ => { });
        Wallet.Booked += (_, _) => throw new InvalidOperationException("after the payment");
        Billing.Mood = BillingMood.Twice;
        Buy("id_credits1");
        Assert.Equal((Tripled * FirstPack, 0), (Bought, Billing.OpenOrders));
        Assert.Equal(["OnPurchaseCompleted"], posts);
    }

    /// <summary>
    /// A directory named settings.json.new makes saving fail. It is made after the request, because
    /// a purchase whose offer can't be saved isn't begun.
    /// </summary>
    [Fact]
    public void A_purchase_is_not_consumed_while_its_goods_cannot_be_saved()
    {
        PurchaseProxy.Purchase("id_credits1");
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, "settings.json.new"));
        game.Click("StandInBuy");
        game.Step(5);
        Assert.Equal(1, Billing.OpenOrders);

        // Restart won't do here: the obstacle has to stay until the old game has closed, or
        // closing could still save the goods.
        game.Dispose();
        obstacle.Delete();
        game = Open();
        Assert.Equal((Tripled * FirstPack, 0), (Bought, Billing.OpenOrders));
    }

    [Fact]
    public void Without_billing_the_player_is_asked_for_a_connection_and_a_return_tries_again()
    {
        App.Purchases.Initialized = false;
        Assert.False(PurchaseProxy.Purchase("id_credits1"));
        game.RunUntil(() => Find.One<NoConnectionPopup>() != null, "the window");
        Assert.StartsWith("Purchasing requires", Find.One<NoConnectionPopup>()!.DescriptionLabel.text);

        game.World.Pause(true);
        game.World.Pause(false);
        game.Step(3);
        Assert.True(App.Purchases.Initialized);
    }

    [Fact]
    public void A_purchase_outside_the_store_that_finds_no_connection_leaves_its_next_closing_alone()
    {
        var closings = 0;
        NotificationCenter.DefaultCenter!.Posted += note => closings += note.name == News.OnStoreClose ? 1 : 0;
        var store = StoreViewUI.GetInstance();
        Network.IsReachable = false;
        Assert.False(StoreController.EnsureConnection());

        store.OpenStore(Consumable.credits);
        store.CloseStore();
        Assert.Equal(1, closings);
    }

    [Theory]
    [InlineData("-1", NativePurchaseErrorCode.Service_disconnected)]
    [InlineData("12", NativePurchaseErrorCode.User_Cancelled)]
    [InlineData("100", NativePurchaseErrorCode.Verification_Failed)]
    [InlineData("", NativePurchaseErrorCode.Unknown)]
    public void Error_texts_become_codes(string text, NativePurchaseErrorCode code) => Assert.Equal(code, NativePurchase.OfError(text).ErrorCode);

    /// <summary>
    /// Credits of 0 fix nothing, and the package's own amount is paid.
    /// </summary>
    static PurchaseModel Offer(string id, decimal credits) => new() { InternalId = id, rewards = { ["credits"] = credits } };

    void Buy(string id) => Buy(new PurchaseModel { InternalId = id });

    /// <summary>More than a day lies between two purchases, so that no bonus for buying again comes in.</summary>
    void Buy(PurchaseModel offer, string choice = "StandInBuy")
    {
        game.Player.last_purchase = default;
        Assert.True(PurchaseProxy.Purchase(offer));
        game.Click(choice);
        game.Step(8);
    }

    /// <summary>
    /// Meant for the Silent mood: the tap pays, no answer comes, and another purchase can begin
    /// only after the time limit.
    /// </summary>
    void BuyInVain(PurchaseModel offer)
    {
        Buy(offer);
        game.RunUntil(() => !InAppPurchasesManager.inPurchaseIntent, "the time limit");
    }

    /// <summary>The service tells of a purchase that this game hasn't asked for.</summary>
    void Report(string id, string token)
    {
        GoogleIAPManager.Instance.Send("PurchaseSucceeded", $$"""[{"sku":"brightwin.{{id}}","purchaseToken":"{{token}}","purchaseState":1}]""");
        game.Step(3);
    }

    void Restart()
    {
        game.Dispose();
        game = Open();
    }

    /// <summary>
    /// The list is emptied and the handler added before the wait, so that what the start delivers
    /// from earlier purchases is caught.
    /// </summary>
    TestGame Open()
    {
        var opened = new TestGame(folder);
        completed.Clear();
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            if (note.name is "OnPurchaseCompleted" or "OnPurchaseFailed") posts.Add(note.name);
            if (note.name is "OnPurchaseCompleted") completed.Add(note.Get<PurchaseModel>("purchase")!);
        };
        opened.RunUntil(() => App.Purchases.Delivers, "what was sold");
        opened.Step(8);
        return opened;
    }
}
