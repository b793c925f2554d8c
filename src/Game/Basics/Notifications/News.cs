namespace Brightwin;

/// <summary>
/// The notifications that cross rooms. Each is called like the method by which its observers hear it; what stays within one
/// room is a text there.
/// </summary>
public static class News
{
    // a spin, in this order
    /// <summary>The spin is paid for and its outcome drawn; the reels don't move yet.</summary>
    public const string OnSlotsEngine_SpinStarted = nameof(OnSlotsEngine_SpinStarted);

    /// <summary>The reels turn.</summary>
    public const string OnSpinStarted = nameof(OnSpinStarted);

    /// <summary>The player has stopped the reels early.</summary>
    public const string OnSpinCancelled = nameof(OnSpinCancelled);

    /// <summary>A reel begins to stop; "reel" is its number.</summary>
    public const string OnEngineReelStopping = nameof(OnEngineReelStopping);

    /// <summary>The reels have come to rest, and what wins is marked next.</summary>
    public const string OnSlotsEngine_Postspin = nameof(OnSlotsEngine_Postspin);

    /// <summary>The spin is paid out, and the screen begins to show its wins.</summary>
    public const string OnSlotsEngine_SpinEnded = nameof(OnSlotsEngine_SpinEnded);

    /// <summary>The same for a spin that is played out without being shown.</summary>
    public const string OnSlotsEngine_SpinEndedUnseen = nameof(OnSlotsEngine_SpinEndedUnseen);

    /// <summary>The win has been named, and the balance takes it in.</summary>
    public const string OnPlayerWin = nameof(OnPlayerWin);

    /// <summary>The wins have been shown; the next spin may begin.</summary>
    public const string OnSpinEnded = nameof(OnSpinEnded);

    /// <summary>The reels have come to the next part of a spin, or can't be stopped any more.</summary>
    public const string OnSpinStateChanged = nameof(OnSpinStateChanged);

    /// <summary>Another state of the spin controller has begun or ended.</summary>
    public const string OnSlotMachineStateChanged = nameof(OnSlotMachineStateChanged);

    /// <summary>A series of respins begins or is over, on a machine that counts them in sight.</summary>
    public const string OnRespinStarted = nameof(OnRespinStarted), OnRespinEnded = nameof(OnRespinEnded);

    /// <summary>A machine's own game is over.</summary>
    public const string OnMiniGameComplete = nameof(OnMiniGameComplete);

    /// <summary>The player has won the card gamble.</summary>
    public const string OnDoubleUpWon = nameof(OnDoubleUpWon);

    // what comes before a spin
    /// <summary>Auto-spin is switched on or off.</summary>
    public const string OnAutoSpinStart = nameof(OnAutoSpinStart), OnAutoSpinEnd = nameof(OnAutoSpinEnd);

    /// <summary>Auto-spin can't go on: credits are missing, or a spin to play.</summary>
    public const string OnSlotsEngine_CancelAutospin = nameof(OnSlotsEngine_CancelAutospin);

    /// <summary>The player can't pay for the spin that he wants.</summary>
    public const string ShowOutOfCredits = nameof(ShowOutOfCredits);

    /// <summary>Another number of lines is selected.</summary>
    public const string OnLineSelectionChange = nameof(OnLineSelectionChange);

    /// <summary>The player may choose his bet again, or no more.</summary>
    public const string BetLockRefresh = nameof(BetLockRefresh);

    /// <summary>The buttons that rest during spins are to look whether they may be used.</summary>
    public const string CheckStatus = nameof(CheckStatus);

    // a round of free spins
    /// <summary>A round begins: its start bar comes up.</summary>
    public const string OnFreeSpinsStart = nameof(OnFreeSpinsStart);

    /// <summary>The player has started it.</summary>
    public const string StartFreeSpin = nameof(StartFreeSpin);

    /// <summary>The last spin of a round is over; the results come after this.</summary>
    public const string OnFreeSpinsEnd = nameof(OnFreeSpinsEnd);

    /// <summary>The player goes on from the results.</summary>
    public const string FreeSpinContinueClick = nameof(FreeSpinContinueClick);

    /// <summary>The player has collected them.</summary>
    public const string OnCloseFreeSpinResults = nameof(OnCloseFreeSpinResults);

    /// <summary>The tournament beside the reels steps back, as for a round, or returns.</summary>
    public const string OnTournamentDisable = nameof(OnTournamentDisable), OnTournamentEnable = nameof(OnTournamentEnable);

