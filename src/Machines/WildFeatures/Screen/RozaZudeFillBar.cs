namespace Brightwin.Machines;

/// <summary>A star above each reel, shown while the machine has it locked.</summary>
public sealed class RozaZudeFillBar : BaseMachineAnimationEffects
{
    const float SecondsAfterSpin = 0.4f;

    public RozaZudeFilledSprite[] filledStars = [];

    /// <summary>The reels whose stars are in the air. They arrive before the machine locks them.</summary>
    readonly Queue<int> flying = new();

    static bool[]? Locked => (Machine as RozaZudeSlotMachine)?.freespinStarsLocked;

    public bool IsFilled(int reel) => filledStars[reel].Object.Active;

    public void Expect(int reel) => flying.Enqueue(reel);

    public void DestinationReached()
    {
        if (flying.TryDequeue(out var reel)) filledStars[reel].Object.SetActive(true);
    }

    /// <summary>A reel has stopped: a star that was spent on it goes.</summary>
    public void SpinFinished(int reel)
    {
        if (Machine.spinType == SpinType.FREESPIN && Locked?[reel] == false) filledStars[reel].HideWild();
    }

    public void UpdateUI()
    {
        if (Locked is not { } locked) return;
        for (var reel = 0; reel < filledStars.Length; reel++) filledStars[reel].Object.SetActive(locked[reel]);
    }

    protected override void Init()
    {
        for (var reel = 0; reel < filledStars.Length; reel++)
            filledStars[reel].Object.Parent!.LocalPosition = new((reel - filledStars.Length / 2) * BoardSpace.Cell.X, 0, 0);
        UpdateUI();
    }

    protected override void OnSlotsEngine_SpinStarted(Notification notification)
    {
        CancelCalls(nameof(UpdateUI));
        if (Machine is RozaZudeSlotMachine { spinType: SpinType.FREESPIN, freespinWildReel: >= 0 and var reel }) filledStars[reel].GoWild();
    }

    protected override void OnSpinEnded(Notification notification)
    {
        if (Machine.spinType != SpinType.FREESPIN) CallLater(nameof(UpdateUI), SecondsAfterSpin);
    }

    // a replay locks all stars again
    protected override void StartFreeSpin(Notification notification) => UpdateUI();

    protected override void OnFreeSpinsEnd(Notification notification) => UpdateUI();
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
