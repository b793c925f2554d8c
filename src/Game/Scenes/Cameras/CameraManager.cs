using System.Collections;

namespace Brightwin;

/// <summary>
/// Switches the cameras of the scene off while a full-screen screen with a camera of its own covers them; what draws in
/// front of the screen, such as windows, stays. Each screen remembers the cameras that it has switched off, so screens
/// may open over one another and close in any order.
/// </summary>
public sealed class CameraManager : MonoSingleton<CameraManager>
{
    const float LongestStep = 0.05f;

    static readonly PerGame<Camera?> _MainCamera = new((Camera?)null);

    readonly List<OpenScreen> open = [];
    readonly Dictionary<SceneObject, Routine?> closing = [];
    int opening;

    /// <summary>A screen on show, with the cameras that it has switched off.</summary>
    sealed class OpenScreen(SceneObject screen, Camera? camera)
    {
        public SceneObject Screen => screen;

        public Camera? Camera => camera;

        public List<Camera> Covered { get; } = [];
    }

    public static Camera? MainCamera
    {
        get
        {
            if (_MainCamera.Value == null) _MainCamera.Value = Camera.Main;
            if (_MainCamera.Value == null) Log.Error("CameraManager._MainCamera is null when getting.");
            return _MainCamera.Value;
        }
    }

    /// <summary>The camera of the screen that was opened last, or null.</summary>
    public Camera? CurrentlyActiveCamera => open.Count == 0 ? null : open[^1].Camera;

    /// <summary>The screen that was opened last, or null.</summary>
    public SceneObject? CurrentActiveObject => open.Count == 0 || open[^1].Screen == null ? null : open[^1].Screen;

    /// <summary>True while cameras are being switched; no screen closes then.</summary>
    public bool IsRunning => opening > 0 || closing.Count > 0;

    public static Camera? GetCameraInTransform(SceneObject below) => below.GetBelow<Camera>(withInactive: true);

    /// <summary>Shows a screen at once and switches the other cameras off after a delay, when the screen has come in.</summary>
    public void DisableCamerasExcept(Camera? camera, float delay, SceneObject screen)
    {
        if (closing.Remove(screen, out var hiding)) StopRoutine(hiding);
        // showing the screen may call again for the same one
        if (open.Exists(s => s.Screen == screen))
        {
            screen.SetActive(true);
            return;
        }
        var opened = new OpenScreen(screen, camera);
        open.Add(opened);
        var coins = CoinsEffectsManager.Instance?.selfCamera;
        var others = Camera.All.Where(c => c != camera && c != coins && c.target is null && (camera == null || c.depth <= camera.depth)).ToArray();
        screen.SetActive(true);
        StartRoutine(Cover(opened, others, delay));
    }

    /// <summary>Brings back what a screen covers and hides the screen after a delay. Refused while cameras are being switched.</summary>
    public bool EnableCamerasExcept(float delay, SceneObject screen)
    {
        if (IsRunning) return false;
        if (!open.Exists(s => s.Screen == screen))
        {
            Log.Error($"CameraManager: {screen.Name} closes, but no cameras were found that it had covered.");
            return true;
        }
        Uncover(screen);
        if (delay > 0) closing[screen] = StartRoutine(HideAfter(delay, screen));
        else screen.SetActive(false);
        return true;
    }

    /// <summary>Brings back what a screen covers, if it covers anything.</summary>
    public void Uncover(SceneObject screen)
    {
        if (open.Find(s => ReferenceEquals(s.Screen, screen)) is { } covering) GiveBack(covering);
    }

    IEnumerator Cover(OpenScreen screen, Camera[] others, float delay)
    {
        opening++;
        yield return Wait.Seconds(delay);
        opening--;
        if (!open.Contains(screen)) yield break;
        foreach (var camera in others)
        {
            if (camera == null || !camera.Enabled) continue;
            camera.Enabled = false;
            screen.Covered.Add(camera);
        }
    }

    // one long frame would take the screen away before anything has come over it
    IEnumerator HideAfter(float delay, SceneObject screen)
    {
        for (var left = delay; left > 0; left -= Math.Min(Time.Delta, LongestStep)) yield return null;
        closing.Remove(screen);
        if (screen != null) screen.SetActive(false);
    }

    protected override void InitMonoSingleton() => World.Current.Scenes.Loaded += OnSceneLoaded;

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    /// <summary>Screens that went with their scene cover nothing any more.</summary>
    void OnSceneLoaded(LoadedScene scene)
    {
        foreach (var gone in open.Where(s => s.Screen == null).ToArray()) GiveBack(gone);
    }

    /// <summary>What a screen further in front still covers stays off and comes back with that one.</summary>
    void GiveBack(OpenScreen leaving)
    {
        var above = open.IndexOf(leaving) + 1 is var next && next < open.Count ? open[next] : null;
        foreach (var camera in leaving.Covered)
        {
            if (camera == null) continue;
            if (above is null) camera.Enabled = true;
            else above.Covered.Add(camera);
        }
        open.Remove(leaving);
    }
}
