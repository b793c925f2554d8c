namespace Brightwin;

/// <summary>Makes a wedge as wide as its share of the wheel: all its sectors, its text, and the peg on its edge.</summary>
public sealed class WedgeShape : Component
{
    public Label? amountLabel;

    /// <summary>Is turned to the wedge's edge.</summary>
    public SceneObject? edge;

    /// <summary>Covers all of the wheel but the wedge.</summary>
    public SectorSprite? others;

    /// <summary>The text is as high as the wedge is wide at this distance from the hub, and at most its own height.</summary>
    public float textRadius = 126;

    public void Fit(float degrees)
    {
        foreach (var sector in Object.GetAllBelow<SectorSprite>(withInactive: true)) sector.degrees = sector == others ? 360 - degrees : degrees;
        if (edge != null) edge.LocalRotation = new(0, 0, degrees / 2);
        if (amountLabel != null) amountLabel.maxFontSize = (int)Math.Min(float.DegreesToRadians(degrees) * textRadius, amountLabel.Size.Y);
    }
}
