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
    static readonly string[] members = ["Message", "NotificationType", "Profile", "Tracker", "VipLevel", "WallPost", "WindowBackground"];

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
        BenefitsWindow: TheVaultController
        BigWinCollectionSlideout: AdventureModeManager
        BigWinEffect: MultiplierWheelManager
        BonusVideoController: AdventureModeManager
        ButtonAutoSpin: BrightwinJackpotManager, StaffWindow
        ButtonBackToMenu: UISimTournamentHandler
        ConnectionlessPopupButton: AchievementFlyout, AchievementToast, BenefitType, BonusCollect, BonusPerkInfoWindow, DailyGoalsManager, DailyGoalsPopup, LimitedTimePerksWindow, OnlinePlayersPopup, ProgressiveJackpotTooltip, TheVaultWindow, UIPlayerProfileHandler, VIPTierStatusScreen, VipStatusBoostWindow, WeekendBenefitController, WeekendBenefitPopup
        DailyReminders: SimTournamentManager
        DoubleUpManager: ReleaseEventManager, SaleWindowManager, TimedSalesHandler
        DoubleUpOffer: CompsManager, FreeTimeBonusManager
        DoubleUpState: ChallengeTracker
        DynamicCountdownLabel: BonusCollect, BonusWheelManager
        EmailCollectionPopUp: ChallengeTracker
        FreeSpinResults: ChallengeTracker, Donations25Manager, SaleWindowManager, TimedSalesHandler
        GameControlUI.Spins: FreeTimeBonusManager
        HideChildren: RoroVazezorChallengeController
        ImageRequest: NoConnectionPopup
        InterstitialAdsManager: AdventureModeManager
        JackpotSync: LevelManager
        LevelDefinition.Release: AdventureModeManager, LeagueExclusiveMachinesManager
        LevelManager.Entry: AdventureModeManager
        LevelStars: SpinWheel
        MachineButton: LeagueExclusiveInfoPopup, LeagueExclusiveMachinesManager, MachineAdventureDisplay, VipLockedMachine
        MachineDisplayRoot_03: MachineLeagueDisplay
        MachineRules: AdventureModeManager
        MachineStateManager_03: LeagueExclusiveMachinesManager
        MachineStateManager_03.States: AdventureModeMachineButton, BrightwinJackpotManager, LeaguesManager
        MachineUnlockedShowNextWindow: LeagueExclusiveMachinesManager, TimedSalesHandler
        NavigationTracker: UIPlayerProfileHandler
        NearMissPolicy: SlotsGameSessionEventTracker, StoreController
        OOCFlow: MoreGamesBonusManager, SaleWindowManager
        PlayerFacts: BrightwinJackpotManager, FacebookPlugin, HousePrizeRecord, JackpotModeRecord, SocialManager
        PlayerLevelUpController: BonusPerkAwardWindow, VipStatusBoostWindow
        PlayerLevelUpEconomy: BenefitType, PlayerLevelUpController, WeekendBenefitController
        PlayerProperties: MachineTotals
        PlayerProperties.Machines: FavoriteGamesManager, MachineTotals
        PlayerProperties.Server: HousePrizeRecord, ReleaseEvent
        PlayerScore.Experience: GameControlUI, TimedSalesHandler
        PlayerScore.LevelUp: BetControls, ChallengeTracker, Events, MachineUnlockedShowNextWindow, PlayerLevelUpController, SaveGameManager
        ProgressiveJackpot: BenefitType, TimedSalesHandler, WeekendBenefitController
        PurchaseProxy: Sale
        ReceiptSection: ClubManager, ClubMember, DailyClubWindow, TimedSalesHandler
        ReelsManager.WinEffects: ClubPointsToast
        ReviewPromptManager: FreeTimeBonusManager
        SecretGiftIndicator: BonusPerk
        ServerHandler.Awards: BonusWheelManager, GameEventsManager, PerkGifts, StoreController
        ShowSceneManager: SimTournamentManager
        SlotMachine.Anticipation: ReelFXRoot
        SlotMachine.Jackpots: TimedSalesHandler
        SlotMachine.Retry: ReleaseEventManager
        SlotMachine.Tokens: BetControls
        SlotsEngine.Bets: RoroVazezorChallengeController
        SlotsEngine.Entry: LevelManager
        SlotsEngine.Payment: BrightwinJackpotManager
        SlotsEngine.Spin: FreeTimeBonusManager, ReelsManager
        SlotsEngine.SpinEnd: ChallengeTracker, GameControlUI, JackpotWrapper, MachineNewTemporaryUnlock
        SlotsEngine.SpinStart: FreeTimeBonusManager, JackpotWrapper, ReelsManager
        SlotsEngine.Unseen: ReelsManager
        SlotsGameSessionEventTracker: FreeTimeBonusManager, JackpotLevelingPopUp
        SlotsRNGGod: RoroVazezorChallengeController
        SlotsTrackingComponent: FacebookTracker
        SpinTournament: LevelManager, MachineStateManager_03
        StarJackpotEconomy: TimedSalesHandler
        StoreFrontWindow: ThreeHourPowerWindow
        StoreReceiptConsolidated: LeaguePackages
        StoreTabContentsRadio: VipPreviewer
        StoreViewUI: ThreeHourPowerWindow, VIPInfoPopup, VIPTierStatusScreen
        ToastNotificationManager: AchievementLevelBanner, ClubPointsToast, DailyGoalsBannerToast
        TrackingComponent: GameOfTheWeek, JackpotLevelingPopUp
        TrackingHandler: LeaguesManager, PerkFacts
        TransitionUI: ReleaseEventManager
        UIDataBinding: ClubManager
        UncollectedPrizes: BonusWheelRecord, GoalClaim, HousePrizeRecord, LeaguesManager, LevelStars, MultiplierWheelRecord, MysteryBoxRecord, PlayerLevelUpController, RoroVazezorRecord, SavingAdvice, SpinQuotaRecord, TapCredits, TournamentPrizes, VideoCoins
        UnwatchedGame: ConnectionlessPopupManager
        VipHandler: ChallengeTracker, MachineStateManager_03, PurchasesHandler, SalesHandler, TimedSalesHandler, VipGifts
        VipTierPerks: PerkRecord, TimedSalesHandler
        Wallet: ChallengeTracker
        """;
}
