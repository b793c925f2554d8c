using System.Globalization;

namespace Brightwin;

/// <summary>
/// Leads a player who is out of credits through the ways to more. Version 1 begins with the store and then offers a video;
/// version 2 begins with the video, and shows a player to whom it happens for the first time a sale in place of the store.
/// </summary>
public sealed class OOCFlow : MonoSingleton<OOCFlow>
{
    internal static readonly StepTable<OOCFlow, Player> begun = new("the player is out of credits");

    /// <summary>What comes before an ad; each says whether it shows.</summary>
    internal static readonly QuestionTable lastOffers = new("the last offer without credits");

    const string TimesKey = "times_ooc";
    const string WhaleFlow = "WhaleFlow", PurchaserFlow = "PurchaserFlow", NonPurchaserFlow = "NonPurchaserFlow";

    /// <summary>With nothing on screen for so long, the window that the flow waits for isn't coming.</summary>
    const float LongestSilence = 2;

    decimal initialPlayerAmount;
    bool showing, isFirstTimer, showingWhale, showDisplayAd, waitsForMoreGames, OOCFlowWaitingForPostVideoClose;
    float silence;

    public static bool Showing => Instance is { showing: true };

    /// <summary>The player hasn't been in the store yet. The offer before it may have led him there already.</summary>
    public static bool HasStoreAhead => Instance is { showing: true, OOCFlowWaitingForPostVideoClose: false };

    public bool usesOOCV2 { get; private set; }

    /// <summary>The entry point of the videos that this flow offers.</summary>
    public VideoAdEntryPoint GetVideoAdTracking =>
        isFirstTimer ? VideoAdEntryPoint.Rewarded_Ad_OOC_FTUX
        : App.Player.NumPurchase == 0 ? VideoAdEntryPoint.Rewarded_Ad_OOC_Non_Purchaser
        : showingWhale ? VideoAdEntryPoint.Rewarded_Ad_OOC_Whale
        : VideoAdEntryPoint.Rewarded_Ad_OOC_Purchaser;

    /// <summary>Name of the way that the flow takes with this player.</summary>
    public string FlowToShow =>
        !usesOOCV2 ? AdsManager.PlayerIsPurchaser() ? PurchaserFlow : NonPurchaserFlow
        : IsFirstTimer ? "V2 FTUX"
        : "V2 " + (isWhale ? WhaleFlow : App.Player.NumPurchase > 0 ? PurchaserFlow : NonPurchaserFlow);

    /// <summary>The next window is the offer of a video.</summary>
    public bool OffersVideoFirst => showing && usesOOCV2 && AdsManager.Instance.VideoEnabled();

    public static bool isWhale => ConsolationAward.PlayerIsWhale;

    /// <summary>An ad is due at the end of the flow.</summary>
    public bool ShowDisplayAd => showDisplayAd;

    /// <summary>Flows that have come to their full end.</summary>
    public static int GetTimesGoneOOC => Prefs.GetInt(TimesKey);
    public static bool IsFirstTimer => GetTimesGoneOOC == 0 && App.Player.TotalPurchase <= 0;

    bool CreditsRose => App.Player.credits > initialPlayerAmount;

    static bool SomethingShows => StoreViewUI.IsOpen || Native.CoversGame || BonusVideoController.Instance is { currentlyWatchingAd: true }
        || AbstractWindowsManager.Instance is { IsEmpty: false };

    /// <summary>Begins a flow, unless one runs.</summary>
    public void Show()
    {
        if (showing) return;
        showing = true;
        showingWhale = showDisplayAd = waitsForMoreGames = OOCFlowWaitingForPostVideoClose = false;
        silence = 0;
        initialPlayerAmount = App.Player.credits;
        isFirstTimer = IsFirstTimer;
        ReadVersion();
        begun.Run(this, App.Player);

        ButtonAutoSpin.Instance?.CancelAutoSpin();
        ConnectionlessPopupManager.EnableWindow<OutOfCreditsMessage>(QConsts.OutOfCreditsMessage);
        showingWhale = ConsolationAward.TryShowConsolation();

        if (!usesOOCV2 && showingWhale)
        {
            Tell("Purchaser is Whale with consolation. Aborting.");
            showing = false;
            return;
        }

        // a big spender for whom no award waits goes the way of the other purchasers
        Tell("FLOW TO SHOW= " + (showingWhale ? FlowToShow : FlowToShow.Replace(WhaleFlow, PurchaserFlow)));
        if (usesOOCV2) OfferVideo(AdsManager.Instance.VideoEnabled());
        else
        {
            showDisplayAd = !AdsManager.PlayerIsPurchaser();
            OfferStore();
        }
    }

