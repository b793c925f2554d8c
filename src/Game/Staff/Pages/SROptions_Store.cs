/*
 * Tests what the player can buy or be granted: VIP points, timed perks, sales, store windows and
 * the vault. VIP changes end in SetVipPoints, which saves and then refreshes the displays. Sales
 * are steered by setting flags on SalesHandler and then calling its Reset, which picks the sale
 * anew, so the flags must come first. ShowNextSale does this reset and opens the window for the
 * buttons that step through sales.
 */
using static Brightwin.SaleType;

namespace Brightwin;

/// <summary>The paid side of the game: VIP levels, perks, sales and the vault.</summary>
public sealed class SROptions_Store : BrightwinSROptionsParent<SROptions_Store>
{
    const string Vip = "VIP LEVEL", Sales = "Sales", Vault = "Vault", Perk = "LTO Activation";

    /// <summary>
    /// Counts the presses of ForceNextSale, so that each press takes the next type.
    /// </summary>
    int lastIndex;

    public override string Title => "Store";

    static SalesHandler Handler => SalesHandler.Instance;
    static VaultEconomy VaultEcon => TheVaultController.Instance.VaultEcon;

    [Option(Vip, "current")] public int VIPLevel => VipHandler.EarnedLevel;

    /// <summary>The way up keeps the player's progress within his level, the way down leaves him at the beginning of one.</summary>
    [Option(Vip, "+1", 1, With = [1]), Option(Vip, "-1", 2, With = [-1]), Option(Vip, "+25", 4, With = [25]), Option(Vip, "-25", 5, With = [-25])]
    public void AddVipLevels(int levels)
    {
        // Holds the points at which each level begins; level n is at index n - 1.
        var starts = VipEconomy.LevelStarts(VipEconomy.currentVersion);
        // Keeps the target within the table, so -25 from level 3 means level 1. Where nothing
        // changes, as with +1 at the top, the points stay untouched.
        var level = Math.Clamp(VIPLevel + levels, 1, starts.Count);
        if (level == VIPLevel) return;
        // A leap that reaches the top is set to its start, because the sum below would read one
        // entry past the end. As an example for +1, take starts of 0, 100, 300 and 150 points:
        // level 3 begins 200 after level 2, which gives 350, still 50 into the level.
        if (levels < 0 || (levels > 1 && level == starts.Count)) SetVipPoints(starts[level - 1]);
        // a leap is as long as it would be one level further on, where levels take more
        else SetVipPoints(App.Player.VipPonts + (levels == 1 ? starts[level - 1] - starts[level - 2] : starts[level] - starts[VIPLevel]));
    }

    [Option(Vip, "Reset VIP", 3)] public void ResetVip() => SetVipPoints(0);

    [Option("Perks", "Next VIP Perks")] public void ShowVipPerks() => VIPComplimentaryPerkWindow.HackRefreshPerks();

    [Option("Perks", "Reset LT Perks")]
    public void ResetPerks()
    {
        TimedSalesHandler.Instance.QAHACK_resetAllLTO();
        RefreshLobby();
    }

    [Option("Perks", "All Perks For An Hour")] public void GrantAllPerks() => TimedSalesHandler.Instance.UnlockAllPerks(SalePrices.MaximumPurchase);

    [Option(Sales, "1-Min Sale: Show Next!")]
    public void ShowNextShortSale()
    {
        // Set before ShowNextSale, whose first step is the reset.
        Handler.hackedTime = true;
        ShowNextSale();
    }

    [Option(Sales, "1-Min Sales (simple, clean)")]
    public void ShortenSales()
    {
        Handler.hackedTime = true;
        Handler.Reset();
    }

    [Option(Sales, "Sale: Show Next!")]
    public void StepThroughSales()
    {
        // Only the first press starts from sale 0; later ones leave the position alone, or the
        // same sale would come up each time. HoldSeason clears the flag, so the press after it
        // starts over.
        if (!Handler.hackedProgression) (Handler.hackedProgression, Handler.hackedSale) = (true, 0);
        ShowNextSale();
    }

