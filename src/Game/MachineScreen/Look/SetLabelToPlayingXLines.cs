namespace Brightwin;

/// <summary>Says on how many lines or ways the player plays.</summary>
public sealed class SetLabelToPlayingXLines : Component
{
    public Label label;

    public void Refresh()
    {
        var machine = SlotMachine.Current;
        var (key, count) = machine.explainsLines ? ("playing_lines_upper", machine.linesPlayed) : ("playing_ways_upper", machine.numberOfWays);
        label.text = FormatText.Fill(Localization.Localize(key, useSingularKey: count == 1), [count.ToString()]);

        // clusters and boards that grow have no such number; their pay table's headline says what they have. It knows nothing of a selection
        if (machine.lineLevelSelection == machine.numberOfLines && machine.paytableLineInfo is [{ header: var own }, ..] && !own.StartsWith($"{count} ", StringComparison.Ordinal)) label.text = own;
    }

    protected override void OnEnable() => Refresh();
}
