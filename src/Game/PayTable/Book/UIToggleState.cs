namespace Brightwin;

/// <summary>Something with a light that is on or off, such as the dot of a page.</summary>
public sealed class UIToggleState : Component
{
    /// <summary>Shown while the light is on.</summary>
    public SceneObject[] litObject = [];

    /// <summary>What lies below the light; it always shows.</summary>
    public SceneObject[] unlitObject = [];

    public bool GetStatus() => litObject is [{ ActiveSelf: true }, ..];

    public void ToggleStatus(bool isActive)
    {
        foreach (var lit in litObject) lit.SetActive(isActive);
    }
}
