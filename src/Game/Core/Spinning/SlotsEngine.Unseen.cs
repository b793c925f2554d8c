namespace Brightwin;

/// <summary>Spins that the player has won and won't stay to watch: they are played and paid at once, without the reels.</summary>
public sealed partial class SlotsEngine
{
    /// <summary>Far beyond any round; a machine that never stops winning spins must not keep the game from closing.</summary>
    const int MostUnseenSpins = 5000;

    internal bool playsUnseen { get; private set; }

    /// <summary>A paid spin that has shown nothing yet and leads to nothing is stored, and is played on the next visit.</summary>
    bool WaitsForNextVisit => progress == SpinProgress.Drawn && machine is { spinType: SpinType.NORMAL, anyFeatureHit: false, jackpotHit: false }
        && !SpinScreen.boardIsSeen.IsTrue() && Prefs.GetString(prefnameBetLevel) != "";

    void PlayOutBeforeClosing()
    {
        PlayOutUnseen(SpinType.FREESPIN, SpinType.RESPIN, SpinType.BONUS);
        RoundTotal.TakeLeft(machine);
    }

    /// <summary>Ends the spin in progress and plays the waiting ones for as long as they are of these kinds.</summary>
    void PlayOutUnseen(params SpinType[] kinds)
    {
        if (machine.sampling || HasState(State.REDEEMING) || WaitsForNextVisit) return;
        using var write = Prefs.InOneWrite();
        playsUnseen = true;

        var hasWork = progress != SpinProgress.None || kinds.Contains(machine.NextToken());
        var goesOn = progress == SpinProgress.None ? Try(machine.ChooseForPlayer) : EndUnseen();

        for (var played = 0; goesOn && played < MostUnseenSpins && kinds.Contains(machine.NextToken()); played++)
        {
            cachedCredits = App.Player.credits;
            creditsSpentThisSpin = 0;
            goesOn = Draw(machine) && EndUnseen();
        }

        playsUnseen = false;
        CancelSpinInvoke();
        if (hasWork) App.Player.SaveState(true);
    }

    bool EndUnseen()
    {
        if (progress == SpinProgress.Drawn) StopReels();
        return Try(machine.ChooseForPlayer) && Settle(machine) && Try(machine.ChooseForPlayer);
    }
}
