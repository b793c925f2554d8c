using System.Collections;

namespace Brightwin;

/// <summary>The way through the round.</summary>
public sealed partial class FreeSpinUI
{
    const float SecondsToStart = 0.2f, SecondsToStartAfterWin = 0.8f, SecondsToEnd = 0.2f, SecondsToEndAfterWin = 3.2f, SecondsToFirstSpin = 1;

    bool isStarting;
    SpinHold? startingAgain, ending;
    Voice? fanfare;

    /// <summary>Whether the start window shows again within a running round.</summary>
    public bool isRetrigger { get; private set; }

    /// <summary>Whether the player has won free spins or respins that he has yet to see to their end. What leads away from the machine waits for that.</summary>
    public static bool IsRoundOpen => Instance is { Running: true } round
        && (round.status != FreeSpinStatus.Disabled || SlotMachine.Current.HasWonSpins || IsWonRoundToCome);

    /// <summary>Whether no free spin or respin runs or waits. The results of a round may still show.</summary>
    public static bool IsRoundAtRest => !SlotMachine.Current.HasWonSpins && !slotsEngine.HasState(SlotsEngine.State.RESPIN)
        && Instance is not { status: not (FreeSpinStatus.Disabled or FreeSpinStatus.Ended) };

    /// <summary>From the player's start to the payout of the last free spin, also between two of them; and from a spin that wins respins to the last of those.</summary>
    public static bool IsRoundPlaying => Instance is { Running: true } round
        && (round.isStarting || round.status == FreeSpinStatus.InProgress || (round.status is FreeSpinStatus.Disabled or FreeSpinStatus.WaitingForUserToStartFreespins && SlotMachine.Current.NextToken() == SpinType.RESPIN));

    /// <summary>The round's choice, start or results show, or are about to.</summary>
    internal static bool IsWindowDue => Instance is { status: not (FreeSpinStatus.Disabled or FreeSpinStatus.InProgress) };

    /// <summary>The machine notes until its next spin that this one has won a round; it may have ended by then, or been a pick of prizes.</summary>
    static bool IsWonRoundToCome => SlotMachine.Current.freespinFeatureTriggered
        && slotsEngine.HasState(SlotsEngine.State.SPINNING | SlotsEngine.State.REDEEMING | SlotsEngine.State.OVERLAY);

    /// <summary>Whether other windows are on their turn.</summary>
    static bool IsQueueBusy => AbstractWindowsManager.Instance is { IsEmpty: false };

    /// <summary>Opens a round that a spin has won.</summary>
    public void ShowFreeSpinWindow()
    {
        isRetrigger = false;
        Handler.OpenRound();
    }

    /// <summary>Announces the round, and waits for the player to start it.</summary>
    /// <param name="openFirst">Opens a window of the machine's own that comes before it, once the spin's win has been seen.</param>
    public void ShowStartWindow(Action? openFirst = null)
    {
        var delay = SlotMachine.Current.finalCreditPayout == 0 ? SecondsToStart : SecondsToStartAfterWin;
        StartRoutine(yieldFreeSpinWindow(delay, openFirst));
        RefreshStarsInBar();
    }

    /// <summary>
    /// Makes a round of the respins that come next by themselves: the bars go away, and the results follow the payout of the last.
    /// </summary>
    public void BeginStreak()
    {
        HideControls();
        HoldBalance(true);
        if (status == FreeSpinStatus.Disabled) status = FreeSpinStatus.WaitingForUserToStartFreespins;
    }

    /// <summary>Begins a round that nothing else would start, such as a replayed streak: it spins as soon as it can.</summary>
    public void StartWithoutWindow()
    {
        slotsEngine.RemoveOverlay(ReelsManager.Ending);
        BeginStreak();
        StartRoutine(PressSpinWhenFree());
    }

    // a press that the controller refuses would never come again
    IEnumerator PressSpinWhenFree()
    {
        while (slotsEngine.IsHeldBack) yield return null;
        slotsEngine.PlayerPressSpinButton();
    }

