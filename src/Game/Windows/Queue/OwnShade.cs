namespace Brightwin;

/// <summary>Darkens and blocks what lies below its window while that was opened past the queue, which otherwise does this.</summary>
public sealed class OwnShade : Component
{
    public SceneObject shade;

    protected override void OnLateUpdate() => shade.SetActive(OtherWindowsManager.Instance?.CurrentActiveWindow != Object.Parent);
}
