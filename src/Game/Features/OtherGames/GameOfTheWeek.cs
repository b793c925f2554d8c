namespace Brightwin;

/// <summary>The game whose installation the player has begun from its offer. It earns the reward also when its week is over by then.</summary>
public sealed class GameOfTheWeekRecord : StoredRecord<GameOfTheWeekRecord>
{
    [Stored("game_of_the_week_begun")] public string begun = "";
}

/// <summary>Promotes one of the maker's other games, and rewards its installation once. One that was there before earns nothing.</summary>
public sealed class GameOfTheWeek : MonoSingleton<GameOfTheWeek>
{
    const string PromoKey = "current_game_of_the_week", Installed = "INSTALLED", NotInstalled = "NON_INSTALLED";
    const decimal gameOfTheWeekBonusMultiplier = 0.2m;

    bool _isAvailable, isInitilized;

    public string promoPackageName { get; private set; } = "";

    public string promoName { get; private set; } = "";

    /// <summary>The file name of its icon.</summary>
    public string promoIconImageUrl { get; private set; } = "";

    /// <summary>Its window has been seen since the game was started.</summary>
    public bool shown { get; set; }

    public bool isAvailable
    {
        get
        {
            if (!isInitilized) Refresh();
            return _isAvailable && HasReachedIt;
        }
    }

    /// <summary>It takes the sale's place beside the reels no sooner than the level that opens it is named there.</summary>
    public bool isAvailableAndMustShow => isAvailable && !shown && !PlayerScore.IsLevelUntold;

    public static decimal installedReward => Math.Floor(Math.Min(CreditPacks.First * gameOfTheWeekBonusMultiplier, int.MaxValue));

    /// <summary>Restored progress may lie below its level.</summary>
    static bool HasReachedIt => App.Player.level >= AdsManager.Instance.Knobs.playerLevel_gotw;

    static Dictionary<string, string> States => App.Player.networkPromo;

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, InstalledAppsPlugin.OnInstalledAppsResponded);

    /// <summary>Leads to the game's page in the store.</summary>
    public void Install()
    {
        GameOfTheWeekRecord.Current.begun = promoPackageName;
        GameOfTheWeekRecord.Current.Save();
        InstalledAppsPlugin.OpenApp(promoPackageName, MoreGamesBonusManager.Referrer("gameoftheweek"));
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) Refresh(isBack: true);
    }

    void OnInstalledAppsResponded() => Refresh();

    /// <param name="isBack">The player comes back to the game, and may have installed it just now.</param>
    void Refresh(bool isBack = false)
    {
        _isAvailable = isInitilized = false;
        if (!HasReachedIt || App.Player.Properties.ShouldShowGdprConsent) return;
        if (CurrentPromo() is { } promo) Consider(promo, isBack);
        addInsatalledReward(GameOfTheWeekRecord.Current.begun, isBack);
    }

    void Consider(JsonDictionary promo, bool isBack)
    {
        promoPackageName = promo.getString("package_name")!.Trim();
        promoName = promo.getString("name")!;
        promoIconImageUrl = promo.getString("asset")!.Split('/', '\\')[^1];
        if (App.Player.NetworkPurchaser && !promo.getBool("include_purchasers")) return;
        if (promoPackageName == "" || promoPackageName == App.Configuration?.appConfig.Free_Android?.packageName) return;

        isInitilized = true;
        if (!States.ContainsKey(promoPackageName))
        {
            States[promoPackageName] = InstalledAppsPlugin.IsInstalled(promoPackageName) ? Installed : NotInstalled;
            App.Player.SaveState(true);
        }
        addInsatalledReward(promoPackageName, isBack);
        _isAvailable = States[promoPackageName] == NotInstalled;
    }

    /// <summary>The server's first promotion; until it has answered, the one that it named last.</summary>
    static JsonDictionary? CurrentPromo()
    {
        if (InstalledAppsPlugin.NetworkPromos is not { } promos)
            return Json.Deserialize(Prefs.GetString(PromoKey, "null")) is Dictionary<string, object?> stored ? new(stored) : null;
        if (promos is not [var promo, ..]) return null;

        Prefs.SetString(PromoKey, Json.Serialize(new Dictionary<string, object?>
        {
            ["package_name"] = promo.getString("package_name"),
            ["name"] = promo.getString("name"),
            ["asset"] = promo.getString("asset"),
            ["include_purchasers"] = promo.getBool("include_purchasers"),
        }));
        return promo;
    }

    static void addInsatalledReward(string package, bool isAwaited)
    {
        if (States.GetValueOrDefault(package) != NotInstalled || !InstalledAppsPlugin.IsInstalled(package)) return;
        var reward = installedReward;
        Wallet.Pay(reward, "GOTWInstallReward", () => States[package] = Installed, Wallet.ShownByCaller);
        SaleWindowManager.Instance?.CloseCurrentWindow();
        SalesHandler.Instance.Reset();
        StoreController.TellOfAward(reward, isAwaited);
    }
}

/// <summary>Shows the game of the week with the reward for installing it.</summary>
public sealed class GameOfTheWeekWindow : SaleWindow, HasSample
{
    public Label gameNameLabel, rewardLabel, rewardDescriptionLabel;
    public Texture assetIconTexture;

    static GameOfTheWeek Week => GameOfTheWeek.Instance!;

    static string IconFile => "networkgameicon" + Week.promoIconImageUrl;

    // on a Monday the server may name another game while the last one is on show
    protected override object Promise => Week.promoPackageName;

    protected override bool HasNothingLeft => base.HasNothingLeft || !Week.isAvailable;

    public void FillWithSample() => App.Player.level = Math.Max(App.Player.level, AdsManager.Instance.Knobs.playerLevel_gotw);

    protected override void Refresh()
    {
        Week.shown = Week.isAvailable;
        gameNameLabel.text = Week.promoName;
        rewardLabel.ShowAmount(GameOfTheWeek.installedReward, suffix: " " + Localization.Localize("Credits"));
        rewardDescriptionLabel.text = Localization.Format("free_currency_claimed_in_game", App.Configuration?.appConfig.gameName);

        assetIconTexture.Enabled = false;
        var asset = Week.promoIconImageUrl;
        if (asset == "") return;
        _ = new ImageRequest(InstalledAppsPlugin.IconAddress(asset), IconFile, OnImageLoaded, OnImageFailed);
    }

    void OnImageLoaded(string file, Picture? icon)
    {
        if (icon is not null && !Destroyed && file == IconFile) (assetIconTexture.mainTexture, assetIconTexture.Enabled) = (icon, true);
    }

    static void OnImageFailed() => Log.Warn("Game of the week window image load error");

    void OnInstallButton()
    {
        if (RenewPromise()) return;
        Log.Info("GameOfTheWeekWindow : installGameOfTheWeek");
        if (Week.promoPackageName != "") Week.Install();
        Object.SetActive(false);
    }
}
