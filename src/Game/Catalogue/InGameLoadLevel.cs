using System.Collections;

namespace Brightwin;

/// <summary>The tile of another machine, which leads there without the lobby in between.</summary>
public sealed class InGameLoadLevel : FrameSkipper
{
    const float PaleAlpha = 0.6f;

    /// <summary>The machine that the player has chosen last.</summary>
    static readonly PerGame<string> chosen = new("");

    /// <summary>The machine's card; pale while only a higher VIP level would open it.</summary>
    public Texture decal;

    /// <summary>Marks such a machine.</summary>
    public SceneObject VipLabel;
    public Label neededVipLevel;

    string levelNombre = "";

    public void SetLevel(string levelName)
    {
        levelNombre = levelName;
        Object.Name = "To" + levelName;
        decal.picture = levelName + "_tile";
        neededVipLevel.text = $"{Localization.Localize("vip_upper")} {LevelManager.getLevelDefinition(levelName, true)?.vipReqLevel}";
        UpdateLogic();
    }

    // a boost of the VIP level may begin or end meanwhile
    protected override void UpdateLogic()
    {
        var isOpen = isUnlockedVipMachine();
        decal.alpha = isOpen ? 1 : PaleAlpha;
        VipLabel.SetActive(!isOpen);
    }

    public bool isUnlockedVipMachine() => LevelManager.getLevelDefinition(levelNombre, true) is { IsVipLocked: false };

    public void PlaySelectedMachine()
    {
        Object.GetAbove<QueuedWindow>()?.Close();
        LoadOnceFree(levelNombre);
    }

    void OnClick()
    {
        if (isUnlockedVipMachine()) PlaySelectedMachine();
    }

    /// <summary>
    /// Goes over to another machine. While the reels turn it only stops them, and the player has to choose again; free
    /// spins and respins are played to their end first.
    /// </summary>
    public static void LoadNewMachineFromMachine(string levelName)
    {
        chosen.Value = levelName;
        if (levelName == "" || SlotMachine.Current.HasWonSpins || MachineLoader.WaitsForPack(levelName) || StopsReels()) return;

        SlotsEngine.Instance.CancelAutoAndPending();
        if (LevelManager.Instance?.Enter(levelName) == true) GameControlUI.Instance?.HideStatusBar(ToggleStatusBarBase.ControlsType.BottomStatusBar, false);
    }

    /// <summary>
    /// The same for a window that has closed by then, and for a download: nobody could choose again, so it goes on by itself after
    /// the spin and its win. A player who leaves the machine meanwhile, or chooses another one, wants that.
    /// </summary>
    public static void LoadOnceFree(string levelName)
    {
        if (!Attention.IsPlayerBusy)
        {
            LoadNewMachineFromMachine(levelName);
            return;
        }

        chosen.Value = levelName;
        if (MachineLoader.WaitsForPack(levelName)) return;
        var exit = Find.One<ButtonBackToMenu>();
        ConnectionlessPopupManager.Instance?.StartRoutine(EndAutoSpin());
        // the player may open the settings or the store meanwhile
        Attention.WhenFree(isHeld: static () => SlotsEngine.Instance.IsHeldBack, then: () =>
        {
            if (IsWanted()) LoadNewMachineFromMachine(levelName);
        });

        bool IsWanted() => exit != null && !exit.wantsToLeave && chosen.Value == levelName;

        // it would lead from one paid spin to the next, but also leads through a round that has been won
        IEnumerator EndAutoSpin()
        {
            while (FreeSpinUI.IsRoundOpen) yield return null;
            // between two spins of auto-spin a win may still be told
            if (IsWanted() && !StopsReels()) Game.StopAutoSpin();
        }
    }

    /// <summary>For what a player begins who was about to leave: no way to the lobby or to another machine goes on by itself.</summary>
    public static void StayHere()
    {
        chosen.Value = MachineLoader.Instance.machineDownloading = "";
        Find.One<ButtonBackToMenu>()?.Stay();
    }

    /// <summary>Ends auto-spin, or stops the reels if they turn; false when they stand.</summary>
    static bool StopsReels()
    {
        if (ReelsManager.Instance is not { spinState: not ReelsManager.SpinState.Idle } reels) return false;
        if (ButtonAutoSpin.Instance is { autoSpinActive: true } button) button.CancelAutoSpin();
        else reels.StopButtonPressed();
        return true;
    }
}
