namespace Brightwin;

/// <summary>Takes the whole lobby off the screen while something else fills it.</summary>
public sealed class LobbyCameraManager : MonoSingleton<LobbyCameraManager>
{
    public Camera camera;
    public SceneObject menuButtonsRoot;
    public SceneObject gameUIRoot;

    public void SetCameraActive(bool active)
    {
        camera.Enabled = active;
        menuButtonsRoot.SetActive(active);
        gameUIRoot.SetActive(active);
    }
}
