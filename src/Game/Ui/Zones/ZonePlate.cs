namespace Brightwin;

/// <summary>Shows the plate of a zone only while something stands in one of its places.</summary>
public sealed class ZonePlate : Component
{
    public SceneObject plate;

    /// <summary>Its children are the places.</summary>
    public SceneObject places;

    protected override void OnLateUpdate()
    {
        var isUsed = false;
        for (var i = 0; i < places.Children.Count && !isUsed; i++) isUsed = IsTaken(places.Children[i]);
        if (isUsed != plate.ActiveSelf) plate.SetActive(isUsed);
    }

    static bool IsTaken(SceneObject place)
    {
        for (var i = 0; i < place.Children.Count; i++)
            if (place.Children[i].ActiveSelf) return true;
        return false;
    }
}