    IEnumerator yieldFreeSpinWindow(float delay, Action? openFirst)
    {
        status = FreeSpinStatus.WaitingToShowFreeSpinStart;
        using (slotsEngine.HoldSpin("FreeSpinUI.WaitingForFreeSpinStart"))
        {
            // by a routine of its own: should it fail, the player can start the round all the same
            yield return StartRoutine(LeadToStartWindow(delay, openFirst));
            // the fanfare speaks alone; one that plays as music rings out
            SlotsSoundManager.StopConnection();
            OpenStartBar();
        }
        NotificationCenter.Post(News.OnFreeSpinsStart);
        NotificationCenter.Post(News.OnTournamentDisable);
        CallLater(nameof(PlayFreeSpinSoundDelayed), 0.2f);
        status = FreeSpinStatus.WaitingForUserToStartFreespins;
    }

    IEnumerator LeadToStartWindow(float delay, Action? openFirst)
    {
        var isReplay = SlotMachine.Current.freespinRetryCount > 0;
        var controls = isReplay ? StartRoutine(ShowControlsUnderWindow()) : null;
        // the symbols that bring it have been seen, unless a window lies over them; nothing on the board brings a replay
        yield return AbstractWindowsManager.LetBeSeen(isReplay ? SecondsToStart : IsQueueBusy ? SecondsToStartAfterWin : delay);
        // the balance counts in sight, also what a new level's window pays
        while (WinTelling.IsOn || IsQueueBusy) yield return null;

        StopRoutine(controls);
        // the round begins on the same board, and what this spin has won must not blink out of that
        ReelsManager.Instance?.StopAllBlinks();
        HideControls();
        openFirst?.Invoke();
        yield return null;
        while (IsQueueBusy) yield return null;

        // it is asked for again should the queue drop it unanswered
        while (Handler.AwaitsChoice)
        {
            SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
            Handler.OfferChoice();
            yield return null;
            while (IsQueueBusy) yield return null;
        }
    }

    /// <summary>A replay begins with the controls still away. What has waited for the end of the round before it must be seen to be paid.</summary>
    static IEnumerator ShowControlsUnderWindow()
    {
        while (!AbstractWindowsManager.CoversScene) yield return null;
        ShowControls();
    }

    void OpenStartBar()
    {
        if (freeSpinStartBar == null)
        {
            Log.Error($"No Free Spin Start Bar... Add it to the {SlotMachine.Current.type} MachineTypeDefinition.");
            return;
        }

        freeSpinStartBar.SetSpinsStartLabel(Handler.StartText(SlotMachine.Current.GetTokenCount(SpinType.FREESPIN)));
        AbstractWindowsManager.Instance?.AddToQueue(freeSpinStartBar.Object);
    }

    /// <summary>Shows the start window again within a running round, for machines whose start bar closes itself.</summary>
    public void RetriggerFreeSpin()
    {
        isRetrigger = true;
        slotsEngine.HoldSpin(ref startingAgain, "FreeSpinUI.WaitingForRetriggerFreeSpinStart");
        StartRoutine(StartAgain());
    }

    IEnumerator StartAgain()
    {
        // the window would cover what the symbols themselves pay
        while (WinTelling.IsOn) yield return null;
        PlayFanfare(MachineSoundNormalType.freespinsStart);
        OpenStartBar();
    }

    /// <summary>The start window within a running round has been seen: the round goes on.</summary>
    public void EndRetrigger()
    {
        startingAgain?.Dispose();
        if (SlotMachine.Current.NextToken() == SpinType.FREESPIN) PlayFreeSpinMusic();
    }

    /// <summary>Goes on with a round that a feature has interrupted, and after whose respins no spin comes by itself.</summary>
    public void ResumeRound()
    {
        PlayFreeSpinMusic();
        StartRoutine(PressUnlessSpun(SlotMachine.Current.GetTokenCount(SpinType.FREESPIN)));
    }

    // auto-spin may come first, and a late press would then pay for a spin after the round
    static IEnumerator PressUnlessSpun(int waiting)
    {
        while (SlotMachine.Current.GetTokenCount(SpinType.FREESPIN) == waiting && slotsEngine.IsHeldBack) yield return null;
        if (SlotMachine.Current.GetTokenCount(SpinType.FREESPIN) == waiting) slotsEngine.PlayerPressSpinButton();
    }

    public void OnStartFreeSpinPressed() => StartFreeSpin();

