namespace Brightwin;

/// <summary>
/// What is stored of the power play. It runs for its seconds from when it was last lengthened; all other dates are the game
/// clock's local ones and only tell one day from another.
/// </summary>
sealed class PowerPlayRecord : StoredRecord<PowerPlayRecord>
{
    [Stored("LeaguesPowerPlayLengthened")] public DateTime lengthened;
    [Stored("LeaguesPowerPlayRunning")] public RunningTime running = StoredTimes.Running("LeaguesPowerPlayLengthened");

    /// <summary>The seconds that it had left then; a week at most for one that was stored without.</summary>
    [Stored("LeaguesPowerPlayLength")] public int length = 7 * 24 * 60 * 60;

    /// <summary>The seconds that were left when power play went off. They may have been bought, so they go on when it is on.</summary>
    [Stored("LeaguesPowerPlayResting")] public int resting;

    [Stored("LeaguesPowerPlayFreeExpire")] public DateTime freeExpire;

    /// <summary>Also the end of minutes that were granted.</summary>
    [Stored("LeaguesPowerPlayExtensionExpire")] public DateTime extensionExpire;

    /// <summary>Minutes that were earned, bought or granted while power play was off; they begin when it is on.</summary>
    [Stored("LeaguesPowerPlayWaitingFree")] public int waitingFree;
    [Stored("LeaguesPowerPlayWaitingExtension")] public int waitingExtension;
    [Stored("LeaguesPowerPlayWaitingGrant")] public int waitingGrant;

    [Stored("FreePowerPlayPurchaseTotalTimes")] public int FreePowerPlayPurchaseTotalTimes;
    [Stored("ExtensionPowerPlayPurchaseTotalTimes")] public int ExtensionPowerPlayPurchaseTotalTimes;

    /// <summary>When the last free one began, and the same once its day is yesterday.</summary>
    [Stored("FreePowerPlayPurchaseToday")] public DateTime FreePowerPlayPurchaseToday;
    [Stored("FreePowerPlayPurchasePreviousday")] public DateTime FreePowerPlayPurchasePreviousday;

    /// <summary>The day whose extensions are being counted.</summary>
    [Stored("ExtensionPowerPlayPurchaseToday")] public DateTime ExtensionPowerPlayPurchaseToday;
    [Stored("ExtensionPowerPlayPurchaseTotalTimesToday")] public int ExtensionPowerPlayPurchaseTotalTimesToday;
    [Stored("ExtensionPowerPlayPurchaseTotalTimesPreviousday")] public int ExtensionPowerPlayPurchaseTotalTimesPreviousday;

    [Stored("IsPopedExtensionInEventManchineOnce")] public int extensionOffered;
    [Stored("IsPopedExtensionInEventManchineOnceTime")] public DateTime extensionOfferedAt;
}
