namespace Brightwin;

/// <summary>Shows the row of symbols that wins a jackpot on this machine, and which middle symbol wins which pot.</summary>
public sealed class ProgressiveJackpotTooltip : Component, HasSample
{
    /// <summary>The plain symbols of the longest row.</summary>
    public SceneObject[] symbols = [];

    public UIGrid Grid;
    public Label rowHeading;

    public bool SampleNeedsMachine => true;

    protected override void OnEnable()
    {
        var besideTheMiddle = SlotMachine.Current.jackpotRowLength - 1;
        for (var i = 0; i < symbols.Length; i++) symbols[i].SetActive(i < besideTheMiddle);
        Grid.repositionNow = true;
        rowHeading.text = Localization.Localize(
            besideTheMiddle == 1 ? "jackpot_symbol_line"
            : besideTheMiddle > symbols.Length ? "jackpot_symbols_board"
            : SlotMachine.Current.explainsLines ? "jackpot_symbols_line"
            : "jackpot_symbols_ways");
    }
}
