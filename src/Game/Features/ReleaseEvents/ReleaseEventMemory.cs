namespace Brightwin;

/// <summary>Keeps the player's progress in an event on his record, where the server's copy meets it.</summary>
static class ReleaseEventMemory
{
    public static void ReleaseEventUpdate(this PlayerProperties player, ReleaseEvent current)
    {
        (player.releaseEventId, player.releaseEventMachineName) = (current.eventID, current.machineName);
        (player.releaseEventWinnings, player.releaseEventPaidLevel, player.releaseEventRewardCollected) = (current.myTotalWinnings, current.paidLevel, current.isRewardCollected);
    }

    /// <summary>Gives an event the progress that was made in it. An earlier event on the same machine has none for it.</summary>
    public static void ReleaseEventLoad(this PlayerProperties player, ReleaseEvent current)
    {
        if (player.releaseEventMachineName == current.machineName && (player.releaseEventId == current.eventID || player.releaseEventId == -1))
        {
            (current.myTotalWinnings, current.isRewardCollected) = (player.releaseEventWinnings, player.releaseEventRewardCollected);
            current.paidLevel = Math.Max(player.releaseEventPaidLevel, current.myFortuneLevel);
        }
        player.ReleaseEventUpdate(current);
    }
}
