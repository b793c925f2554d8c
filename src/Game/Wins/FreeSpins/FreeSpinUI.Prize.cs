using System.Collections;

namespace Brightwin;

/// <summary>The prize that some machines let the player uncover before the round.</summary>
public sealed partial class FreeSpinUI
{
    public bool pickedPrizeThisSpin { get; private set; }

    /// <summary>Whether the machine has such a prize.</summary>
    public bool hasPrizeSelection => Handler.HasPrizeSelection;

    /// <summary>The end of the spin waits while this is true.</summary>
    public bool isChoosingPrize { get; private set; }

    public void ShowChoosePrize()
    {
        if (chestPicker is not { } picker)
        {
            Log.Warn($"BattleArena/ChestPicker is null for a {LevelManager.CurrentLevel.machineType} reel set");
            return;
        }
        isChoosingPrize = pickedPrizeThisSpin = true;
        StartRoutine(ShowPicker(picker));
    }

    IEnumerator ShowPicker(ChestPickerUI picker)
    {
        // the symbols that bring it have been seen, unless a window lies over them
        if (IsQueueBusy) yield return AbstractWindowsManager.LetBeSeen(SecondsToStartAfterWin);
        status = FreeSpinStatus.WaitingToShowChestPicker;
        while (IsQueueBusy) yield return null;
        HideControls();
        status = FreeSpinStatus.WaitingForUserChoice;
        picker.Object.SetActive(true);
    }

    /// <summary>The prize has been uncovered.</summary>
    public void SubmitBattleArena()
    {
        isChoosingPrize = false;
        CallLater(nameof(TellStats), 0);
    }

    void TellStats() => NotificationCenter.Post(News.UpdatePlayerStats, this);
}
