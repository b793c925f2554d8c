/*
 * Writes one value of SlotMachine.Current, chosen by machineVariable, into a label. All refreshes
 * go through UpdateLabel: at the start, on later enabling, at the start and end of a spin, and on
 * a notification that names this variable. The three flags govern enabling and the spin news only,
 * so the first fill and the named notification work regardless of them.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>Keeps a label in step with a value of the machine that is being played.</summary>
public sealed class SetLabelToMachineVariable : Component
{
    public MachineVariables machineVariable;
    public Label label;
    public bool refreshOnSpinStarted = true;
    public bool refreshOnSpinEnded = true;
    public bool refreshOnEnable = true;

    /// <summary>Played when the label gets another number of paying symbols.</summary>
    public Waveform? updateCountSound;

    /// <summary>
    /// Holds back the enabling that comes before OnStart, which fills the label itself.
    /// </summary>
    bool started;

    /// <summary>The two of Atlantis are for any machine whose free spins collect symbols that pay at their end.</summary>
    public enum MachineVariables
    {
        LastWin = 0,
        FreeSpinsRemaining = 1,
        FreeSpinsTotalCredits = 2,
        CreditWinningsMult = 3,
        AtlantisTotalFreespinBonusSymbols = 4,
        AtlantisTotalFreespinPayout = 5,
        FreeSpinsGained = 6,
        CreditWinningMultNoX = 7,
        LinesPlayed = 8,
        RespinsRemaining = 9,
    }

    public void UpdateLabel()
    {
        var machine = SlotMachine.Current;
        // Falling back to label.text leaves the label as it is. That happens to both Atlantis
        // values while payingSymbolsOfRound is null: the payout's guard fails and it lands in the
        // last arm. Multipliers are cut to whole numbers, so 2.5 shows as "X2".
        var text = machineVariable switch
        {
            MachineVariables.LastWin => machine.lastWin.InFull(),
            MachineVariables.FreeSpinsRemaining => machine.GetTokenCount(SpinType.FREESPIN).ToString(),
            MachineVariables.FreeSpinsTotalCredits => machine.totalFreespinPayout.InFull(),
            MachineVariables.CreditWinningsMult => "X" + (int)machine.shownMultiplier,
            MachineVariables.AtlantisTotalFreespinBonusSymbols => machine.payingSymbolsOfRound?.ToString() ?? label.text,
            MachineVariables.AtlantisTotalFreespinPayout when machine.payingSymbolsOfRound is not null =>
                machine.totalFreespinPayout.ToString(CultureInfo.InvariantCulture),
            MachineVariables.FreeSpinsGained => "+" + machine.freespinsGained,
            MachineVariables.CreditWinningMultNoX => ((int)machine.shownMultiplier).ToString(),
            MachineVariables.LinesPlayed => machine.linesPlayed.ToString(),
            MachineVariables.RespinsRemaining => machine.GetTokenCount(SpinType.RESPIN).ToString(),
            _ => label.text,
        };
        // Must come before the assignment below, as it compares with the old text: going from 6 to
        // 7 plays the sound, 7 to 7 is silent.
        if (machineVariable == MachineVariables.AtlantisTotalFreespinBonusSymbols && text != label.text)
            SlotsSoundManager.PlaySound(updateCountSound, SoundCaps.Feature, false);
        label.text = text;
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded, News.UpdateLabelToMachineVariable);

    protected override void OnStart()
    {
        started = true;
        UpdateLabel();
    }

    protected override void OnEnable()
    {
        if (started && refreshOnEnable) UpdateLabel();
    }

    void OnSpinStarted()
    {
        if (refreshOnSpinStarted) UpdateLabel();
    }

    void OnSpinEnded()
    {
        if (refreshOnSpinEnded) UpdateLabel();
    }

    void UpdateLabelToMachineVariable(Notification notification)
    {
        // The data must hold the enum value itself; a plain number, another variable or no data at
        // all is ignored.
        if (notification.data?.GetValueOrDefault("VariableType") is MachineVariables changed && changed == machineVariable) UpdateLabel();
    }
}
