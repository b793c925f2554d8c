namespace Brightwin;

/// <summary>Destroys its object as soon as it is hidden.</summary>
public sealed class DestroyOnDisable : Component
{
    protected override void OnDisable()
    {
        ResourceCleaner.Instance?.Release();
        Object.Destroy();
    }
}
