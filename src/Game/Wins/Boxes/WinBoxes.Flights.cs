using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Lets stars and other small things fly from a cell to where they are counted.</summary>
public sealed partial class WinBoxes
{
    const float PopSeconds = 0.75f, TomeSeconds = 0.4f, SecondsToSeeArrival = 0.3f;

    /// <summary>How far lightning strays from its way at most, as a part of its length, and how much less upwards than sideways.</summary>
    const float Jaggedness = 0.1f, Flatness = 0.1f;

    public Template<FlyToTarget>? flyingStarPrefab;

    /// <summary>What darts out of a power-up symbol, how often, and in how many seconds.</summary>
    public Template<FlyToTarget>? flyingPowerUpPrefab;
    public int powerUpEffectCount = 3;
    public Vector2 flyTime = new(0.03f, 0.16f);
    public float flyDelay;
    public Ease easeType = Ease.Linear;

    /// <summary>Lets it fly on while the game's time stands still.</summary>
    public bool ignoreTimeScale;

    /// <summary>The points between both ends of its way.</summary>
    public int lightningPointsMin = 4, lightningPointsMax = 9;

    /// <summary>Parent of what flies, and a point that it may pass; without them those of the free-spin round.</summary>
    public SceneObject? flyingStarParent, flyingStarMidPoint;

    float starsArrive, seenToArrive;

    /// <summary>Something is on its way from the reels to where it is counted, or what the spin has changed still moves. A window would cover it, and most of all that of a level which it helps to reach.</summary>
    public static bool IsCollecting => Instance is { } boxes && Time.Now < boxes.seenToArrive;

    /// <summary>Until the last star has arrived: what the stars bring is told only then.</summary>
    public float SecondsOfStars => Math.Max(0, starsArrive - Time.Now);

    public SceneObject? FlyingStarParentObject => flyingStarParent ??= Round?.Object ?? Object;

    public SceneObject? FlyingStarMidPoint => flyingStarMidPoint ??= Round?.flyingStarMidPoint;

    static FreeSpinFlyingStarsPanel? Round => FreeSpinUI.Instance?.flyingStarParent;

    /// <summary>
    /// Keeps windows that nobody has asked for back until the player has seen something arrive, or change: whatever moves once the reels
    /// of a lost spin stand has to say so.
    /// </summary>
    /// <param name="seconds">From now to its arrival, or its last movement.</param>
    public void AwaitArrival(float seconds) => seenToArrive = Math.Max(seenToArrive, Time.Now + seconds + SecondsToSeeArrival);

