namespace Brightwin;

/// <summary>
/// The spin controller: owns the machine that is being played, decides whether a spin may start, has it paid and drawn
/// before the reels move, pays it out when they rest, and starts the next one where spins follow each other.
/// </summary>
public sealed partial class SlotsEngine : MonoSingletonSelfGenerating<SlotsEngine>
{
    const State Continuing = State.RESPIN | State.AUTOSPIN | State.TURBOSPIN;

    static readonly PerGame<bool> levelIsPending = new(false);

    readonly List<string> overlays = [];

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

    static void TellState() => NotificationCenter.Post("OnSlotMachineStateChanged");

    /// <summary>Holds back the next spin until the overlay of that name is removed. A name can be held more than once.</summary>
    public void AddOverlay(string name)
    {
        overlays.Add(name);
        SetState(State.OVERLAY);
    }

    /// <summary>Removes one overlay of that name, or the oldest one.</summary>
    public void RemoveOverlay(string? name)
    {
        if (overlays.Count == 0) return;
        overlays.Remove(name ?? overlays[0]);
        if (overlays.Count == 0) ClearState(State.OVERLAY);
    }

    public void ClearOverlays()
    {
        overlays.Clear();
        ClearState(State.OVERLAY);
    }

    public int GetOverlayCount() => overlays.Count;

    public string GetOverlayName(int index) => index < overlays.Count ? overlays[index] : "";

    public bool HasOverlay(string name) => overlays.Contains(name);

    protected override void OnCreate()
    {
        Object.Keep();
        Raceway = Object.Add<Raceway>();
        // there is a machine and a bet from the start; overlays that others add from now on must stay
        machine = SlotMachine.CreateMachine(MachineType.ReelsOne);
        SetDefaultBet();
        NotificationCenter.Observe(this, News.OnPurchaseCompleted);
        World.Current.Closing += PlayOutBeforeClosing;
    }

    protected override void OnUpdate() => machine.OnTimeProcess();

    void OnPurchaseCompleted() => LuckyDay.luckyDayPurchaseMade();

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
}
