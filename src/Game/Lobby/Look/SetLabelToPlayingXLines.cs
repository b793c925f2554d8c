namespace Brightwin;

/// <summary>Says on how many lines the player plays.</summary>
public sealed class SetLabelToPlayingXLines : Component
{
    public Label label;

    public void Refresh() => label.text = string.Format(Localization.Localize("playing_lines_upper"), SlotsEngine.Instance.machine.lineLevelSelection);

    protected override void OnEnable() => Refresh();
}
