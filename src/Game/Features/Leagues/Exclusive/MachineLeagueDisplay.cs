using static Brightwin.MachineStateManager_03;

namespace Brightwin;

/// <summary>What the league shows on a machine's tile: the mark of a club event, and the sign and banner of a club machine.</summary>
public sealed class MachineLeagueDisplay : MachineDisplay
{
    public SceneObject t_leagueEventUI, t_leagueExclusiveIcon, b_leagueExclusiveBanner;

    public override void onUpdate(MachineButtonState state)
    {
        var isExclusive = state is MachineButtonState.leagueExclusiveHighlighted or MachineButtonState.leagueExclusiveNormal;
        t_leagueEventUI.SetActive(state == MachineButtonState.leagueEventActive);
        t_leagueExclusiveIcon.SetActive(isExclusive && LeagueExclusiveMachinesManager.ShowIcon);
        b_leagueExclusiveBanner.SetActive(machineRoot.ShowsBanner);
    }
}

/// <summary>Tells a player without a club that a machine is for members, and leads him to the clubs.</summary>
public sealed class LeagueExclusiveInfoPopup : Component, HasEnd
{
    /// <summary>A club may take the player in meanwhile.</summary>
    public bool IsOver => LeaguesRecord.Current.IsInClub;

    internal static bool AnswerTap(MachineButton button)
    {
        var isOfTheLeague = button.machineRoot.currentState is MachineButtonState.leagueExclusiveHighlighted or MachineButtonState.leagueExclusiveNormal;
        if (!isOfTheLeague || !LeagueExclusiveMachinesManager.IsClosedToPlayer(button.machineName)) return false;
        ConnectionlessPopupManager.EnableWindow<LeagueExclusiveInfoPopup>();
        return true;
    }

    void GoToClubs()
    {
        Object.SetActive(false);
        LeaguesFlow.Open(LeaguesEntryPoint.League_Exclusive_Machine, ignoreNewcomerOpen: true);
    }
}
