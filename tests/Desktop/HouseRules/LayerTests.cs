using System.Text.RegularExpressions;

namespace Brightwin.Tests;

/// <summary>The folders of the game stand in five storeys, and no file names a class that lives above it.</summary>
public class LayerTests
{
    /// <summary>From the ground up; folders of one storey may know each other.</summary>
    static readonly string[][] storeys =
    [
        ["Basics"],
        ["App", "Core", "Economy", "Player"],
        ["Catalogue", "Effects", "Lobby", "MachineScreen", "PayTable", "Reels", "Services", "Store", "Ui", "Wins"],
        ["Features"],
        ["Staff"],
    ];

    /// <summary>Members that are called like a class above them.</summary>
    static readonly string[] members = ["Message", "NotificationType", "Profile", "Tracker", "VipLevel", "WallPost"];

    const string Declaration = @"(?m)^(?:(?:public|internal|abstract|sealed|static|partial|readonly) )*(?:record struct|class|struct|record|enum|interface) (\w+)";

    [Fact]
    public void Nothing_names_what_lies_above_it()
    {
        var game = Path.Combine(ContentFolder.Own.Path, "..", "src", "Game");
        var files = Directory.GetDirectories(game).Where(folder => Path.GetFileName(folder) is not ("bin" or "obj")).SelectMany(FilesIn).ToList();
        var homes = files.SelectMany(file => Regex.Matches(file.Code, Declaration).Select(match => (Class: match.Groups[1].Value, file.Storey)))
            .GroupBy(one => one.Class).ToDictionary(pieces => pieces.Key, pieces => pieces.Max(piece => piece.Storey));
        var found = files.SelectMany(file => Regex.Matches(file.Code, @"(?<![.\w])\w+").Select(match => match.Value)
            .Where(word => homes.GetValueOrDefault(word) > file.Storey && !members.Contains(word))
            .Select(word => $"{file.Name} > {word}")).ToHashSet();
        var listed = known.Split('\n').Select(line => line.Split(": ")).Where(line => line.Length == 2)
            .SelectMany(line => line[1].Split(", ").Select(name => $"{line[0]} > {name}")).ToHashSet();

        Assert.True(found.IsSubsetOf(listed), "These name what lies above them:\n" + string.Join('\n', found.Except(listed)));
        Assert.True(listed.IsSubsetOf(found), "These are gone and must leave the list:\n" + string.Join('\n', listed.Except(found)));
    }

    static IEnumerable<(string Name, int Storey, string Code)> FilesIn(string folder)
    {
        var storey = Array.FindIndex(storeys, folders => folders.Contains(Path.GetFileName(folder)));
        Assert.True(storey >= 0, $"{Path.GetFileName(folder)} needs a storey");
        return Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Select(file => (Path.GetFileNameWithoutExtension(file), storey, CodeOf(file)));
    }

    /// <summary>The file without its comments and plain texts.</summary>
    static string CodeOf(string file) => Regex.Replace(File.ReadAllText(file), """(\$"(?:\\.|[^"\n])*")|"(?:\\.|[^"\n])*"|//.*""", "$1");

