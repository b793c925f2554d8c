using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>
/// Lets the player uncover the prize that comes with free spins: a chest to tap. It decides nothing, for the machine has
/// drawn the prize already.
/// </summary>
public sealed class ChestPickerUI : Component
{
    const float SecondsUntilTap = 1, FadeInSeconds = 2, SecondsToShow = 0.4f, SecondsOpen = 12;

    /// <summary>From the moment at which the chest begins to go until it has gone.</summary>
    const float FadeOutSeconds = 0.8f;

    /// <summary>Prizes wait here, far below the chest.</summary>
    static readonly Vector3 parked = new(0, -512, 0);

    public Panel panel;
    public Button? skipButton;

    public Waveform? appearSound, openSound, showContentsSound;
    public float appearSoundDelay = 0.1f;
    public float showContentsSoundDelay = 0.2f;

    PrizeChest3DController? chest;
    Voice? fanfare;
    ChestPickerQueueOccupier? chestPickerQueueOccupier;

    public bool HasChest => chest != null;

    /// <summary>Takes a new chest.</summary>
    public void Setup(PrizeChest3DController newChest)
    {
        chest = newChest;
        ClickListener.Of(chest.treasureButton.Object).OnClick.Add(OnChestClick);
        chest.treasureButton.Enabled = false;
        Reset();
    }

    protected override void OnEnable()
    {
        CancelCalls();
        CallLater(nameof(TreasureButtonEnabled), SecondsUntilTap);
        CallLater(nameof(PlayAppearSound), appearSoundDelay);
        panel.alpha = 0;
        panel.Object.FadeTo(1, FadeInSeconds).Ease(Ease.Linear);
        skipButton?.Object.SetActive(false);
        chestPickerQueueOccupier = ConnectionlessPopupManager.EnableWindow<ChestPickerQueueOccupier>();
    }

    void TreasureButtonEnabled()
    {
        if (chest != null) chest.treasureButton.Enabled = true;
    }

    void PlayAppearSound() => SlotsSoundManager.PlaySound(appearSound, SoundCaps.Feature, false);

    void PlayContentsSound() => SlotsSoundManager.PlaySound(showContentsSound, SoundCaps.Feature, false);

    void OnChestClick()
    {
        if (chest is not { treasureButton.Enabled: true }) return;
        chest.treasureButton.Enabled = false;
        skipButton?.Object.SetActive(true);
        chest.Open();
        Play();
    }

    void Play()
    {
        var machine = SlotMachine.Current;
        if (GameLevelLoadLogic.InGame) TotalTreasureSetup(machine.freespinPrize, machine.freespinsGained, machine.freespinPrizeMult);
        fanfare = SlotsSoundManager.PlayCappedSFX(openSound, SoundCaps.Feature, pitch: 1);
        CallLater(nameof(PlayContentsSound), showContentsSoundDelay);
        CallLater(nameof(CloseWindow), SecondsOpen);
    }

    /// <summary>Writes the prizes and lets those that were won come out.</summary>
    public void TotalTreasureSetup(decimal chips, int spins, int multi)
    {
        var treasures = chest!.treasures;
        treasures[0].SetLabel("+" + chips.InFull());
        treasures[1].SetLabel("+" + spins);
        treasures[2].SetLabel(multi + "X");
        StartRoutine(RewardsToShow([chips > 0, spins > 0, multi > 1]));
    }

    IEnumerator RewardsToShow(bool[] shown)
    {
        yield return Wait.Seconds(SecondsToShow);
        for (var i = 0; i < shown.Length; i++) chest!.treasures[i].Object.SetActive(shown[i]);
        chest!.contentsGrid.Reposition();
    }

    /// <summary>SKIP goes together with the chest.</summary>
    public void FadeOut() => panel.Object.FadeTo(0, FadeOutSeconds).Ease(Ease.Linear);

    /// <summary>Ends the pick; the round goes on.</summary>
    public void CloseWindow()
    {
        CancelCalls();
        FreeSpinUI.Instance?.SubmitBattleArena();
        Object.SetActive(false);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        // SKIP leads to the win, which has its own sound
        fanfare?.FadeOut(SlotsSoundManager.FanfareFade);
        panel.Object.StopTweens();
        Reset();
        chest = null;
        if (Quitting.HasBegun) return;

        HandBack();
        FreeQueue();
    }

    // it may still wait for its turn, and would then come up after the chest has gone
    void FreeQueue()
    {
        if (chestPickerQueueOccupier == null) return;
        AbstractWindowsManager.Instance?.RemoveFromQueue(chestPickerQueueOccupier.Object);
        chestPickerQueueOccupier.Object.SetActive(false);
    }

    static void HandBack()
    {
        if (FreeSpinUI.Instance is not { } round) return;
        if (round.isChoosingPrize)
        {
            round.SubmitBattleArena();
            Log.Warn("Error: ChestPickerUI was closed when isChoosingPrize was true. This shouldn't happen but is possibly causing a known timing fault.");
        }
        if (SlotMachine.Current.NextToken() == SpinType.FREESPIN) return;
        round.SetFreeSpinStatus(FreeSpinStatus.Disabled);
        FreeSpinUI.ShowControls();
    }

    void Reset()
    {
        if (chest == null) return;
        foreach (var treasure in chest.treasures)
        {
            treasure.Object.LocalPosition = parked;
            treasure.Object.SetActive(false);
        }
    }
}

/// <summary>An empty window that keeps all others waiting while the chest is up.</summary>
[ShowsNothing]
public sealed class ChestPickerQueueOccupier : Component;
