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

    /// <summary>The reels have come to rest, and what wins is marked next.</summary>
    public const string OnSlotsEngine_Postspin = nameof(OnSlotsEngine_Postspin);

    /// <summary>The spin is paid out, and the screen begins to show its wins.</summary>
    public const string OnSlotsEngine_SpinEnded = nameof(OnSlotsEngine_SpinEnded);

    /// <summary>The wins have been shown; the next spin may begin.</summary>
    public const string OnSpinEnded = nameof(OnSpinEnded);

    // a round of free spins
    /// <summary>A round begins: its start bar comes up.</summary>
    public const string OnFreeSpinsStart = nameof(OnFreeSpinsStart);

    /// <summary>The last spin of a round is over; the results come after this.</summary>
    public const string OnFreeSpinsEnd = nameof(OnFreeSpinsEnd);

    /// <summary>The player has collected them.</summary>
    public const string OnCloseFreeSpinResults = nameof(OnCloseFreeSpinResults);

    // scenes
    /// <summary>The screen goes over to a machine.</summary>
    public const string OnLevelLoadingSoon = nameof(OnLevelLoadingSoon);

    /// <summary>The screen goes over to the lobby.</summary>
    public const string OnMenuLoadingSoon = nameof(OnMenuLoadingSoon);

    /// <summary>The screen goes over to a map.</summary>
    public const string OnOtherLevelLoadingSoon = nameof(OnOtherLevelLoadingSoon);

    /// <summary>The first lobby of this game stands.</summary>
    public const string OnLobbyLoadingComplete = nameof(OnLobbyLoadingComplete);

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

    // the store
    /// <summary>A purchase is granted; "purchase" has its record.</summary>
    public const string OnPurchaseCompleted = nameof(OnPurchaseCompleted);

    /// <summary>Nothing is bought for now; "purchase" has its record.</summary>
    public const string OnPurchaseFailed = nameof(OnPurchaseFailed);

    /// <summary>The player has left the store.</summary>
    public const string OnStoreClose = nameof(OnStoreClose);

    /// <summary>He has closed a sale's window.</summary>
    public const string OnSalesClosed = nameof(OnSalesClosed);

    /// <summary>The vault takes its share of an "amount".</summary>
    public const string IncreaseVaultPrize = nameof(IncreaseVaultPrize);
}