    /// <summary>The offers go on after a watched video, too. Whatever else comes meanwhile, such as a late payment, ends them.</summary>
    internal static void CountVideo(decimal credits)
    {
        if (Instance is { } flow) flow.initialPlayerAmount += credits;
    }

    public static void OnMoreGamesClosed()
    {
        if (Instance is { waitsForMoreGames: true } flow && flow.GoesOn()) flow.EndWithDisplayAd();
    }

    /// <summary>The player wants the store at once, also when no flow leads there. The video that would come before it is offered after it.</summary>
    public static void GoToStore()
    {
        if (Showing) WithdrawVideo();
        StoreQueuePlaceHolder.OfferCredits(isAskedFor: true);
    }

    /// <summary>Ends a flow that runs, and counts it.</summary>
    public void CancelFlow()
    {
        if (showing) End();
    }

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnStoreClose, News.OnSalesClosed, News.VideoAdsResolved);
        ReadVersion();
    }

    /// <summary>Of all that the server says of ads only this, for any other value may be missing or make no sense.</summary>
    void ReadVersion()
    {
        usesOOCV2 = false;
        var ads = KnobsModel.Of("ad_display");
        if (!int.TryParse(ads.getJsonDictionary("video_ads")?.getJsonDictionary("popup")?.getString("ooc_fv"), CultureInfo.InvariantCulture, out var version)) return;
        usesOOCV2 = version == 2;
        App.Player.Properties.OOCVersionUsed = usesOOCV2 ? 2 : 1;
    }

    protected override void OnUpdate()
    {
        if (!showing) return;
        silence = SomethingShows ? 0 : silence + Time.Delta;
        if (silence > LongestSilence) End();
    }

    static void WithdrawVideo() => BonusVideoController.Instance?.WithdrawOffer();

    void OfferVideo(bool isAllowed)
    {
        if (isAllowed && BonusVideoController.Instance is { } videos) videos.OfferWatchVideoPopup(GetVideoAdTracking);
        else VideoAdsResolved();
    }

    /// <summary>The current sale comes first, and the store after it.</summary>
    static void OfferStore()
    {
        SaleOffers.Show(SaleMoment.OutOfCredits);
        StoreQueuePlaceHolder.OfferCredits();
    }

    void OfferFirstPurchase()
    {
        if (!SaleOffers.Show(SaleMoment.FirstPurchase)) End();
    }

    /// <summary>False when no flow runs, or when the player has what it was for: then it ends.</summary>
    bool GoesOn()
    {
        if (showing && CreditsRose)
        {
            WithdrawVideo();
            End();
        }
        return showing;
    }

    void VideoAdsResolved()
    {
        if (!GoesOn()) return;

        if (!usesOOCV2)
        {
            if (OOCFlowWaitingForPostVideoClose) OfferMoreGames();
        }
        else if (OOCFlowWaitingForPostVideoClose || showingWhale) End();
        else if (isFirstTimer) OfferFirstPurchase();
        else OfferStore();
    }

    void OnStoreClose()
    {
        if (!GoesOn()) return;
        OOCFlowWaitingForPostVideoClose = true;
        OfferVideo(AdsManager.Instance.PostStoreVideoAdEnabled && (usesOOCV2 || App.Player.NumPurchase == 0));
    }

    /// <summary>A sale that has led into the store goes on when that closes.</summary>
    void OnSalesClosed()
    {
        if (!GoesOn() || !usesOOCV2 || !isFirstTimer || StoreViewUI.IsOpen) return;
        OOCFlowWaitingForPostVideoClose = true;
        OfferVideo(AdsManager.Instance.VideoEnabled());
    }

    void OfferMoreGames()
    {
        Tell("Showing network bonus prompt");
        waitsForMoreGames = lastOffers.IsTrue();
        if (!waitsForMoreGames) EndWithDisplayAd();
    }

    /// <summary>How version 1 ends for a player who has taken nothing; such a flow isn't counted.</summary>
    void EndWithDisplayAd()
    {
        showing = false;
        Tell($"ON STORE CLOSE OOC showDisplayAd={showDisplayAd} !IsPurchaser()={!AdsManager.PlayerIsPurchaser()}");
        if (!showDisplayAd || AdsManager.PlayerIsPurchaser()) return;

        showDisplayAd = false;
        Tell("Showing an ad!");
        ApplovinMaxPlugin.Instance?.ShowInterstitial(InterstitialContext.OnOutOfCredits, MaxInterstitialTag.None);
    }

    static void Tell(string what)
    {
        if (CompanyDevices.CompanyDevice) Log.Info("App: " + what);
    }

    void End()
    {
        showing = showDisplayAd = false;
        Prefs.SetInt(TimesKey, GetTimesGoneOOC + 1);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
