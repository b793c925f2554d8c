using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Flies its object along a path and tells when it has arrived.</summary>
public class FlyToTarget : Component
{
    public bool flyOnEnable;
    public float flyDelay;

    /// <summary>Points of the way that the file gives; callers may fly another one.</summary>
    public List<SceneObject> transformPath = [];

    public Ease flyEaseType = Ease.ElasticInOut;

    /// <summary>Seconds of the flight.</summary>
    public float time = 2;

    /// <summary>Who hears of the arrival; empty = the object itself.</summary>
    public SceneObject? destinationReachedTarget;

    public string reachedMessage = "DestinationReached";

    /// <summary>Posted on the bus at the arrival.</summary>
    public string postNotificationOnReached = "";

    /// <summary>Hides the object at the arrival, or plays the sparkle that it carries.</summary>
    public bool disableSelf = true;

    /// <summary>Shows a sprite and a texture that the arrival has made invisible again at the next flight.</summary>
    public bool setAlphaToZeroOnComplete;

    /// <summary>How far the points between both ends may lie off their place.</summary>
    public Vector3 randomizePathPoint;

    /// <summary>Keeps the depth of the points.</summary>
    public bool flyInZ = true;

    /// <summary>Flies on while the game's time stands still.</summary>
    public bool ignoreTimeScale;

    Vector3 startPosition;
    PlayCoinHighlight? disableEffect;
    Sprite? fadedSprite;
    Texture? fadedTexture;

    /// <summary>The points of the present way.</summary>
    public Vector3[] targets { get; private set; } = [];

    protected override void OnCreate()
    {
        startPosition = Object.LocalPosition;
        disableEffect = Get<PlayCoinHighlight>();
        if (!setAlphaToZeroOnComplete) return;
        fadedSprite = Object.GetBelow<Sprite>(withInactive: true);
        fadedTexture = Object.GetBelow<Texture>(withInactive: true);
    }

    protected override void OnEnable()
    {
        Object.LocalPosition = startPosition;
        if (transformPath.Count > 0 && (flyOnEnable || targets.Length == 0)) SetFlyPath(transformPath);
        if (fadedSprite != null) fadedSprite.color = Color.White;
        if (fadedTexture != null) fadedTexture.color = Color.White;
        if (!flyOnEnable) return;

        // with several points the first is where it comes from
        if (targets.Length > 1) (Object.Position, targets) = (targets[0], targets[1..]);
        StopAllRoutines();
        if (flyDelay == 0) Fly(targets);
        else StartRoutine(FlyLater());
    }

    protected override void OnDisable() => CleanUp();

    // the flight itself waits as well: designers count on both
    IEnumerator FlyLater()
    {
        yield return Wait.Seconds(flyDelay);
        Fly(targets);
    }

    /// <summary>Takes the way through these objects; the points between both ends are spread at random.</summary>
    public void SetFlyPath(IReadOnlyList<SceneObject> waypoints)
    {
        targets = new Vector3[waypoints.Count];
        for (var i = 0; i < targets.Length; i++)
        {
            var point = waypoints[i].Position;
            if (!flyInZ) point.Z = Object.Position.Z;
            if (i > 0 && i < targets.Length - 1) point += Spread();
            targets[i] = point;
        }
    }

    Vector3 Spread() => new(
        Chance.Range(0f, randomizePathPoint.X),
        Chance.Range(0f, randomizePathPoint.Y),
        flyInZ ? Chance.Range(0f, randomizePathPoint.Z) : 0);

    /// <summary>Flies through these points of the world.</summary>
    /// <param name="sendReachedEventTo">Takes the place of the receiver that the file names; without one there it is not asked.</param>
    public void Fly(IReadOnlyList<Vector3> path, SceneObject? sendReachedEventTo = null)
    {
        targets = [.. path];
        if (targets.Length > 0)
        {
            var flight = Object.MoveAlong(targets, time).Delay(flyDelay).Ease(flyEaseType).Then(TweenComplete);
            if (ignoreTimeScale) flight.InRealTime();
        }
        if (sendReachedEventTo != null && destinationReachedTarget != null) destinationReachedTarget = sendReachedEventTo;
    }

    /// <summary>Ends the flight where it is; nobody hears of an arrival.</summary>
    public void CleanUp() => Object.StopTweens();

    void TweenComplete()
    {
        try
        {
            if (postNotificationOnReached != "") NotificationCenter.Post(postNotificationOnReached);
            (destinationReachedTarget == null ? Object : destinationReachedTarget).Send(reachedMessage);
            if (!disableSelf) return;
            if (disableEffect != null) disableEffect.Play();
            else Object.SetActive(false);
        }
        catch (DestroyedException)
        {
            Log.Error("FlyToTarget.TweenComplete(). Object that you're trying to free has been destroyed, cleaning up.");
        }
    }
}