    // around the reels
    /// <summary>The reels stand, and nothing covers them any more.</summary>
    public const string OnGameSceneVisible = nameof(OnGameSceneVisible);

    /// <summary>The reels have the whole screen, or no longer.</summary>
    public const string OnFullScreenToggle = nameof(OnFullScreenToggle);

    /// <summary>The bar above the reels has gone.</summary>
    public const string OnDisplayUIElement = nameof(OnDisplayUIElement);

    /// <summary>The bar below the reels comes or goes.</summary>
    public const string OnShowBottomStatusBar = nameof(OnShowBottomStatusBar), OnHideBottomStatusBar = nameof(OnHideBottomStatusBar);

    /// <summary>The controls of the bet come or go.</summary>
    public const string OnShowBetControls = nameof(OnShowBetControls), OnHideBetControls = nameof(OnHideBetControls);

    /// <summary>Controls of the kinds in "ControlsType" come or go.</summary>
    public const string OnShowGameObject = nameof(OnShowGameObject), OnHideGameObject = nameof(OnHideGameObject);

    /// <summary>Something shows left of the reels, and what has a higher "leftUIRank" gives way; without one the place is free.</summary>
    public const string OnLeftUIUpdate = nameof(OnLeftUIUpdate);

    /// <summary>The displays of what multiplies wins are to look at it, or to show "mult".</summary>
    public const string RefreshMultiplier = nameof(RefreshMultiplier);

    /// <summary>The labels with this "VariableType" of the machine are to look at it.</summary>
    public const string UpdateLabelToMachineVariable = nameof(UpdateLabelToMachineVariable);

    /// <summary>The button of the pay table has this "color".</summary>
    public const string UpdateBackButtonColor = nameof(UpdateBackButtonColor);

    /// <summary>Something has exploded, and the screen shakes.</summary>
    public const string OnShakeUI = nameof(OnShakeUI);

    // scenes
    /// <summary>The screen goes over to a machine.</summary>
    public const string OnLevelLoadingSoon = nameof(OnLevelLoadingSoon);

    /// <summary>The screen goes over to the lobby.</summary>
    public const string OnMenuLoadingSoon = nameof(OnMenuLoadingSoon);

    /// <summary>The screen goes over to a map.</summary>
    public const string OnOtherLevelLoadingSoon = nameof(OnOtherLevelLoadingSoon);

    /// <summary>The screen goes over to the clubs.</summary>
    public const string OnClubsLoading = nameof(OnClubsLoading);

    /// <summary>The first lobby of this game stands.</summary>
    public const string OnLobbyLoadingComplete = nameof(OnLobbyLoadingComplete);

    /// <summary>The picture that covers the game's start has gone.</summary>
    public const string ShowAvailableInsurancePopup = nameof(ShowAvailableInsurancePopup);

    /// <summary>The server has said which machines are on offer.</summary>
    public const string OnLevelManagerResponse = nameof(OnLevelManagerResponse);

    /// <summary>The lobby has made the buttons of its machines.</summary>
    public const string OnMachinesCreated = nameof(OnMachinesCreated);

    /// <summary>The machines stand in their places, in the lobby or on the adventure's map.</summary>
    public const string OnMachinesRepositioned = nameof(OnMachinesRepositioned);

    /// <summary>The lobby's machines can be chosen.</summary>
    public const string OnCarouselReady = nameof(OnCarouselReady);

    /// <summary>The adventure's map stands.</summary>
    public const string OnAdventureMapOpen = nameof(OnAdventureMapOpen);

    /// <summary>The machine's reels stand.</summary>
    public const string OnReelsInitialized = nameof(OnReelsInitialized);

    /// <summary>Whoever counts something over a visit to a machine begins anew.</summary>
    public const string OnMachineVisitStarted = nameof(OnMachineVisitStarted);

    /// <summary>A window has asked the player to stay at his machine, and he leaves.</summary>
    public const string LeaveGameScene = nameof(LeaveGameScene);

    // the player
    /// <summary>The player's data have changed as a whole: at the start, with each scene and each reply of the server.</summary>
    public const string OnDataReady = nameof(OnDataReady);

    /// <summary>The server's record was ahead of this one, or is another player's, and has taken its place.</summary>
    public const string TrustingServerData = nameof(TrustingServerData);

