namespace Brightwin;

/// <summary>Gives the anchor of its object a target and cameras that are found by their tags.</summary>
public class WorldToScreenSpaceAnchorByTag : Component
{
    public string objectTag = "";
    public string worldCameraTag = "";
    public string screenCameraTag = "";

    protected override void OnStart()
    {
        if (objectTag == "" || Get<WorldToScreenSpaceAnchor>() is not { } anchor) return;

        anchor.anchorTo = Find.Tagged(objectTag);
        if (anchor.anchorTo == null) Log.Error($"WorldToScreenSpaceAnchorByTag: Coudn't find object with tag {objectTag}");
        if (worldCameraTag != "") anchor.worldCamera = Find.Tagged(worldCameraTag)?.Get<Camera>();
        if (screenCameraTag != "") anchor.screenCamera = Find.Tagged(screenCameraTag)?.Get<Camera>();
        anchor.Init();
        anchor.Anchor();
    }
}

/// <summary>Goes to the place of an object that is found by its tag, or stays over it on the screen.</summary>
public class SetToPositionOfObjectWithTag : Component
{
    public string tag = "";
    public bool useWorldToScreenSpaceAnchor;

    protected override void OnStart()
    {
        if (Find.Tagged(tag) is not { } found)
        {
            Log.Error("Could not find object with tag " + tag);
            return;
        }
        if (useWorldToScreenSpaceAnchor) Object.Add<WorldToScreenSpaceAnchor>().anchorTo = found;
        else Object.Position = found.Position;
    }
}
