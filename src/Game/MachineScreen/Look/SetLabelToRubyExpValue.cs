namespace Brightwin;

/// <summary>Says what one experience symbol earns at the present bet.</summary>
public sealed class SetLabelToRubyExpValue : Component
{
    public Label? label;

    public void Refresh() => (label ??= Get<Label>())?.text = MetricSystem.Abbreviate(Economy.rubyGain, 3, maxValueWithoutAbbr: 1000);

    protected override void OnEnable() => Refresh();
}
