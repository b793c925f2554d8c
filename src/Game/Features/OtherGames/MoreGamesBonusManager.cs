using static Brightwin.FeatureLockerConfig;

namespace Brightwin;

/// <summary>Pays once a day for each of the maker's other games that is installed.</summary>
public sealed class MoreGamesBonusManager : MonoSingleton<MoreGamesBonusManager>
{
    static readonly TimeSpan collectInterval = TimeSpan.FromDays(1);

    public static bool FeatureCanBeShown => FeatureLocker.FeatureCanBeShown(FeatureNames.MORE_GAMES_BONUS);

    public static bool CanShowMoreGames => FeatureCanBeShown && FeatureLocker.IsFeatureUnlocked(FeatureNames.MORE_GAMES_BONUS);

    /// <summary>Without an installed game there is nothing to collect, and the day isn't used up.</summary>
    public static bool CanCollect => CanShowMoreGames && GetTimeRemaining() < TimeSpan.Zero && GetTotalBonus() > 0;

    public static int amountPerInstall => Economy.moreGamesAmountPerInstall;

    /// <summary>As of the last refresh.</summary>
    public static int gamesInstalled => Instance?.installed ?? 0;

    /// <summary>What tells another game's store page who has sent the player.</summary>
    public static string Referrer(string source) => $"utm_source={source}{App.Configuration?.appConfig.gameName}";

    int installed;

    /// <summary>Negative once the bonus is due.</summary>
    public static TimeSpan GetTimeRemaining() => App.Player.Properties.last_more_games_bonus + collectInterval - DateTimeCheat.UtcNow;

    public static decimal GetTotalBonus() => RewardFor(gamesInstalled);

    /// <summary>What all games would pay together.</summary>
    public static decimal totalPossible => RewardFor(InstalledAppsPlugin.PackagesToCheck.Length);

    public static string BonusRatioString => $"${GetTotalBonus():0} / ${totalPossible:0}";

    public static string GamesInstalledRatio() => $"{gamesInstalled} / {InstalledAppsPlugin.PackagesToCheck.Length}";

    static decimal RewardFor(int games) => Math.Min((decimal)amountPerInstall * games, Economy.moreGamesMaxReward);

    /// <summary>Pays the bonus if it is due.</summary>
    public static void AwardPlayer()
    {
        if (CanCollect) Wallet.Pay(GetTotalBonus(), "MoreGamesBonus", () => App.Player.Properties.last_more_games_bonus = DateTimeCheat.UtcNow);
    }

    /// <summary>False when the feature isn't open to the player.</summary>
    public static bool ShowNetworkBonusPrompt() => CanShowMoreGames && ConnectionlessPopupManager.EnableWindow<MoreGamesPopup>(0) != null;

    /// <summary>Looks anew which games are installed.</summary>
    public void OpportuneRefresh()
    {
        InstalledAppsPlugin.UpdateInstalledApps();
        installed = InstalledAppsPlugin.PackagesToCheck.Count(app => app.isInstalled);
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, InstalledAppsPlugin.OnInstalledAppsResponded);

    // also when the server is away, whose reply would bring it
    protected override void OnStart() => OnPause(false);

    protected override void OnPause(bool paused)
    {
        if (!paused && CanShowMoreGames) OpportuneRefresh();
    }

    void OnInstalledAppsResponded() => OpportuneRefresh();
}

/// <summary>The other games in the lobby's dock. It pulses while their bonus waits, and has a badge for a game of the week not yet seen.</summary>
public sealed class MoreGamesButton : FrameSkipper
{
    public FeatureButtonFace face;

    protected override void UpdateLogic()
    {
        face.Pulse(MoreGamesBonusManager.CanCollect);
        face.ShowBadge(GameOfTheWeek.Instance is { isAvailableAndMustShow: true } ? "!" : "");
    }

    void OnClick() => MoreGamesBonusManager.ShowNetworkBonusPrompt();
}

/// <summary>The bonus for the other games, in the bonus menu.</summary>
public sealed class BMI_MoreGames : BMI_Abstract
{
    public override bool FeatureCanBeShown => MoreGamesBonusManager.FeatureCanBeShown;

    protected override BonusMenuController.Bonuses BonusType => BonusMenuController.Bonuses.GAMES_BONUS;

    protected override bool FeatureShowsTimer => MoreGamesBonusManager.GetTimeRemaining() > TimeSpan.Zero;

    protected override string? LockedExplanation => MoreGamesBonusManager.CanShowMoreGames ? null : LevelRequired(FeatureNames.MORE_GAMES_BONUS);

    protected override void HandleBonusClicked()
    {
        if (LockedExplanation is not null) return;
        CloseBonusMenuPopup(returnToMenuAfter: true);
        ConnectionlessPopupManager.EnableWindow<MoreGamesPopup>();
    }
}
