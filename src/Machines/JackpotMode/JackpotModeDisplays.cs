using System.Numerics;
using static Brightwin.Machines.AdsJackpotSlotMachine;

namespace Brightwin.Machines;

/// <summary>The mode's symbols outside its reels, where the machine's own pictures may not be loaded.</summary>
static class JackpotModeSprites
{
    public static string Of(string symbol) => "jackpot_mode_" + symbol;
}

/// <summary>What a board full of stars would pay. One that was won stands there until the player has been told of it.</summary>
public sealed class BrightwinJackpotTopNumber : FrameSkipper
{
    public Label jackpotAmount;

    protected override void UpdateLogic()
    {
        if (SlotMachine.Current is not AdsJackpotSlotMachine machine) return;
        var isBeingTold = machine.numScatterSymbols == maxScatters && ReelsManager.Instance is { IsPlayingSpin: true };
        jackpotAmount.ShowAmount(isBeingTold ? machine.scatterCreditValue : machine.getScatterPayoutForCount(maxScatters));
    }
}

/// <summary>The jackpot of one gem. It lights up when it is won, and shows what it has paid until the next spin.</summary>
public sealed class BrightwinJackpotFiveOfaKindJackpot : FrameSkipper
{
    public string symbol = "";
    public Label amount;
    public SceneObject light;

    static AdsJackpotSlotMachine? Machine => SlotMachine.Current as AdsJackpotSlotMachine;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSpinStarted), nameof(OnSlotsEngine_Postspin));

    // the mode's jackpots stand where the rail's bars would
    protected override void OnStart() => GameControlUI.Instance?.HideStatusBar(ToggleStatusBarBase.ControlsType.LeftStatusBar, setAsLocked: true);

    protected override void UpdateLogic()
    {
        if (!light.ActiveSelf && Machine is { } machine) amount.ShowAmount(machine.GetJackpotValue(symbol));
    }

    void OnSpinStarted() => light.SetActive(false);

    void OnSlotsEngine_Postspin()
    {
        if (Machine is not { } machine || machine.winningJackpots.IndexOf(symbol) is not (>= 0 and var win)) return;
        light.SetActive(true);
        amount.ShowAmount(machine.lineCreditValues[win]);
    }
}

/// <summary>The mode's tile in the lobby, which shows its seven jackpots in turn.</summary>
public sealed class BrightwinJackpotMachineButton : FrameSkipper
{
    /// <summary>A tap after a longer drag, in pixels, was none.</summary>
    const float AccidentalDrag = 16;

    public Label jackpotLabel, spinsLabel;
    public Sprite symbol;

    int numberIndex;
    Vector2 dragged;

    protected override void UpdateLogic()
    {
        numberIndex = (numberIndex + 1) % JackpotSymbols.Count;
        jackpotLabel.ShowAmount(GetJackpotCurrentAmount(numberIndex));
        symbol.sprite = JackpotModeSprites.Of(JackpotSymbols[numberIndex]);
        spinsLabel.text = Localization.Format("spins_colon_upper", App.Player.AdsSpins);
    }

    void OnPress(bool isHeld)
    {
        if (isHeld) dragged = default;
    }

    void OnDrag(Vector2 way) => dragged += way;

    void OnClick()
    {
        if (dragged.Length() <= AccidentalDrag) MachineStateManager_03.Instance?.RunLaunchLevelCoroutine(BrightwinJackpotManager.LevelName, Object);
    }
}
