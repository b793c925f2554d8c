namespace Brightwin;

/// <summary>Says on how many lines the player plays.</summary>
public sealed class SetLabelToPlayingXLines : Component
{
    public Label label;

    public void Refresh()
    {
        var lines = SlotsEngine.Instance.machine.lineLevelSelection;
        label.text = FormatText.Fill(Localization.Localize("playing_lines_upper", useSingularKey: lines == 1), [lines.ToString()]);
    }

    protected override void OnEnable() => Refresh();
}