    [Option(Sales, "Reset Seasonal Sale")]
    public void ResetSeasonalSale()
    {
        // The window is closed before the sale that it shows is reset.
        SaleWindowManager.Instance?.CloseCurrentWindow();
        JackpotOfferSaleHandler.Current.ResetSale();
        Handler.Reset();
    }

    /// <summary>
    /// Ending a season takes the same path, with the default sale type in place of a season.
    /// </summary>
    [Option(Sales, "Season: Thanksgiving", With = [SeasonalSale_ThanksGiving]), Option(Sales, "Season: Black Friday", With = [SeasonalSale_BlackFriday])]
    [Option(Sales, "Season: Christmas", With = [SeasonalSale_Christmas]), Option(Sales, "Season: Shamrock Day", With = [SeasonalSale_ShamrockDay])]
    [Option(Sales, "Season: Easter", With = [SeasonalSale_Easter]), Option(Sales, "Season: July", With = [SeasonalSale_JulyJackpot])]
    [Option(Sales, "End Season", With = [KSG_default_saletype])]
    public void HoldSeason(SaleType season)
    {
        SeasonalSaleDefinition.Hold(season);
        // a season never comes up among the sales that are stepped through
        Handler.hackedProgression = false;
        // it comes before any season until it has been seen
        GameOfTheWeek.Instance?.shown = true;
        // Comes after the three settings above, so that the new choice takes them into account,
        // and before the window that shows it.
        Handler.Reset();
        SaleWindowManager.Instance?.ShowOnClick();
    }

    [Option(Sales, "Renew First Perk")]
    public void RenewFirstPerk()
    {
        // Comparing with true covers both a window manager that is missing and one that found
        // nothing to show.
        if (SaleWindowManager.Instance?.ShowActiveSale() != true) Tell("No perk runs.");
    }

    /// <summary>
    /// Starts a purchase for every package in the list, not just for one.
    /// </summary>
    [Option(Sales, "Remove Ads: PURCHASE!")]
    public void BuyNoAds() => InGamePurchasesSettings.GetInGamePurchases().ForEach(package => PurchaseProxy.PurchaseRemoveAds(package));

    /// <summary>
    /// The factor is the whole multiple, so 1.5 means half as much again; 0 is the value that ends
    /// the promotion.
    /// </summary>
    [Option("Store Window", "Promotion: 50% More Before", With = [1.5f])]
    [Option("Store Window", "End Promotion", With = [0f])]
    public void Promote(float factor) => PackagesManager.Promote(factor);

    [Option("Store Window", "Open With 3HR PWR", With = [StoreViewUI.ThreeHourPower])]
    [Option("Store Window", "Open With VIP Table", With = [StoreViewUI.VipInfo])]
    [Option("Store Window", "Buy With Multiplier Wheel", With = [StoreViewUI.Multiplier])]
    public void OpenStore(string specialMode)
    {
        Panel.Hide();
        StoreController.ShowBuyWindow(specialMode: specialMode);
    }

    [Option("Store Window", "Out Of Credits, Then Store")]
    public void TellOutOfCredits()
    {
        Panel.Hide();
        StoreController.ShowOutOfCreditsMessage();
    }

    /// <summary>
    /// The model is read when the text is asked for, so a purchase made after the press can still
    /// appear.
    /// </summary>
    [Option("Store Window", "Last Purchase")]
    public void LastPurchase() => ShowHUD("Last Purchase", () => PurchasesHandler.Instance.currentPurchaseModel?.ToCustomString() ?? "Nothing was bought since the start.");

    [Option("Store Window", "Billing")]
    public string Billing => AppTraces.StatusOf(PluginObserverManager.ObserverType.PurchaseBridge).TrimEnd();

