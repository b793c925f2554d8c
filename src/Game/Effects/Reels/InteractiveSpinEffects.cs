using System.Numerics;

namespace Brightwin;

/// <summary>Answers a finger on the turning reels: a tap for luck bursts into sparks, a stroke draws them along. Each is counted.</summary>
public sealed class InteractiveSpinEffects : Component
{
    /// <summary>Square pixels that a finger may move in one frame and still tap.</summary>
    const float StillDistance = 30;

    const float ShortestTestPause = 0.05f, LongestTestPause = 0.25f;

    static readonly PerGame<int> totalTapsThisSession = new(0);

    public ParticleSystem dragInstance, tapInstance;

    /// <summary>A touch that is held longer is a stroke.</summary>
    public float touchTapTime = 0.4f;

    SceneObject? topLeft, bottomRight;
    Camera? camera;
    Gesture gesture;
    Vector2 lastMousePosition;

    /// <summary>The finger that is followed; -1 = none. All others don't count meanwhile.</summary>
    int currentFinger = -1;

    float touchDuration;

    enum Gesture { None, Tapping, Dragging }

    /// <summary>The gestures since this was last read.</summary>
    public static int TotalTapsThisSession
    {
        get
        {
            var count = totalTapsThisSession.Value;
            totalTapsThisSession.Value = 0;
            return count;
        }
    }

    // a window that covers the whole screen switches the cameras off
    bool ReelsTurn => ReelsManager.Instance is { ReelsSpinning: > 0 } && camera is { Running: true };

    /// <param name="point">In pixels of the screen.</param>
    public bool IsPointInViewport(Vector2 point)
    {
        var (first, last) = (OnScreen(topLeft!), OnScreen(bottomRight!));
        return point.X >= first.X && point.X <= last.X && point.Y < first.Y && point.Y > last.Y;
    }

    /// <summary>Debug aid: lets taps burst all over the turning reels, uncounted. Answers the line that tells the staff.</summary>
    public string ToggleRandomTapsTest()
    {
        var on = !IsCallWaiting(nameof(RandomTapsTest));
        if (on) RandomTapsTest();
        else CancelCalls(nameof(RandomTapsTest));
        return "Testing random tap effect: " + (on ? "<b>On</b>" : "<b>Off</b>");
    }

    protected override void OnStart()
    {
        topLeft = ReelViewportFindTopLeftAndBottomRight.Corner("ViewportTopLeft");
        bottomRight = ReelViewportFindTopLeftAndBottomRight.Corner("ViewportBottomRight");
        Enabled = topLeft != null && bottomRight != null;
        var cameras = Find.AllTagged("MainCamera");
        if (cameras.Count == 1) camera = cameras[0].Get<Camera>();
        else if (cameras.Count == 0) Log.Error("No camera tagged 'MainCamera' in scene? There should be at least one.");
        else Log.Error($"{cameras.Count} cameras tagged 'MainCamera' in scene. There should be only one.");
    }

    protected override void OnUpdate()
    {
        var held = ReelsTurn && !ButtonAutoSpin.IsCovered ? Held() : null;
        if (gesture == Gesture.None && held is { } began) (gesture, touchDuration, currentFinger) = (Gesture.Tapping, Time.Delta, began.Id);
        else if (held is { } still) Hold(still.Position);
        else if (gesture != Gesture.None) EndGesture();
        lastMousePosition = held?.Position ?? Pointer.Position;
    }

    /// <summary>The followed finger, or without one the first that lies on the reels.</summary>
    Touch? Held()
    {
        for (var i = 0; i < Pointer.TouchCount; i++)
        {
            var touch = Pointer.GetTouch(i);
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled) continue;
            if (currentFinger == -1 ? IsPointInViewport(touch.Position) : touch.Id == currentFinger) return touch;
        }
        return null;
    }

    void Hold(Vector2 finger)
    {
        touchDuration += Time.Delta;
        if (gesture == Gesture.Tapping && (touchDuration > touchTapTime || Vector2.DistanceSquared(finger, lastMousePosition) > StillDistance))
        {
            gesture = Gesture.Dragging;
            dragInstance.Play();
        }

        if (gesture != Gesture.Dragging) return;
        if (IsPointInViewport(finger)) Put(dragInstance, finger);
        else EndGesture();
    }

    void EndGesture()
    {
        if (gesture == Gesture.Dragging) dragInstance.Stop();
        else if (IsPointInViewport(Pointer.Position)) Burst(Pointer.Position);
        (gesture, currentFinger) = (Gesture.None, -1);
        PlayStatistics.Current.TotalLuckTaps++;
        totalTapsThisSession.Value++;
    }

    void RandomTapsTest()
    {
        var (first, last) = (OnScreen(topLeft!), OnScreen(bottomRight!));
        if (ReelsTurn) Burst(new(Chance.Range(first.X, last.X), Chance.Range(last.Y, first.Y)));
        CallLater(nameof(RandomTapsTest), Chance.Range(ShortestTestPause, LongestTestPause));
    }

    void Burst(Vector2 point)
    {
        Put(tapInstance, point);
        tapInstance.Play();
    }

    void Put(ParticleSystem effect, Vector2 point) =>
        effect.Object.Position = camera!.ScreenToWorld(new(point, 0)) with { Z = Object.Position.Z };

    static Vector3 OnScreen(SceneObject corner) => Camera.Showing(corner)!.WorldToScreen(corner.Position);
}
