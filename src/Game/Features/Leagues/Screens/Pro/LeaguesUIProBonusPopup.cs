/*
 * Shows a pro member's daily reward and collects it. OnEnable writes the amounts through ShowPass,
 * and UpdateLogic then sets whatever depends on time or on an open request. A tap on the button
 * locks it and calls DAO, whose answer comes back through OnCollectEnded and unlocks the window.
 */
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>A pro member's daily coins. It can be closed once they are collected, or when collecting them has failed.</summary>
public sealed class LeaguesUIProBonusPopup : FrameSkipper, HasSample, HasEnd
{
    public ProLevelDisplay levelDisplay;
    public Label todaysReward, vipBonusDesc, vipBonusAmount, TotalReward, FooterText, CollectButtonText;
    public Button CollectButton;
    public SceneObject closeButton;

    /// <summary>Says what the time on the button is for.</summary>
    public SceneObject collectIn;

    /// <summary>Brings the balance while there is something to collect.</summary>
    public SceneObject bank;

    /// <summary>
    /// While waitingForCollectResponse is set, the button is locked, the amounts stay and IsOver is
    /// false. OnEnable clears only hasFailed, so a request still open keeps the button locked when
    /// the window is shown again.
    /// </summary>
    bool waitingForCollectResponse, hasFailed;
    decimal shownReward;

    public bool IsOver => !waitingForCollectResponse && DAO.MyProfile is not { isProMembershipActive: true, proMembershipLevel: >= 0 };

    public static void Show() => ConnectionlessPopupManager.EnableWindow<LeaguesUIProBonusPopup>();

    public void FillWithSample()
    {
        ProPasses.UseSamples();
        // Levels count from 0, so Count - 1 is the highest pass.
        var me = DAO.MyProfile;
        (me.isProMembershipActive, me.proMembershipLevel) = (true, ProPasses.Count - 1);
        (me.hasCollectedProRewardToday, me.lastProRewardDay) = (true, (ServerHandler.serverTime - DateTime.UnixEpoch).Days);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(NothingToCollectError));

    protected override void OnEnable()
    {
        hasFailed = false;
        ShowPass(DAO.MyProfile.proMembershipLevel);
        UpdateLogic();
    }

    void ShowPass(int level)
    {
        levelDisplay.Show(level);
        FooterText.text = Localization.Format("leagues_bonus_footer", ProPasses.Bonus(level));
        var coins = LeaguesEconomy.GetDailyCoinRewardForMembershipLevel(level);
        shownReward = DAO.ProDailyReward;
        todaysReward.text = coins.InFull();
        vipBonusDesc.text = $"{Localization.Localize("vip_bonus")}: +{Percent((decimal)VipHandler.GetPurchasePercentWithoutFirst())}%";
        // The bonus is what remains of the total, so the lines add up: 1000 coins and a total of
        // 1200 show a bonus of 200.
        vipBonusAmount.text = (shownReward - coins).InFull();
        TotalReward.text = shownReward.InFull();
    }

    protected override void UpdateLogic()
    {
        // a boost of the VIP level may end over the window, and a higher pass begin that was paid late
        if (!waitingForCollectResponse && DAO.ProDailyReward is > 0 and var reward && reward != shownReward) ShowPass(DAO.MyProfile.proMembershipLevel);
        var isOpen = DAO.CanCollectProCoins;
        CollectButtonText.text = isOpen ? Localization.Localize("COLLECT") : TimeTool.FormatClock(DAO.GetProTimeUntilCollect());
        CollectButton.interactable = isOpen && !waitingForCollectResponse;
        // While coins can be collected there is no way to close, unless an attempt has failed.
        closeButton.SetActive(!isOpen || hasFailed);
        collectIn.SetActive(!isOpen);
        // The balance stays in view until the answer comes, even if collecting is no longer open
        // by then.
        bank.SetActive(isOpen || waitingForCollectResponse);
    }

    void OnClick_CollectButton()
    {
        // Set before the call, so that an answer given at once clears it for good.
        waitingForCollectResponse = true;
        UpdateLogic();
        DAO.CollectProMembership(OnCollectEnded);
    }

    void OnCollectEnded(bool isPaid)
    {
        (waitingForCollectResponse, hasFailed) = (false, !isPaid);
        // The coins fly only if the window is still in view, but the state above is settled in
        // either case.
        if (isPaid && Running) CoinsEffects.Instance.PlayEffect(TotalReward.Object, null, hideBank: true);
        UpdateLogic();
    }

    void NothingToCollectError() => Object.SetActive(false);
}
