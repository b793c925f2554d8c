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
        ["Catalogue", "Effects", "Levels", "Lobby", "MachineScreen", "PayTable", "Reels", "Scenes", "Services", "Store", "Ui", "Windows", "Wins"],
        ["Features"],
        ["Staff", "Start"],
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
        AdventureModeManager.Play: SlotsApp
        AdventureModeMap: SlotsApp
        App: InAppPurchasesManager
        App.Running: InAppPurchasesManager
        App.Start: BrightwinGame
        AppConfigs: GameColorTheme
        BenefitsWindow: TheVaultController
        BigWinCollectionSlideout: AdventureModeManager
        BigWinEffect: MultiplierWheelManager
        BonusVideoController: AdventureModeManager
        ButtonAutoSpin: BrightwinJackpotManager, StaffWindow
        ButtonBackToMenu: RecoupYourLossesPopup, SlotsApp, UISimTournamentHandler
        ConnectionlessPopupButton: AchievementFlyout, AchievementToast, BenefitType, BonusCollect, BonusPerkInfoWindow, DailyGoalsManager, DailyGoalsPopup, LimitedTimePerksWindow, OnlinePlayersPopup, ProgressiveJackpotTooltip, TheVaultWindow, UIPlayerProfileHandler, VIPTierStatusScreen, VipStatusBoostWindow, WeekendBenefitController, WeekendBenefitPopup
        DailyReminders: SimTournamentManager
        DeeplinkDelegate: BonusWheelManager, FreeTimeBonusManager, PerkGifts, UIPlayerProfileHandler
        DoubleUpManager: ReleaseEventManager, SaleWindowManager, TimedSalesHandler
        DoubleUpOffer: CompsManager, FreeTimeBonusManager
        DoubleUpState: ChallengeTracker
        DynamicCountdownLabel: BonusCollect, BonusWheelManager
        EmailCollectionPopUp: ChallengeTracker
        FD: UpdatePrompt
        FeatureLocker.Changes: GameLevelLoadLogic
        FreeSpinResults: ChallengeTracker, Donations25Manager, FreeTimeBonusManager, HousePrizeManager, SaleWindowManager, TimedSalesHandler, TournamentRounds
        Game: GameLevelLoadLogic, LevelAtlasLoader
        GameBackgroundSwitcher: SlotsApp
        GameColorTheme: SlotsApp
        GameControlUI: QuitGameButton
        GameControlUI.Spins: FreeTimeBonusManager
        GdprPopup: LoginManager
        HelpshiftPlugin: SlotsApp
        HideChildren: RoroVazezorChallengeController
        ImageRequest: NoConnectionPopup
        InstantiatorManager: SlotsApp
        InterstitialAdsManager: AdventureModeManager, BonusWheelWindowV2
        JackpotSync: LevelManager
        KSGWrapper: SaleWindowManager
        LevelDefinition.Release: AdventureModeManager, LeagueExclusiveMachinesManager
        LevelManager: SlotsApp
        LevelManager.Entry: AdventureModeManager
        LevelStars: SpinWheel
        LoadSceneButton: SlotsApp
        LoadTextureFromSlotsResources: SlotsApp
        MachineButton: LeagueExclusiveInfoPopup, LeagueExclusiveMachinesManager, MachineAdventureDisplay, VipLockedMachine
        MachineDisplayRoot_03: MachineLeagueDisplay
        MachineRules: AdventureModeManager
        MachineStateManager_03: LeagueExclusiveMachinesManager
        MachineStateManager_03.States: AdventureModeMachineButton, BrightwinJackpotManager, LeagueExclusiveMachinesManager, LeaguesManager, MachineAdventureDisplay, ReleaseEventManager
        MachineUnlockedShowNextWindow: LeagueExclusiveMachinesManager, TimedSalesHandler
        MonoSingletonInstantiateFromResources: SlotsApp
        NavigationTracker: SlotsApp, UIPlayerProfileHandler
        NearMissPolicy: SlotsGameSessionEventTracker, StoreController
        OOCFlow: MoreGamesBonusManager, SaleWindowManager
        PackRequest: BrightwinGame
        PackagesManager: LeaguePackages, PurchaseModel, WaterfallLadder
        PerGamePrefabLoader: SlotsApp
        Player.Storage: LoginManager, SlotsApp
        PlayerFacts: AchievementLevelingManager, AdventureFacts, BrightwinJackpotManager, Donations25Manager, EventFacts, FacebookPlugin, FtuxMissionsManager, HousePrizeRecord, InsurancePolicyManager, JackpotModeRecord, LeaguesTracker, PerkFacts, ProfileStats, SocialManager
        PlayerLevelUpController: BonusPerkAwardWindow, LoginManager, VipStatusBoostWindow
        PlayerLevelUpEconomy: BenefitType, PlayerLevelUpController, WeekendBenefitController
        PlayerProperties: MachineTotals
        PlayerProperties.Machines: FavoriteGamesManager, MachineTotals
        PlayerProperties.Server: HousePrizeRecord, ReleaseEvent
        PlayerScore.Experience: GameControlUI, TimedSalesHandler
        PlayerScore.LevelUp: AchievementsManager, BetControls, ChallengeTracker, ClubsBonusHandler, Events, MachineUnlockedShowNextWindow, PlayerLevelUpController, SaveGameManager
        ProgressiveJackpot: BenefitType, TimedSalesHandler, WeekendBenefitController
        PurchaseProxy: PurchaseSteps, Sale
        PurchasesHandler: PurchaseSteps
        ReceiptSection: ClubManager, ClubMember, DailyClubWindow, TimedSalesHandler
        ReelsManager.WinEffects: BigWinWheel, ClubPointsToast
        ReviewPromptManager: FreeTimeBonusManager
        SecretGiftIndicator: BonusPerk
        ServerHandler.Awards: BonusWheelManager, GameEventsManager, PerkGifts, StoreController
        ShowSceneManager: SimTournamentManager
        SlotMachine.Anticipation: ReelFXRoot
        SlotMachine.Jackpots: TimedSalesHandler
        SlotMachine.Retry: ReleaseEventManager
        SlotMachine.Tokens: BetControls
        SlotsEngine.Bets: AdsNonBuyerScore, RoroVazezorChallengeController
        SlotsEngine.Entry: LevelManager
        SlotsEngine.Payment: AdventureModeManager, BrightwinJackpotManager
        SlotsEngine.Spin: FreeTimeBonusManager, ReelsManager
        SlotsEngine.SpinEnd: AchievementsManager, AdsNonBuyerScore, AdventureModeManager, ChallengeTracker, Donations25Manager, DoubleUpState, FreeTimeBonusManager, GameControlUI, HousePrizeManager, JackpotWrapper, LeaguePoints, MachineNewTemporaryUnlock, ReleaseEventManager, SlotsGameSessionEventTracker, SpinChallenges, TournamentRounds
        SlotsEngine.SpinStart: FreeTimeBonusManager, JackpotWrapper, ReelsManager, SlotsGameSessionEventTracker, UISavedLayoutsManager
        SlotsEngine.Unseen: ReelsManager
        SlotsGameSessionEventTracker: AdventureFacts, Donations25Manager, EventFacts, FreeTimeBonusManager, FtuxMissionsManager, JackpotLevelingPopUp, LeaguesTracker
        SlotsGeneralSettings: SlotsApp
        SlotsRNGGod: RoroVazezorChallengeController
        SlotsSounds: SlotsApp
        SlotsSoundsLoader: SlotsApp
        SlotsTrackingComponent: FacebookTracker
        SpinTournament: LevelManager, MachineStateManager_03, SlotsApp
        StarJackpotEconomy: TimedSalesHandler
        StoreController: PurchaseSteps
        StoreFrontWindow: ThreeHourPowerWindow
        StoreReceiptConsolidated: LeaguePackages
        StoreTabContentsRadio: VipPreviewer
        StoreViewUI: ThreeHourPowerWindow, VIPInfoPopup, VIPTierStatusScreen
        ThemedColors: SlotsApp
        ToastNotificationManager: AchievementLevelBanner, ClubPointsToast, DailyGoalsBannerToast
        TrackingComponent: GameOfTheWeek, JackpotLevelingPopUp
        TrackingHandler: AdventureFacts, LeaguesManager, LeaguesTracker, PerkFacts, RecoupOffer
        TransitionUI: ReleaseEventManager
        TransitionUILoader: SlotsApp
        UIDataBinding: ClubManager
        UISimTournamentHandler: SlotsApp
        UncollectedPrizes: BonusWheelRecord, GoalClaim, HousePrizeRecord, LeaguesManager, LevelStars, MultiplierWheelRecord, MysteryBoxRecord, PlayerLevelUpController, RoroVazezorRecord, SavingAdvice, SpinQuotaRecord, TapCredits, TournamentPrizes, VideoCoins
        UnwatchedGame: ConnectionlessPopupManager
        VideoRewards: DailyGoalsRewardCollectPopup, FtuxMissionsRewardCollectPopup
        VipHandler: ChallengeTracker, MachineStateManager_03, PurchaseCommands, PurchaseModel, PurchasesHandler, SalesHandler, TimedSalesHandler, VipGifts
        VipTierPerks: PerkRecord, TimedSalesHandler
        Wallet: ChallengeTracker
        """;
}
