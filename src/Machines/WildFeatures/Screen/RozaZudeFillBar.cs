namespace Brightwin.Machines;

/// <summary>A star above each reel, shown while the machine has it locked.</summary>
public sealed class RozaZudeFillBar : BaseMachineAnimationEffects
{
    const float SecondsAfterSpin = 0.4f;

    public RozaZudeFilledSprite[] filledStars = [];

    /// <summary>The reels whose stars are in the air, by the time of their arrival: a later one may overtake. They arrive before the machine locks them.</summary>
    readonly PriorityQueue<int, float> flying = new();

    /// <summary>Where a machine's scene wants the bar; without one it stays in its place.</summary>
    public RozaZudeBarTransformMount? mountToTransform { get; private set; }

    public RozaZudeSlotMachine? rozaZudeMachine => field ??= SlotMachine.Current as RozaZudeSlotMachine;

    public bool IsFilled(int reel) => filledStars[reel].Object.Active;

    public void Expect(int reel, float seconds) => flying.Enqueue(reel, Time.Now + seconds);

    public void DestinationReached()
    {
        if (flying.TryDequeue(out var reel, out _)) filledStars[reel].Object.SetActive(true);
    }

    /// <summary>A reel has stopped: a star that was spent on it goes.</summary>
    public void SpinFinished(int reel)
    {
        if (rozaZudeMachine is { spinType: SpinType.FREESPIN } machine && !machine.freespinStarsLocked[reel]) filledStars[reel].HideWild();
    }

    /// <summary>Lights a reel's star as a wild, and puts out the one before it, which lies to its right.</summary>
    public void TurnToWild(int reel)
    {
        filledStars[reel].GoWild();
        if (++reel == filledStars.Length) return;
        ReelsManager.Instance?.reelFX?.Stop<ReelFXTypeScrollingRainbow>(reel);
        filledStars[reel].HideWild();
    }

    /// <summary>Takes a star off the bar: it is spent.</summary>
    public void FillStar(int star) => filledStars[star].Object.SetActive(false);

    public void LoadRozaZudeProgress() => UpdateUI();

    public void UpdateUI()
    {
        if (rozaZudeMachine?.freespinStarsLocked is not { } locked) return;
        for (var reel = 0; reel < filledStars.Length; reel++) filledStars[reel].Object.SetActive(locked[reel]);
    }

    protected override void Init()
    {
        for (var reel = 0; reel < filledStars.Length; reel++)
            filledStars[reel].Object.Parent!.LocalPosition = new((reel - filledStars.Length / 2) * BoardSpace.Cell.X, 0, 0);

        mountToTransform = Find.One<RozaZudeBarTransformMount>();
        if (mountToTransform is not null) TakePlaceOf(mountToTransform.Object);
        if (rozaZudeMachine is null) Log.Error("SlotMachine.Current is not a five star machine!");
        LoadRozaZudeProgress();
    }

    void TakePlaceOf(SceneObject mount)
    {
        mount.SetParent(Object.Parent, Pose.World);
        (Object.LocalPosition, Object.LocalRotation) = (mount.LocalPosition, mount.LocalRotation);
    }

    protected override void OnSlotsEngine_SpinStarted(Notification notification)
    {
        CancelCalls(nameof(UpdateUI));
        if (rozaZudeMachine is { spinType: SpinType.FREESPIN, freespinWildReel: >= 0 and var reel }) TurnToWild(reel);
    }

    // a star that is still in the air lights up where it lands
    protected override void OnSpinEnded(Notification notification)
    {
        if (SlotMachine.Current.spinType != SpinType.FREESPIN) CallLater(nameof(UpdateUI), Math.Max(SecondsAfterSpin, WinBoxes.Instance?.SecondsOfStars ?? 0));
    }

    // a replay locks all stars again
    protected override void StartFreeSpin(Notification notification) => UpdateUI();

    protected override void OnFreeSpinsEnd(Notification notification) => UpdateUI();
}

/// <summary>Marks in a machine's scene where the star bar is to stand.</summary>
public sealed class RozaZudeBarTransformMount : Component
{
    // it only marks a place: taps go through
    protected override void OnCreate()
    {
        if (Object.Get<BoxCollider>() is { } collider) collider.Enabled = false;
    }
}

/// <summary>One star of the bar.</summary>
public sealed class RozaZudeFilledSprite : Component
{
    /// <summary>Shines while its reel turns wild.</summary>
    public SceneObject wildActivate;

    public SceneObject flyToPoint;

    public void GoWild()
    {
        Object.SetActive(true);
        wildActivate.SetActive(true);
    }

    public void HideWild()
    {
        wildActivate.SetActive(false);
        Object.SetActive(false);
    }
}
