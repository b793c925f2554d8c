/*
 * Takes a snapshot of the catalogue's and loader's answers about one machine and works out from it
 * whether the player may enter. Of fills the record, then asks for the temporary unlock;
 * MachineStatePayload wraps the result with the name and newness.
 */
namespace Brightwin;

/// <summary>Why a machine is closed to the player, or that it isn't.</summary>
public sealed record MachineLockedInfo
{
    public bool ComingSoon { get; init; }

    /// <summary>
    /// Only informs, like the dates and LimitedRelease: IsLocked reads ComingSoon and IsExpired
    /// instead.
    /// </summary>
    public bool TimedRelease { get; init; }

    public string ReleaseDate { get; init; } = "";

    public bool IsExpired { get; init; }

    public bool LimitedRelease { get; init; }

    public string ExpirationDate { get; init; } = "";

    public bool DownloadOnly { get; init; }

    public bool Downloaded { get; init; }

    public int UnlockLevel { get; init; }

    /// <summary>By a club, the adventure or the version of the app.</summary>
    public bool GenerallyLocked { get; init; }

    /// <summary>Open to the player's VIP level before his own has come so far.</summary>
    public bool VipEarlyUnlocked { get; init; }

    /// <summary>Open for a while.</summary>
    public bool newTemporaryUnlocked { get; private set; }

    /// <summary>
    /// A missing download, expiry or general lock closes the machine whatever else holds. An early
    /// or temporary unlock lifts only the release and level conditions: with UnlockLevel 20, a
    /// player at level 12 is locked out unless one of them is set. The player's level is read at
    /// each call, so the answer can change after the snapshot.
    /// </summary>
    public bool IsLocked =>
        (DownloadOnly && !Downloaded) || IsExpired || GenerallyLocked
        || (!VipEarlyUnlocked && !newTemporaryUnlocked && (ComingSoon || App.Player.level < UnlockLevel));

    /// <summary>
    /// Unavailability counts as a general lock only once the player has reached the unlock level;
    /// below it the level condition decides, which an early unlock can lift.
    /// </summary>
    public static MachineLockedInfo Of(LevelDefinition level)
    {
        var info = new MachineLockedInfo
        {
            ComingSoon = LevelManager.isMachineComingsoon(level),
            TimedRelease = level.isTimedRelease,
            ReleaseDate = level.releaseDate,
            IsExpired = LevelManager.isMachineExpired(level),
            LimitedRelease = level.isLimitedTime,
            ExpirationDate = level.expirationDate,
            DownloadOnly = level.downloadOnly,
            Downloaded = MachineLoader.MachineLoaded(level),
            UnlockLevel = level.unlockLevel,
            GenerallyLocked = level.IsVipLocked || (!level.IsAvailableRightNow && App.Player.level >= level.unlockLevel),
            VipEarlyUnlocked = level.vipReqLevel > 0 && !level.IsVipLocked,
        };
        info.NewTemporaryUnlocked(level.levelName);
        return info;
    }

    /// <summary>
    /// Stores the answer as well as returning it, so calling it again on an existing record can
    /// change IsLocked.
    /// </summary>
    public bool NewTemporaryUnlocked(string machineName) => newTemporaryUnlocked = MachineNewTemporaryUnlock.isNewTemporaryUnlocked(machineName);

    public override string ToString() =>
        $"[MachineLockedInfo] ComingSoon={ComingSoon}, TimedRelease={TimedRelease}, ReleaseDate={ReleaseDate}, IsExpired={IsExpired}, LimitedRelease={LimitedRelease}, "
        + $"ExpirationDate={ExpirationDate}, DownloadOnly={DownloadOnly}, Downloaded={Downloaded}, UnlockLevel={UnlockLevel},";
}

/// <summary>What a screen has to know of a machine to offer it.</summary>
public sealed record MachineStatePayload(MachineLockedInfo LockedState, bool IsNew, string machineDisplayName)
{
    public static MachineStatePayload Of(LevelDefinition level) => new(MachineLockedInfo.Of(level), LevelManager.isMachineNew(level), level.displayName);

    public override string ToString() => $"[MachineStatePayload] IsNew={IsNew}, LockedState={LockedState}";
}
