/*
 * Registers the features that decide a machine's state in the lobby, whether it goes last, who
 * answers a tap on it and whether it is for clubs only.
 */
namespace Brightwin;

/// <summary>What a machine is for the player: each feature that marks or locks machines has its line.</summary>
static class LobbyRules
{
    public static void Fill()
    {
        // The level lock stands last, below the event, adventure, league and VIP rules; keep that
        // order when adding a rule.
        MachineStateManager_03.stateRules.Fill(
            MachineStateManager_03.ComingSoon,
            MachineStateManager_03.NewlyReleased,
            ReleaseEventManager.HostsReleaseEvent,
            MachineAdventureDisplay.OfTheAdventure,
            LeagueExclusiveMachinesManager.OfTheLeague,
            MachineStateManager_03.OfAVipLevel,
            MachineStateManager_03.LockedByLevel);

        MachineStateManager_03.hasClubEvent.Fill(LeagueExclusiveMachinesManager.HasEventInFront);

        MachineStateManager_03.goesLast.Fill(AdventureModeMachineButton.GoesLast);

        MachineButton.answeredBy.Fill(
            LeagueExclusiveInfoPopup.AnswerTap,
            MachineAdventureDisplay.AnswerTap,
            VipLockedMachine.AnswerTap);

        MachineUnlockedShowNextWindow.forClubsOnly.Fill(LeagueExclusiveMachinesManager.IsClosedToPlayer);
    }
}
