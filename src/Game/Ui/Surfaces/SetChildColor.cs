namespace Brightwin;

/// <summary>Tints all widgets on and below its object, and gives them their colours back.</summary>
public sealed class SetChildColor : Component
{
    List<(Widget Widget, Color Main, Color Second)>? recorded;

    /// <summary>Notes the colours as they are now; only the first time, unless it is forced.</summary>
    public void FindAllColorComponents(bool force = false)
    {
        if (recorded is null || force)
            recorded = Object.GetAllBelow<Widget>(withInactive: true).ConvertAll(widget => (widget, widget.color, widget.color01));
    }

    /// <summary>Starts from the noted colours, so tints never add up.</summary>
    public void MultiplyColor(Color tint)
    {
        FindAllColorComponents();
        foreach (var (widget, main, second) in recorded!)
        {
            if (widget == null) continue;
            (widget.color, widget.color01) = (main * tint, second * tint);
            if (widget is Label label) label.markTint = tint;
        }
    }

    public void SetColoBack() => MultiplyColor(Color.White);

    protected override void OnStart() => FindAllColorComponents();
}