    /// <summary>Prices, or what is for sale, have changed.</summary>
    public const string UpdateStore = nameof(UpdateStore);

    /// <summary>The server has replied; it comes after <see cref="OnDataReady"/>.</summary>
    public const string OnServerSync = nameof(OnServerSync);

    /// <summary>The player's record has taken over what the server says of it.</summary>
    public const string OnServerDataReceived = nameof(OnServerDataReceived);

    /// <summary>The player has reached a level, and his record says so already.</summary>
    public const string OnLevelUp = nameof(OnLevelUp);

    /// <summary>The win that has brought the level has been told, and the machine's screen names it.</summary>
    public const string OnLevelShown = nameof(OnLevelShown);

    /// <summary>Another bet is selected, or the next spins are given to the player at one of their own.</summary>
    public const string OnBetSelectionChange = nameof(OnBetSelectionChange);

    /// <summary>The displays of the balance are to look at it.</summary>
    public const string UpdatePlayerStats = nameof(UpdatePlayerStats);

    /// <summary>The displays of the VIP points are to look at them.</summary>
    public const string UpdatePlayerVIPBar = nameof(UpdatePlayerVIPBar);

    /// <summary>A tournament has brought an "amount" of experience.</summary>
    public const string OnExperienceWon = nameof(OnExperienceWon);

    /// <summary>The player has given his address.</summary>
    public const string OnEmailAdded = nameof(OnEmailAdded);

    /// <summary>The texts have changed, as with another language.</summary>
    public const string OnLocalize = nameof(OnLocalize);

    // features
    /// <summary>Free time can be played, or is over.</summary>
    public const string OnFreeTimeReady = nameof(OnFreeTimeReady), OnFreeTimeEnded = nameof(OnFreeTimeEnded);

    /// <summary>A perk has begun, or lasts longer.</summary>
    public const string OnPerkGranted = nameof(OnPerkGranted);

    /// <summary>A video has earned a power play of the league.</summary>
    public const string OnFreePowerPlayWatched = nameof(OnFreePowerPlayWatched);

    /// <summary>A video has earned spins of the jackpot mode.</summary>
    public const string OnVideoSpinsWatched = nameof(OnVideoSpinsWatched);

    /// <summary>The player has been told of them.</summary>
    public const string collectRewardedVideoSpins = nameof(collectRewardedVideoSpins);

    /// <summary>The player has closed the offer of credits for a video.</summary>
    public const string VideoAdsResolved = nameof(VideoAdsResolved);

    /// <summary>A window closes to which the menu of bonuses has led.</summary>
    public const string OnBonusMenuReturnCheck = nameof(OnBonusMenuReturnCheck);

    /// <summary>For staff: events begin anew, or come just before their next goal.</summary>
    public const string OnResetHack = nameof(OnResetHack), OnAlmostCompleteHack = nameof(OnAlmostCompleteHack);

    // the store
    /// <summary>A purchase begins.</summary>
    public const string OnPurchaseIntent = nameof(OnPurchaseIntent);

    /// <summary>A purchase is granted; "purchase" has its record.</summary>
    public const string OnPurchaseCompleted = nameof(OnPurchaseCompleted);

    /// <summary>The settings may offer more to one who has bought something.</summary>
    public const string PurchaseMade = nameof(PurchaseMade);

    /// <summary>Nothing is bought for now; "purchase" has its record.</summary>
    public const string OnPurchaseFailed = nameof(OnPurchaseFailed);

    /// <summary>The player has opened the store.</summary>
    public const string OnStoreOpened = nameof(OnStoreOpened);

    /// <summary>The player has left the store.</summary>
    public const string OnStoreClose = nameof(OnStoreClose);

    /// <summary>He has closed a sale's window.</summary>
    public const string OnSalesClosed = nameof(OnSalesClosed);

    /// <summary>The packs have a former price beside the present one, or no longer.</summary>
    public const string OnPromoActivated = nameof(OnPromoActivated);

    /// <summary>A window or the store, by its class in "poster", takes the taps from the screen below, or gives them back.</summary>
    public const string OnShowOtherWindowFocus = nameof(OnShowOtherWindowFocus), OnCloseOtherWindowFocus = nameof(OnCloseOtherWindowFocus);

    /// <summary>The vault takes its share of an "amount".</summary>
    public const string IncreaseVaultPrize = nameof(IncreaseVaultPrize);
}
