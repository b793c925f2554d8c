namespace Brightwin;

/// <summary>
/// Keeps the round that waits on the disk, for the program may be killed over it. The next start pays it as closing the game would have done.
/// </summary>
public sealed partial class SlotsEngine
{
    const string RoundKey = "round_unfinished";

    internal static readonly QuestionTable playsForChallenge = new("the machine is played for a challenge");

    /// <summary>The round over which the program was killed, until it is paid.</summary>
    internal UnfinishedRound? KilledRound { get; private set; }

    /// <summary>Notes what the machine owes its player, or that it owes nothing more. In the middle of a spin what was noted before it still holds.</summary>
    internal void KeepRound(SlotMachine played)
    {
        if (played != machine || KilledRound is not null || progress != SpinProgress.None || HasState(State.SPINNING) || App.Player.IsOnlyMeasured) return;
        if (played.ToUnfinishedRound() is { } round) Prefs.SetString(RoundKey, RecordJson.Write(round, points: false));
        else if (Prefs.HasKey(RoundKey)) Prefs.DeleteKey(RoundKey);
    }

    /// <summary>Bonus spins that the player hasn't played on the machine that he leaves follow him.</summary>
    internal static void KeepLeftRound(string before, string loaded)
    {
        if (Prefs.HasKey(RoundKey)) Instance.machine.StoreState();
    }

    /// <summary>Plays and pays the round over which the program was killed, on a machine that stands as that one did.</summary>
    internal void PlayOutKilledRound()
    {
        if (KilledRound is not { } round) return;
        KilledRound = null;
        using var write = Prefs.InOneWrite();
        var (present, itsPrice) = (machine, price.Value);
        try
        {
            machine = new MachineKind(round.Type, round.Mode).Create(round.LevelName, round.Machine);
            machine.TakeUp(round);
        }
        catch (Exception e)
        {
            Log.Warn($"A round on {round.LevelName} is lost over which the program was killed: {e.Message}");
            machine = present;
            Prefs.DeleteKey(RoundKey);
            return;
        }

        price.Value = round.Price;
        using (RandomSet.Generator.Aside()) PlayOutAndTell(round.Won, round.IsLeft);
        Try(machine.Discard);
        (machine, price.Value) = (present, itsPrice);
        UnlockBetSelection();
        FollowWaitingSpin();
        // also one that the machine fails at, or it would come back for ever
        Prefs.DeleteKey(RoundKey);
    }
}