    [Option(Vault, "Vault Value:")] public string VaultInfo => $"{VaultEcon.CurrentPrizeAmount:n0}";
    [Option(Vault, "Maxout Vault!")] public void MaxOutVault() => VaultEcon.MakeHugePrize();
    [Option(Vault, "+10% Prize")] public void RaiseVault() => VaultEcon.AddTenPercentPrize();

    [Option("Scratcher", "Scratcher Iteration Cheat")]
    public bool ScratcherIterationCheat { get => ScratchCardHandler.Current.toggleIter; set => ScratchCardHandler.Current.toggleIter = value; }

    /// <summary>
    /// Each line is one button for the method below; a further perk needs only a further line with
    /// its sale type.
    /// </summary>
    [Option(Perk, "5x Jackpot", With = [TimedSale1_Jackpot])]
    [Option(Perk, "Respin Free Spins", With = [TimedSale4_Respin])]
    [Option(Perk, "2x VIP Points", With = [TimedSale6_VipFastTrack])]
    [Option(Perk, "2x Jackpot Chance", With = [TimedSale7_2xChanceToWinJackpot])]
    [Option(Perk, "2x XP", With = [TimedSale8_2xXP])]
    [Option(Perk, "2x House Prize", With = [TimedSale9_2xHousePrizeWinning])]
    [Option(Perk, "2x Tourney Prize", With = [TimedSale10_2xTournamentWinning])]
    [Option(Perk, "VIP Status Boost", With = [TimedSale13_VipStatusBoost])]
    [Option(Perk, "2x Vault Contributions", With = [TimedSale14_2xVaultContributions])]
    [Option(Perk, "50% Vault Purchases", With = [TimedSale15_50pctVaultPurchase])]
    [Option(Perk, "2HR PWR", With = [TimedSale16_2hourPower])]
    [Option(Perk, "Leagues PowerPlay", With = [TimedSale19_LeaguePowerPlay])]
    [Option(Perk, "2x Level Boost", With = [TimedSale18_2xLevelBoost])]
    public void Grant(SaleType perk) => TimedSalesHandler.Instance.GrantSale(perk);

    [Option(Perk, "Iterate & Force Sale (See Log for SaleType)")]
    public void ForceNextSale()
    {
        var types = Enum.GetValues<SaleType>();
        // The remainder brings the count back to the first type after the last: with 20 types, the
        // 21st press has index 20 and takes index 0 again.
        var type = types[lastIndex++ % types.Length];
        Log.Warn($"Forcing sale: {type}");
        var isShown = SaleWindowManager.Instance?.SetSaleAndShow(type) == true;
        // The panel stays open when nothing was shown, so that the next type can be tried at once.
        if (isShown) Panel.Hide();
        // the sale that the player has comes up in place of one that he can't have
        if (!isShown || Handler.GetCurrentSale()?.saleType != type) Tell($"{type} can't be offered to this player.");
    }

    [Option("Waterfall Sale", "Waterfall HUD")] public void Waterfall() => ShowHUD("Waterfall HUD", () => WaterfallSaleHandler.Current.QAHACK_CurrentShowLogic);

    static void SetVipPoints(int points)
    {
        // The points are stored and saved first, because the store, the VIP bar and the lobby are
        // refreshed from them below.
        App.Player.VipPonts = points;
        App.Player.SaveState(true);
        StoreController.UpdateStore();
        NotificationCenter.Post(News.UpdatePlayerVIPBar);
        Wallet.ShowBalance();
        RefreshLobby();
    }

    /// <summary>The league's sale is offered by the clubs alone, and is passed over.</summary>
    static void ShowNextSale()
    {
        Handler.Reset();
        // Resets once more to move past a league sale. This is a single extra step and not a loop.
        if (Handler.GetCurrentSale() is { IsLeagueSale: true }) Handler.Reset();
        CloseAllWindows();
        // Set before the window opens, so that a purchase made in it is put down to the lobby's
        // sale.
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Sale_Lobby;
        if (SaleWindowManager.Instance?.ShowCurrentSale() == true) Panel.Hide();
    }
}
