namespace Brightwin;

/// <summary>Keeps a label in step with a value of the machine that is being played.</summary>
public sealed class SetLabelToMachineVariable : Component
{
    public MachineVariables machineVariable;
    public Label label;
    public bool refreshOnSpinStarted = true;
    public bool refreshOnSpinEnded = true;
    public bool refreshOnEnable = true;

    bool started;

    /// <summary>The gaps in the numbers belong to single machines.</summary>
    public enum MachineVariables
    {
        LastWin = 0,
        FreeSpinsRemaining = 1,
        FreeSpinsTotalCredits = 2,
        CreditWinningsMult = 3,
        FreeSpinsGained = 6,
        CreditWinningMultNoX = 7,
        LinesPlayed = 8,
        RespinsRemaining = 9,
    }

    public void UpdateLabel()
    {
        var machine = SlotsEngine.Instance.machine;
        label.text = machineVariable switch
        {
            MachineVariables.LastWin => machine.lastWin.ToString(Game.numberFormatInt),
            MachineVariables.FreeSpinsRemaining => machine.GetTokenCount(SpinType.FREESPIN).ToString(),
            MachineVariables.FreeSpinsTotalCredits => machine.totalFreespinPayout.ToString(Game.numberFormatInt),
            MachineVariables.CreditWinningsMult => "X" + (int)machine.shownMultiplier,
            MachineVariables.FreeSpinsGained => "+" + machine.freespinsGained,
            MachineVariables.CreditWinningMultNoX => ((int)machine.shownMultiplier).ToString(),
            MachineVariables.LinesPlayed => machine.linesPlayed.ToString(),
            MachineVariables.RespinsRemaining => machine.GetTokenCount(SpinType.RESPIN).ToString(),
            _ => label.text,
        };
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded", "UpdateLabelToMachineVariable");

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
        if (notification.data?.GetValueOrDefault("VariableType") is MachineVariables changed && changed == machineVariable) UpdateLabel();
    }
}