    /// <summary>What is still to go. A line only ever gets shorter.</summary>
    const string known = """
        App: InAppPurchasesManager, TrackerManager
        App.Running: InAppPurchasesManager
        AppConfigs: StoreConfig
        Award: Consumable
        BackButtonController: AdventureModeMap, ButtonBackToMenu, LeaguesUIHomeButton, StaffWindow, StoreViewUI
        BenefitsWindow: TheVaultController
        BigWinCollectionSlideout: AdventureModeManager
        BigWinEffect: MultiplierWheelManager
        BonusVideoController: AdventureModeManager, ConsolationAwardPopup, OOCFlow
        BrightwinGame: LevelManager, PackagesManager, StoreConfig, WidgetAdditions
        ButtonAutoSpin: BrightwinJackpotManager, StaffWindow
        ButtonBackToMenu: RecoupYourLossesPopup, SpinTournament, UISimTournamentHandler
        CameraManager: CoinsEffectsManager
        ConnectionlessPopupButton: AchievementFlyout, AchievementToast, BenefitType, BigWinCollectionInfoWindow, BonusCollect, BonusPerkInfoWindow, DailyGoalsManager, DailyGoalsPopup, DoubleUpManager, LimitedTimePerksWindow, MaxBetTooltip, NotificationsUpsellPopup, OnlinePlayersPopup, PlayerLevelRewardsPopup, ProgressiveJackpotTooltip, RebuyBonusWindow, SecretGiftWindow, TheVaultWindow, UIPlayerProfileHandler, VIPTierStatusScreen, VipStatusBoostWindow, WatchVideosPopupStandalone, WeekendBenefitController, WeekendBenefitPopup
        CurrencyStatsViewGameTopUI: ConsolationAward, OOCFlow, VipHandler
        DailyReminders: SimTournamentManager
        DeeplinkComponent: SaleType
        DeeplinkDelegate: BonusWheelManager, FreeTimeBonusManager, PerkGifts, SaleType, UIPlayerProfileHandler
        DeeplinkPayload: SaleType
        DefaultDataBind: UIDataBinding
        DefaultHandler: Consumable
        DestroyOnLevelWasLoaded: SceneLoadListener
        DoubleUpManager: ReleaseEventManager, SaleType, SaleWindowManager, TimedSalesHandler
        DoubleUpOffer: CompsManager, FreeTimeBonusManager
        DoubleUpStake: SaleType
        DoubleUpState: ChallengeTracker
        DynamicCountdownLabel: BonusCollect, BonusWheelManager
        Economy: PlayerLevelUpEconomy
        Economy.SecretBonus: PlayerLevelUpEconomy
        EmailCollectionPopUp: ChallengeTracker
        FreeSpinResults: ChallengeTracker, Donations25Manager, FreeTimeBonusManager, HousePrizeManager, SaleType, SaleWindowManager, TimedSalesHandler, TournamentRounds
        Game: JackpotLevelConfig, LevelAtlasLoader
        Game.Packs: PackagesManager
        GameControlUI: OOCFlow
        GameControlUI.Spins: FreeTimeBonusManager
        GameLevelLoadLogic: InterstitialAdsManager, LevelManager, MachineStateManager_03, SlotsGameSessionEventTracker
        HelpshiftPlugin: VipHandler
        HideChildren: RoroVazezorChallengeController
        ImageRequest: Localization
        InterstitialAdsManager: AdventureModeManager, BonusWheelWindowV2
        JackPotWinEffect: ProgressiveJackpot
        KSGWrapper: LevelManager, SaleWindowManager
        LevelDefinition.Release: AdventureModeManager, LeagueExclusiveMachinesManager, VipHandler
        LevelManager.Entry: AdventureModeManager
        LoginManager: BonusWheelManager, CreditsGainedFrictionless, LoadingDialogPlugin, Localization, NativeCallbacks, TapCredits
        LuckyDay: TrackerManager
        MachineButton: LeagueExclusiveInfoPopup, LeagueExclusiveMachinesManager, MachineAdventureDisplay, VipLockedMachine
        MachineDisplayRoot_03: MachineLeagueDisplay
        MachineFavoriteButton: FavoriteGamesManager
        MachineRules: AdventureModeManager, ProgressiveJackpot
        MachineStateManager_03: LeagueExclusiveMachinesManager
        MachineStateManager_03.States: AdventureModeMachineButton, BrightwinJackpotManager, LeagueExclusiveMachinesManager, LeaguesManager, MachineAdventureDisplay, ReleaseEventManager
        MachineTypeAssetsManager: LevelManager
        MachineUnlockedShowNextWindow: LeagueExclusiveMachinesManager, SaleType, SpinTournament, TimedSalesHandler
        MainSceneLoaderWindow: LoadingDialogPlugin, TweenSlider
        MessagePopup: Localization
        NavigationTracker: MachineStateManager_03, UIPlayerProfileHandler
        NearMissPolicy: SlotsGameSessionEventTracker, StoreController
        NoConnectionPopup: Localization
        OtherWindowsManager: FullScreenManager
        PackageOffer: VipHandler
        PackagesManager: LeaguePackages, WaterfallLadder
        PerGamePrefabLoader: UIAttachToMountPoint, UIMountPoint
        Player: VipEconomy
        Player.Credits: TrackerManager, VipHandler
        Player.Server: VipProgress
        Player.Storage: VipProgress
        PlayerExperienceBar: PlayerLevelRewardTooltip, PlayerLevelUpEconomy, PlayerLevelUpFrictionless, StarLook
        PlayerFacts: AchievementLevelingManager, AdventureFacts, BrightwinJackpotManager, Donations25Manager, EventFacts, FacebookPlugin, FtuxMissionsManager, HousePrizeRecord, InsurancePolicyManager, JackpotLevels, JackpotModeRecord, LeaguesTracker, PerkFacts, ProfileStats, SocialManager, VipHandler
        PlayerProperties: MachineTotals
        PlayerProperties.Machines: FavoriteGamesManager, MachineTotals
        PlayerProperties.Server: HousePrizeRecord, ReleaseEvent
        PlayerScore.Experience: GameControlUI, SaleType, TimedSalesHandler
        PlayerScore.LevelUp: AchievementsManager, BetControls, ChallengeTracker, ClubsBonusHandler, Events, MachineUnlockedShowNextWindow, PlayerLevelUpController, PlayerLevelUpEconomy, TrackerManager
        PurchaseModel: SaleType
        PurchaseProxy: Sale, SaleType
        PurchaseSteps: CashBackController, ClubsBonusHandler, CompsManager, HousePrizeManager, InsurancePolicyManager, MultiplierWheelManager, RoroVazezorChallengeController, SalePurchases, SalesHandler, SeasonalSaleHandler, SimTourneyJackpot, TournamentResultSale, VipFeedbackPopup, VipHandler, WaterfallLadder
        QConsts: ConsolationAwardPopup, Events, OutOfCreditsMessage, ReviewPromptWindow, ShowSceneTrigger, StoreQueuePlaceHolder
        QuitGameButton: HelpshiftPlugin, TrackingComponent
        ReceiptSection: ClubManager, ClubMember, DailyClubWindow, SaleType, TimedSalesHandler
        ReelsManager.WinEffects: BigWinWheel, ClubPointsToast, PlayerLevelUpController
        RestoreProgressPopUp: Localization
        ReviewPromptManager: FreeTimeBonusManager
        SaveGameManager: Localization
        SaveProgressPopUp: FormatText, Localization, SharePlugin
        ServerHandler: VipHandler
        ServerHandler.Awards: BonusWheelManager, Consumable, GameEventsManager, PerkGifts, SaleType, StoreController, VipPrices
        SetLabelColorFromTheme: ColorTheme, SetColorFromMachineTheme
        SettingsWindow: Localization, SetLangugeFromOS, SharePlugin, UIDataBinding
        ShowSceneManager: FreeSpinUI, LevelManager, MachineLoader, MachineStateManager_03, ShowSceneTrigger, SimTournamentManager
        SimpleMessageToast: Localization
        SlotMachine: ProgressiveJackpot
        SlotMachine.Anticipation: ReelFXRoot
        SlotMachine.Jackpots: ProgressiveJackpot, SaleType, TimedSalesHandler
        SlotMachine.PayTable: Localization
        SlotMachine.Retry: ReleaseEventManager
        SlotMachine.Tokens: BetControls
        SlotsApp: AdsComponent, ChallengeTracker, DeeplinkComponent, DeeplinkPlugin, DoubleUpStake, FacebookComponent, LocalNotificationsComponent, PlayerLevelUpController, PurchasesComponent, SetLangugeFromOS, SlotsDailyGoalsComponent, SlotsNativeLeaderboardsComponent, SlotsTrackingComponent, ViralComponent
        SlotsEngine.Bets: AdsNonBuyerScore, ProgressiveJackpot, RoroVazezorChallengeController
        SlotsEngine.Entry: LevelManager, SpinTournament
        SlotsEngine.Payment: AdventureModeManager, BrightwinJackpotManager, SpinTournament, TrackerManager
        SlotsEngine.Spin: FreeTimeBonusManager, ReelsManager
        SlotsEngine.SpinEnd: AchievementsManager, AdsNonBuyerScore, AdventureModeManager, ChallengeTracker, Donations25Manager, DoubleUpState, FreeTimeBonusManager, GameControlUI, HousePrizeManager, JackpotWrapper, LeaguePoints, MachineNewTemporaryUnlock, ReleaseEventManager, SlotsGameSessionEventTracker, SpinChallenges, SpinTournament, TournamentRounds, TrackerManager
        SlotsEngine.SpinStart: FreeTimeBonusManager, JackpotWrapper, ProgressiveJackpot, ReelsManager, SlotsGameSessionEventTracker, TrackerManager, UISavedLayoutsManager
        SlotsEngine.Unseen: ReelsManager
        SlotsGameSessionEventTracker: AdventureFacts, Donations25Manager, EventFacts, FreeTimeBonusManager, FtuxMissionsManager, JackpotLevelingPopUp, JackpotLevels, LeaguesTracker
        SlotsLoader: CoinsEffectsManager, SlotsSoundsLoader
        SlotsRNGGod: RoroVazezorChallengeController
        SlotsTrackingComponent: FacebookTracker
        StorageTroublePopup: Localization
        StoreController.Packages: VipHandler
        StoreFrontWindow: ThreeHourPowerWindow
        StoreQueuePlaceHolder: OOCFlow
        StoreReceiptConsolidated: LeaguePackages
        StoreTabContentsRadio: VipPreviewer
        StoreViewUI: ThreeHourPowerWindow, VIPInfoPopup, VIPTierStatusScreen
        ToastNotificationManager: AchievementLevelBanner, ClubPointsToast, DailyGoalsBannerToast
        TrackingComponent: GameOfTheWeek, JackpotLevelingPopUp
        TrackingHandler: AdventureFacts, LeaguesManager, LeaguesTracker, PerkFacts, RecoupOffer, SaleType, VipHandler, VipTiers
        TransitionUI: LevelManager, MachineStatsCluster, ReleaseEventManager
        UIDataBinding: ClubManager
        UncollectedPrizes: BonusWheelRecord, GoalClaim, HousePrizeRecord, LeaguesManager, LevelStars, MultiplierWheelRecord, MysteryBoxRecord, PlayerLevelUpController, RoroVazezorRecord, SpinQuotaRecord, TapCredits, TournamentPrizes, VideoCoins
        UnwatchedGame: TrackerManager
        UpdateAppPrompt: Localization
        UpdatePrompt: Localization
        VexoDataHandler: SpinTournament
        VideoRewards: DailyGoalsRewardCollectPopup, FtuxMissionsRewardCollectPopup, PlayerLevelUpPopup
        Wallet: ChallengeTracker, TrackerManager
        """;
}
