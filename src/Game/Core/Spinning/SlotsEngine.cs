namespace Brightwin;

/// <summary>
/// The spin controller: owns the machine that is being played, decides whether a spin may start, has it paid and drawn
/// before the reels move, pays it out when they rest, and starts the next one where spins follow each other.
/// </summary>
public sealed partial class SlotsEngine : MonoSingletonSelfGenerating<SlotsEngine>
{
    const State Continuing = State.RESPIN | State.AUTOSPIN | State.TURBOSPIN;

    static readonly PerGame<bool> levelIsPending = new(false);

    readonly List<SpinHold> overlays = [];

    [Flags]
    public enum State
    {
        IDLE = 0,
        WINDUP = 1,
        SPINNING = 2,
        OVERLAY = 4,
        MINIGAME = 8,
        REDEEMING = 16,
        RESPIN = 32,
        AUTOSPIN = 64,
        TURBOSPIN = 128,
    }

    public State state { get; private set; }

    /// <summary>A level has been gained, and its reward isn't paid yet.</summary>
    public static ref bool WaitForLevelUp => ref levelIsPending.Value;

    public bool IsIdle => state == State.IDLE;

    public bool HasState(State bits) => (state & bits) != 0;

    public bool HasOnlyState(State bits) => state == bits;

    /// <summary>Measures the machine for the staff.</summary>
    public LiveSampler Sampler => field ??= new(this);

    /// <summary>The side games, which run beside any machine once something starts them.</summary>
    public Raceway Raceway { get; private set; } = null!;

    public ScatterCollect ScatterCollect => field ??= new(this);

    public void SetState(State bits)
    {
        if ((state & bits) == bits) return;
        state |= bits;
        TellState();
    }

    public void ClearState(State bits)
    {
        state &= ~bits;
        TellState();
    }

    static void TellState() => NotificationCenter.Post(News.OnSlotMachineStateChanged);

    /// <summary>
    /// Holds back the next spin until the answer is disposed of. A routine does that by <c>using</c>, and so lets go however it
    /// ends. Staff see the name; several holds may share one.
    /// </summary>
    public SpinHold HoldSpin(string name)
    {
        var hold = new SpinHold(this, name);
        overlays.Add(hold);
        SetState(State.OVERLAY);
        return hold;
    }

    /// <summary>The same from a component, which keeps the hold in a field: one that still lasts is enough.</summary>
    public void HoldSpin(ref SpinHold? hold, string name)
    {
        if (hold is not { IsActive: true }) hold = HoldSpin(name);
    }

    /// <summary>Ends the oldest hold of that name, or of all, for one who doesn't have it at hand.</summary>
    public void RemoveOverlay(string? name) => overlays.Find(hold => name is null || hold.Name == name)?.Dispose();

    internal void Release(SpinHold hold)
    {
        if (overlays.Remove(hold) && overlays.Count == 0) ClearState(State.OVERLAY);
    }

    internal bool IsHeldBy(SpinHold hold) => overlays.Contains(hold);

    public void ClearOverlays()
    {
        overlays.Clear();
        ClearState(State.OVERLAY);
    }

    public int GetOverlayCount() => overlays.Count;

    public string GetOverlayName(int index) => index < overlays.Count ? overlays[index].Name : "";

    public bool HasOverlay(string name) => overlays.Exists(hold => hold.Name == name);

    protected override void OnCreate()
    {
        Object.Keep();
        Raceway = Object.Add<Raceway>();
        // there is a machine and a bet from the start; overlays that others add from now on must stay
        machine = SlotMachine.CreateMachine(MachineType.ReelsOne);
        SetDefaultBet();
        KilledRound = UnfinishedRound.Read(Prefs.GetString(RoundKey));
        NotificationCenter.Observe(this, News.OnPurchaseCompleted, News.OnSpinEnded);
        World.Current.Closing += PlayOutBeforeClosing;
    }

    protected override void OnUpdate() => machine.OnTimeProcess();

    void OnPurchaseCompleted() => LuckyDay.luckyDayPurchaseMade();

    void OnSpinEnded() => FollowWaitingSpin();

    static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, work.Method.Name);
            return false;
        }
    }

    /// <summary>The same for a part that follows a spin's board. It draws its own numbers.</summary>
    bool TryPart(SpinPart part, Action work)
    {
        using (machine.numbers.For(part)) return Try(work);
    }
}
