namespace Brightwin;

/// <summary>What spins have won that were played out, or not yet told, as the game was closed. It is paid; the next start only tells of it.</summary>
public sealed class UnseenWins : StoredRecord<UnseenWins>
{
    [Stored("wins_unseen")] public decimal credits;

    /// <summary>What a series of respins has won so far, which is told at its end: the game may be killed before.</summary>
    [Stored("wins_of_respins")] public decimal ofRespins;

    internal static void FollowRespins(SlotsEngine engine, SlotMachine machine)
    {
        var won = machine.NextToken() == SpinType.RESPIN ? machine.totalRespinPayout - machine.streakOpeningWin : 0;
        if (App.Player.IsOnlyMeasured || machine.sampling || won == Current.ofRespins) return;
        Current.ofRespins = won;
        Current.Save();
    }
}
