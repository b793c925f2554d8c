using System.Globalization;

namespace Brightwin;

/// <summary>When and for whom the machine is open.</summary>
public sealed partial class LevelDefinition
{
    const string ReleaseFormat = "M/d/yy";

    internal static readonly QuestionTable<LevelDefinition> closedBy = new("a feature keeps a machine closed");

    /// <summary>Whether the machine may be listed and played. For one with a release date the date decides.</summary>
    public bool enabled = true;

    public bool showInLobby = true;

    /// <summary>Level of the player from which on the machine is open.</summary>
    public int unlockLevel = 1;

    /// <summary>VIP level that opens the machine whatever the player's level is.</summary>
    public int vipReqLevel;

    /// <summary>Lowest second number of the app's version that can show the machine.</summary>
    public int minimumClientVersion;

    /// <summary>Holds the place of a machine that is still to come.</summary>
    public bool isPlaceHolder;

    /// <summary>Month, day and two digits of the year, such as 12/24/26 or 12-24-26; "" or "0" = none.</summary>
    public string releaseDate = "";

    /// <summary>Month, day and year of the last day, with a time if wanted; "" or "0" = none.</summary>
    public string expirationDate = "";

    public bool isTimedRelease { get; private set; }

    public DateTime releaseDateTime { get; private set; }

    public bool isLimitedTime { get; private set; }

    public DateTime expirationDateTime { get; private set; }

    public bool IsAvailableRightNow =>
        enabled
        && App.Player.level >= unlockLevel
        && (!isTimedRelease || DateTimeCheat.UtcNow >= ShownFrom)
        && (!isLimitedTime || DateTimeCheat.UtcNow <= expirationDateTime)
        && !closedBy.IsTrueOf(this)
        && isVersionOK
        && !isPlaceHolder;

    public bool isVersionOK =>
        minimumClientVersion <= (DeviceIdPlugin.GetClientVersion().Split('.') is [_, var second, ..] && int.TryParse(second, out var version) ? version : 0);

    /// <summary>Whether the machine is still closed to the player's VIP level.</summary>
    public bool IsVipLocked => IsLockedTo(VipHandler.GetVIPLevel());

    public bool IsLockedTo(int vipLevel) => vipLevel < vipReqLevel && !App.Player.Properties.vip_unlocked_machines.Contains(levelName);

    /// <summary>The machine shows itself some days before it can be played.</summary>
    DateTime ShownFrom => releaseDateTime.AddDays(-LevelManager.DaysBeforeReleaseIsShown);

    /// <summary>Reads the dates and opens or closes the machine by them.</summary>
    public void SetupTimeDate()
    {
        isLimitedTime = StoredText.TryDate(expirationDate, out var end);
        expirationDateTime = end;

        isTimedRelease = false;
        if (releaseDate is "" or "0") return;
        isTimedRelease = DateTime.TryParseExact(releaseDate.Replace('-', '/'), ReleaseFormat, CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out var release);
        releaseDateTime = release;
        enabled = !isTimedRelease || DateTimeCheat.UtcNow > ShownFrom;
        if (!isTimedRelease) Log.Error($"LevelDefinition.SetupTimeDate(). Unable to parse releae date for machine: {displayName}");
    }
}