    /// <summary>Starts the round as soon as nothing holds the spin controller any more, for an early press would seem lost.</summary>
    public static IEnumerator StartWhenFree()
    {
        while (SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY)) yield return null;
        Instance?.StartFreeSpin();
    }

    /// <summary>Starts the round; while anything else holds the spin controller, or another machine is being entered, the press is ignored.</summary>
    public void StartFreeSpin()
    {
        SlotsSoundManager.reels.StopSpinLongerLoop();
        if (isStarting || slotsEngine.IsEntering || slotsEngine.HasState(SlotsEngine.State.OVERLAY)) return;

        freeSpinStartBar?.CloseAnimation();
        // the round has music of its own
        CancelCalls(nameof(PlayFreeSpinSoundDelayed));
        fanfare?.FadeOut(SlotsSoundManager.FanfareFade);
        NotificationCenter.Post(News.StartFreeSpin);
        HoldBalance(true);
        SpinHUDSetActive(true);
        // at once: the bar still has the total of the last round
        UpdateFreeSpinsPayout();
        UpdateFreeSpinsRemaining();
        respinLockedSymbolsIndicator?.InitializeFreeGameDisplay();
        PlayFreeSpinMusic();
        freeSpinStatusUI?.Show();
        Screen.KeepAwake(this, true);
        StartRoutine(PressFirstSpin());
        Handler.RoundStarted();
    }

    IEnumerator PressFirstSpin()
    {
        isStarting = true;
        yield return Wait.Seconds(SecondsToFirstSpin);
        // a press that the controller refuses would never come again
        while (slotsEngine.IsHeldBack) yield return null;

        isStarting = false;
        status = FreeSpinStatus.InProgress;
        slotsEngine.PlayerPressSpinButton();
    }

    /// <summary>Ends the round after its last spin.</summary>
    public void EndFreeSpin() => StartRoutine(EndFreeSpinDelayed());

    IEnumerator EndFreeSpinDelayed()
    {
        slotsEngine.HoldSpin(ref ending, "FreeSpinUI.EndFreeSpinDelayed");
        var won = SlotMachine.Current.finalCreditPayout > Handler.WinToldLater;
        if (won) ReelsManager.Instance?.AddExtraWaitTimeAfterResults(SecondsToEndAfterWin);
        yield return Wait.Seconds(won ? SecondsToEndAfterWin : SecondsToEnd);

        PlayMachineMusic();
        // by a routine of its own: should it fail, the results come all the same
        yield return StartRoutine(Handler.BeforeResults());
        // a round without results is over right away, so this comes before them
        status = FreeSpinStatus.Ended;
        Screen.KeepAwake(this, false);
        Handler.CloseRound();
        NotificationCenter.Post(News.OnFreeSpinsEnd);
        NotificationCenter.Post(News.OnTournamentEnable);
    }

    /// <summary>Where it plays already, as at the results of a streak, it goes on.</summary>
    public static void PlayMachineMusic()
    {
        var level = LevelManager.currentLevelName;
        if (SlotsSoundManager.GetCurrentSoundConnection()?.levelName == level) return;
        if (SlotsSoundManager.SoundConnectionsContainsThisLevel(level) >= 0) SlotsSoundManager.PlayConnection(level, false, 0);
        else SlotsSoundManager.StopMusic();
    }

    /// <inheritdoc cref="PlayMachineMusic"/>
    public void PlayFreeSpinMusic()
    {
        var song = SlotsSoundManager.GetMachineSound(MachineSoundNormalType.freeSpinsMusic);
        if (SlotsSoundManager.GetCurrentSong() != song) SlotsSoundManager.Play(song, loop: true);
    }

    /// <summary>Plays the song of the round while it runs, else that of the machine.</summary>
    public static void PlayMusic()
    {
        if (Instance is { status: FreeSpinStatus.InProgress } round) round.PlayFreeSpinMusic();
        else PlayMachineMusic();
    }

    /// <summary>Plays a fanfare of the machine in place of the music, which comes back after it.</summary>
    public static void PlayFanfare(MachineSoundNormalType type) => SlotsSoundManager.PlayMachineSoundImmediately(type, false, BringMusicBack);

    static void BringMusicBack()
    {
        if (Instance is { Running: true, status: not (FreeSpinStatus.WaitingToShowFreeSpinStart or FreeSpinStatus.WaitingForUserToStartFreespins) }) PlayMusic();
    }

    public void PlayFreeSpinSoundDelayed()
    {
        var clip = SlotsSoundManager.GetMachineSound(MachineSoundNormalType.freeSpinsStartSound) ?? SlotsSoundManager.rewards.freeSpinsStartSound;
        fanfare = SlotsSoundManager.PlayCappedSFX(clip, SoundCaps.Win, pitch: 1);
    }
}
