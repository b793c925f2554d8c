namespace Brightwin;

/// <summary>Lists the maker's other games, to be installed, above the bonus that they bring.</summary>
public sealed class MoreGamesPopup : FrameSkipper
{
    const int moreGameSize = 10;

    readonly List<MoreGamesItem> items = [];

    public UIGrid moreGamesGrid;
    public Template<MoreGamesItem> moreGamesItemPrefab;

    /// <summary>So many games fit at their own size; more of them shrink into two rows.</summary>
    public int gamesInRow = 4;

    public float scaleOfTwoRows = 0.5f;

    protected override void OnEnable()
    {
        MoreGamesBonusManager.Instance?.OpportuneRefresh();
        UpdateLogic();
    }

    protected override void OnDisable()
    {
        OOCFlow.OnMoreGamesClosed();
        NotificationCenter.Post(News.OnBonusMenuReturnCheck, this);
    }

    protected override void UpdateLogic()
    {
        var apps = InstalledAppsPlugin.PackagesToCheck.Take(moreGameSize).ToArray();
        while (items.Count < apps.Length)
        {
            items.Add(moreGamesItemPrefab.Copy(moreGamesGrid.Object));
            items[^1].Object.Name = $"MoreGamesItem{items.Count - 1:00}";
        }
        foreach (var (i, item) in items.Index())
        {
            item.Object.SetActive(i < apps.Length);
            if (i < apps.Length) item.SetParams(apps[i]);
        }

        var fits = apps.Length <= gamesInRow;
        moreGamesGrid.maxPerLine = fits ? gamesInRow : (apps.Length + 1) / 2;
        moreGamesGrid.Object.LocalScale = new(fits ? 1 : scaleOfTwoRows);
        moreGamesGrid.Reposition();
    }
}

/// <summary>One of the other games. The game of the week leads to its own offer first.</summary>
public sealed class MoreGamesItem : Component
{
    public Texture texture;
    public Label nameLabel;
    public SceneObject installButtonUI, installedUI, promotedUI;

    /// <summary>Stands in for an icon that hasn't come.</summary>
    public SceneObject comingSoon;

    string packageName = "";
    bool imageLoaded;

    bool IsPromoted => GameOfTheWeek.Instance is { isAvailable: true } week && week.promoPackageName == packageName;

    public void SetParams(InstalledAppsPlugin.GameApp app)
    {
        imageLoaded &= packageName == app.packageName;
        packageName = app.packageName;
        if (!imageLoaded && ImageRequest.LoadLocally(app.IconFile) is { } icon) (texture.mainTexture, imageLoaded) = (icon, true);
        texture.Enabled = imageLoaded;
        comingSoon.SetActive(!imageLoaded);
        nameLabel.text = app.uniqueName;
        installButtonUI.SetActive(!app.isInstalled);
        installedUI.SetActive(app.isInstalled);
        promotedUI.SetActive(IsPromoted);
    }

    void OnButtonClick()
    {
        if (Native.CoversGame) return;
        if (IsPromoted) ConnectionlessPopupManager.EnableWindow<GameOfTheWeekWindow>(queue: false);
        else InstalledAppsPlugin.OpenApp(packageName, MoreGamesBonusManager.Referrer("networkbonus"));
    }
}

/// <summary>What the installed games pay, with the button that collects it or the time until it does.</summary>
public sealed class UIMoreGamesBonusMiniLabel : FrameSkipper
{
    const int MostInFull = 1000;

    static readonly Color timerColor = new(0.99f, 1, 0.59f);

    public Label bonusLabel, installedLabel, infoLabel, collectLabel;
    public Button collectButton;

    /// <summary>Brings the balance while there is something to collect.</summary>
    public SceneObject bank;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        bonusLabel.ShowAmount(MoreGamesBonusManager.GetTotalBonus());
        installedLabel.text = $"{MoreGamesBonusManager.GamesInstalledRatio()} {Localization.Localize("games_installed")}";
        var perGame = MetricSystem.Abbreviate(MoreGamesBonusManager.amountPerInstall, useColor: false, maxValueWithoutAbbr: MostInFull);
        infoLabel.text = $"{perGame} / {Localization.Localize("game_upper")}";

        var left = MoreGamesBonusManager.GetTimeRemaining();
        collectButton.interactable = MoreGamesBonusManager.CanCollect;
        // a receipt in front counts its own credits into the balance
        if (!StoreViewUI.IsOpen) bank.SetActive(MoreGamesBonusManager.CanCollect);
        collectLabel.text = left > TimeSpan.Zero ? BonusMenuController.FormatBonusTimeRemaining(left) : Localization.Localize("collect_upper");
        collectLabel.color = left > TimeSpan.Zero ? timerColor : Color.White;
    }

    void OnCollect()
    {
        if (MoreGamesBonusManager.CanCollect) CoinsEffects.Collect(bonusLabel.Object, MoreGamesBonusManager.AwardPlayer);
        UpdateLogic();
    }
}
