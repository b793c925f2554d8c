using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>Offers a pass, and makes way for one that has come meanwhile, or is paid and will come as soon as the league knows of it.</summary>
public abstract class ProOffer : FrameSkipper, HasEnd
{
    public bool IsOver => DAO.MyProfile.isProMembershipActive || LeaguesPurchaseHandler.IsPassOnItsWay;
}

/// <summary>Tells of the pro passes, or asks a member whose pass has run out to renew it.</summary>
public sealed class LeaguesUIProPromoPopup : ProOffer, HasSample
{
    public SceneObject promoObject, renewObject;
    public Label promoText;

    bool showingRenew;

    /// <summary>For a player who asks for it. Who has just ordered a pass reads that it comes.</summary>
    public static void Offer(TrackerPurchasePoints from)
    {
        if (LeaguesPurchaseHandler.IsPassOnItsWay)
        {
            ToastNotificationManager.Tell(Localization.Localize("purchase_pending"), stillHolds: static () => LeaguesPurchaseHandler.IsPassOnItsWay);
            return;
        }
        PurchaseProxy.CurrentPurchasePoint = from;
        Show(showRenewUI: false);
    }

    public static void Show(bool showRenewUI)
    {
        if (LeaguesEconomy.proMemberships.Count < ProPasses.Count) NoConnectionPopup.ShowPopup("OnClickLoadClub", Localization.Localize("leagues_requires_internet"));
        else ConnectionlessPopupManager.EnableWindow<LeaguesUIProPromoPopup>()?.Setup(showRenewUI);
    }

    public void FillWithSample()
    {
        ProPasses.UseSamples();
        Setup(showRenewUI: false);
    }

    void Setup(bool showRenewUI)
    {
        showingRenew = showRenewUI && DAO.MyProfile.proMembershipExpireTimestamp != 0;
        renewObject.SetActive(showingRenew);
        promoObject.SetActive(!showingRenew);
        UpdateLogic();
    }

    // the server may send other figures while the offer is open
    protected override void UpdateLogic() => promoText.text = Localization.Format("league_pro_promo_info", ProPasses.Bonus(0), ProPasses.Bonus(1), ProPasses.Bonus(2));

    void Close()
    {
        if (showingRenew) DAO.Pref_HasSeenProRenewal = true;
        Object.SetActive(false);
    }

    void OnClick_BuyButton()
    {
        if (!Running) return;
        Close();
        var formerPass = DAO.MyProfile.proMembershipLevel;
        if (showingRenew) PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Leagues_ProMembership_Renew;
        if (showingRenew && ProPasses.IsLevel(formerPass)) DAO.BuyProMembership(formerPass);
        else LeaguesUIProMembershipPopup.Show();
    }
}

/// <summary>One pass on offer.</summary>
public sealed class ProChoice : Component
{
    public Label bonus, coins, price;

    public void Show(int level) => (bonus.text, coins.text, price.text) = ($"+{ProPasses.Bonus(level)}%", ProPasses.Coins(level), LeaguePackages.ProPass(level).LocalPrice);
}

/// <summary>Sells the three pro passes.</summary>
public sealed class LeaguesUIProMembershipPopup : ProOffer, HasSample
{
    public ProChoice[] choices = [];
    public ProLevelDisplay levelDisplay;
    public Label infoText;

    int currentChoiceIndex;

    public static void Show() => ConnectionlessPopupManager.EnableWindow<LeaguesUIProMembershipPopup>();

    public void FillWithSample() => ProPasses.UseSamples();

    protected override void OnEnable()
    {
        UpdateLogic();
        OnToggleChoice(currentChoiceIndex);
    }

    protected override void UpdateLogic()
    {
        infoText.text = Localization.Format("daily_coin_reward_days", LeaguesEconomy.proMembershipDaysLength);
        foreach (var (level, choice) in choices.Index()) choice.Show(level);
    }

    void OnToggleChoice(int index)
    {
        currentChoiceIndex = index;
        levelDisplay.Show(index);
    }

    void OnPress_BuyNow()
    {
        if (!Running) return;
        Object.SetActive(false);
        DAO.BuyProMembership(currentChoiceIndex);
    }

    void OnClick_Benefits()
    {
        Object.SetActive(false);
        ConnectionlessPopupManager.EnableWindow<BenefitsWindow>()?.onCloseAction = Show;
    }
}
