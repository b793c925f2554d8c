namespace Brightwin.Engine;

/// <summary>A screen of widgets that stands before a camera and always shows its whole reference area. Inside another canvas it only sets the order.</summary>
public class Canvas : Component
{
    /// <summary>The camera that shows it; empty = the one that draws its layer.</summary>
    public Camera? camera;

    public float planeDistance = 100;

    /// <summary>Greater ones lie in front.</summary>
    public int sortingOrder;

    /// <summary>Whether its widgets hear the pointer.</summary>
    public bool raycaster = true;
}