    /// <summary>Sends a star to a point of the world.</summary>
    /// <param name="sendReachedEventTo">Hears "DestinationReached".</param>
    /// <param name="easeType">Not used: a star flies in its own way.</param>
    /// <param name="spins">Free spins that the round's message announces as it arrives.</param>
    public void CreateFlyingStarEffect(
        int reel, int pos, Vector3 flyToPos, SceneObject? sendReachedEventTo, float flyTime, bool useMidPoint, Ease easeType, int spins = 0)
    {
        if (flyingStarPrefab is null || GetWinBoxHighlighter(reel, pos) is not { } box) return;
        var star = Launch(flyingStarPrefab, box).Get<FlyToTarget>()!;
        star.time = flyTime;
        starsArrive = Math.Max(starsArrive, Time.Now + flyTime);
        AwaitArrival(flyTime);
        star.Fly(WayTo(flyToPos, box, useMidPoint), sendReachedEventTo);
        TellOfArrival(flyTime, spins);
        SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.getStar, SoundCaps.Feature, false);
    }

    /// <summary>Lets anything else pop out of a cell and fly.</summary>
    /// <param name="spins">Free spins that the round's message announces as it arrives.</param>
    public void CreateFlyingGenericEffect(
        Template flyingPrefab, int reel, int pos, Vector3 flyToPos, SceneObject? sendReachedEventTo, float flyTime, bool useMidPoint, Ease easeType, int spins = 0)
    {
        if (GetWinBoxHighlighter(reel, pos) is not { } box) return;
        if (Launch(flyingPrefab, box).Get<FlyToTarget>() is { } flight)
        {
            (flight.time, flight.flyEaseType) = (flyTime, easeType);
            var way = WayTo(flyToPos, box, useMidPoint);
            Log.Info(way.Length > 2 ? "Flying 3+ points" : "Flying A to B");
            // on the flight itself: hiding a box ends all routines here, and would leave it hanging over the reels
            flight.StartRoutine(WaitAndFly(flight, way, sendReachedEventTo, spins));
            AwaitArrival(PopSeconds + flyTime);
        }
        SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.getStar, SoundCaps.Feature, false);
    }

    IEnumerator WaitAndFly(FlyToTarget flight, Vector3[] way, SceneObject? sendReachedEventTo, int spins)
    {
        flight.Object.PunchScale(Object.LocalScale * 1.5f, PopSeconds);
        yield return Wait.Seconds(PopSeconds);
        flight.Fly(way, sendReachedEventTo);
        if (SlotMachine.Current.spinType == SpinType.FREESPIN) TellOfArrival(flight.time + flight.flyDelay, spins);
    }

    /// <summary>Lets sparks dart like lightning from a power-up symbol to a point of the world.</summary>
    public void CreateFlyingPowerUpEffect(int reel, int pos, Vector3 flyTo, SceneObject? sendReachedEventTo)
    {
        for (var spark = 0; spark < powerUpEffectCount; spark++) Dart(reel, pos, flyTo, Chance.Range(flyTime.X, flyTime.Y), sendReachedEventTo);
    }

    /// <summary>Lets sparks fly slowly from a symbol to a point of the world; nobody hears of the arrival.</summary>
    public void CreateFlyingTomeEffect(int reel, int pos, Vector3 flyTo)
    {
        for (var spark = 0; spark < powerUpEffectCount; spark++) Dart(reel, pos, flyTo, TomeSeconds, null);
    }

    void Dart(int reel, int pos, Vector3 flyTo, float seconds, SceneObject? sendReachedEventTo)
    {
        if (flyingPowerUpPrefab is null || GetWinBoxHighlighter(reel, pos) is not { } box) return;
        var spark = Launch(flyingPowerUpPrefab, box).Get<FlyToTarget>()!;
        (spark.time, spark.flyDelay, spark.flyEaseType, spark.ignoreTimeScale) = (seconds, flyDelay, easeType, ignoreTimeScale);
        spark.Fly(CreateLightningPath(box.flyFromPos, flyTo, lightningPointsMin, lightningPointsMax), sendReachedEventTo);
        TellOfArrival(seconds);
    }

    /// <summary>A way that is jagged most in its middle and meets both ends.</summary>
    public static Vector3[] CreateLightningPath(Vector3 start, Vector3 end, int minPoints, int maxPoints)
    {
        var inner = new Vector3[RandomSet.singleInRange(minPoints, maxPoints)];
        for (var i = 0; i < inner.Length; i++)
        {
            var part = (i + 1f) / (inner.Length + 1);
            var stray = (1 - Math.Abs(2 * part - 1)) * Jaggedness * Vector3.Distance(start, end);
            inner[i] = Vector3.Lerp(start, end, part) + stray * new Vector3(Chance.Range(-1f, 1f), Chance.Range(-Flatness, Flatness), 0);
        }
        return StartAndEndPath(start, end, inner);
    }

    public static Vector3[] StartAndEndPath(Vector3 start, Vector3 end, Vector3[] path) => [start, .. path, end];

    SceneObject Launch(Template template, WinBoxHighlighter box)
    {
        var flying = template.Copy(FlyingStarParentObject);
        flying.Position = box.flyFromPos;
        return flying;
    }

    Vector3[] WayTo(Vector3 target, WinBoxHighlighter from, bool useMidPoint) =>
        useMidPoint && FlyingStarMidPoint is { } middle ? [from.flyFromPos, middle.Position, target] : [from.flyFromPos, target];

    // the round waits for it: what waits here ends as the boxes are hidden. The total win has coins of its own
    void TellOfArrival(float seconds, int addedSpins = 0) => FreeSpinUI.Instance?.StartRoutine(TellRound(FreeSpinUI.Instance, seconds, addedSpins));

    IEnumerator TellRound(FreeSpinUI round, float seconds, int addedSpins)
    {
        yield return Wait.Seconds(seconds);
        if (addedSpins > 0) round.freeSpinReachedBonusStar(addedSpins);
        else round.UpdateFreeSpinsRemaining(areSpinsTold: false);
    }
}
