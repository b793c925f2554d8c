using System.Numerics;

namespace Brightwin.Machines;

/// <summary>
/// The pool of multipliers as a ring of orbs. That of the free spin moves to the centre, sends a copy to each wild that
/// lands, and returns to the ring when the spin is over.
/// </summary>
public sealed class GoldenDragonUI : Component
{
    public GoldenDragonOrb[] dragonOrbs = [];
    public float radius = 112, focusScale = 1.45f;

    /// <summary>How far an orb stands over the middle of the sum that it has multiplied: its digits stay in sight.</summary>
    public float heightOverSum = 92;

    /// <summary>One for each reel, which shows one wild at most.</summary>
    public GoldenDragonOrb[] centerOrbs = [];

    public ParticleSystem flameBlast, flameArea;
    public Sprite fireLight;

    GoldenDragonOrb? focusedOrb;
    int numOfWilds;

    /// <summary>Remembered, for orbs still fly when the next machine has become the current one.</summary>
    GoldenDragonSlotMachine goldenDragonMachine;

    protected override void OnCreate()
    {
        goldenDragonMachine = (GoldenDragonSlotMachine)SlotMachine.Current;
        NotificationCenter.Observe(
            this, News.OnSpinStarted, News.OnSpinEnded, "ShowGoldenDragonMultiplier", GoldenDragonOrb.ReachedCenter, GoldenDragonOrb.Returned);
    }

    protected override void OnEnable() => UnFocusOrb();

    void UnFocusOrb()
    {
        (focusedOrb, numOfWilds) = (null, 0);
        flameArea.Stop();
        fireLight.Object.SetActive(false);
        ResetOrbs();
    }

    /// <summary>Hides all orbs but those of the pool, which form their ring anew.</summary>
    public void ResetOrbs()
    {
        foreach (var orb in centerOrbs)
        {
            orb.ResetOrb();
            orb.SetActive(false);
        }

        var pool = goldenDragonMachine.freegameLineMultList;
        for (var i = 0; i < dragonOrbs.Length; i++)
        {
            dragonOrbs[i].SetActive(i < pool.Length);
            if (i >= pool.Length) continue;
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / pool.Length);
            dragonOrbs[i].SetUpLabel(pool[i]);
            dragonOrbs[i].origin = new(radius * sin, radius * cos, 0);
            dragonOrbs[i].Animate(false);
        }
    }

    void OnSpinStarted()
    {
        if (!Object.Active) return;
        UnFocusOrb();
        focusedOrb = Array.Find(dragonOrbs, orb => orb.Object.ActiveSelf && orb.multiplier == goldenDragonMachine.freegameLineMult);
        focusedOrb?.Animate(true, focusScale);
    }

    void OnGoldenDragonOrbCenter(Notification notification)
    {
        flameBlast.OwnEffect.color = flameArea.OwnEffect.color = fireLight.color = notification.Get<Color>("color");
        flameBlast.Play();
        flameArea.Play();
        fireLight.Object.SetActive(true);
        SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.multiplierChange, SoundCaps.Feature, false);
    }

    void ShowGoldenDragonMultiplier(Notification notification) => MoveCenterOrbToWild(notification.Get<int>("reel"), notification.Get<int>("row"));

    /// <summary>Each further orb sets off from the wild before it.</summary>
    void MoveCenterOrbToWild(int col, int row)
    {
        if (focusedOrb == null || numOfWilds >= centerOrbs.Length) return;
        var orb = centerOrbs[numOfWilds];
        orb.cell = new(col, row);
        orb.SetUpLabel(focusedOrb.multiplier);
        orb.orbWidget.color = focusedOrb.orbWidget.color;
        orb.SetPosition(numOfWilds == 0 ? Vector3.Zero : PlaceOf(centerOrbs[numOfWilds - 1].cell));
        orb.SetActive(true);
        orb.MoveToPosition(PlaceOf(orb.cell), focusScale).Then(() => orb.Object.StayOver(col, row));
        numOfWilds++;
    }

    Vector3 PlaceOf(SymbolCoordinates cell) => Object.ToLocal(BoardSpace.Over(cell.column, cell.row, Object));

    /// <summary>The wins are lit, and the orb of a wild that stays dark has multiplied nothing.</summary>
    public void LeaveDarkWilds()
    {
        foreach (var orb in centerOrbs[..numOfWilds])
            if (!IsOverWin(orb))
                orb.Vanish();
    }

    bool IsOverWin(GoldenDragonOrb orb) => goldenDragonMachine.slotWinningSymbols[orb.cell.column, orb.cell.row];

    void OnSpinEnded()
    {
        if (!Object.Active) return;
        var hasWon = goldenDragonMachine.finalCreditPayout > 0;
        var orbs = Array.FindAll(centerOrbs[..numOfWilds], orb => !hasWon || IsOverWin(orb));
        if (orbs.Length == 0) UnFocusOrb();
        // they arrive before the next spin calls them back
        else ReelsManager.Instance?.AddExtraWaitTimeAfterResults(GoldenDragonOrb.ORB_MOVE_DURATION);

        var coins = hasWon ? TransformPositionManager.Instance?.GetPosition(TransformPositionManager.baseCoinStackCenter) : null;
        foreach (var orb in orbs)
        {
            if (coins == null) orb.MoveBackToOrigin();
            else orb.MoveToPosition(Over(coins), 1).Then(() => WaitOver(coins, orb));
        }
    }

    void WaitOver(SceneObject sum, GoldenDragonOrb orb)
    {
        // the flight may have ended early, in a window of another shape
        orb.Object.LocalPosition = Over(sum);
        orb.MoveBackToOrigin(GoldenDragonOrb.ORB_BACK_ORIGIN_DELAY);
    }

    Vector3 Over(SceneObject sum)
    {
        var middle = Object.ToLocal(sum.Position);
        return new(middle.X, middle.Y + heightOverSum, 0);
    }

    void OnGoldenDragonOrbReturn()
    {
        if (focusedOrb != null) UnFocusOrb();
    }
}

/// <summary>A coloured ball with a multiplier on it.</summary>
public sealed class GoldenDragonOrb : Component
{
    public const float ORB_MOVE_DURATION = 0.35f, ORB_BACK_ORIGIN_DELAY = 0.95f;
    const float SecondsToVanish = 0.2f;

    /// <summary>Told with the colour of the flames, and when a copy is back from the reels.</summary>
    public const string ReachedCenter = "OnGoldenDragonOrbCenter", Returned = "OnGoldenDragonOrbReturn";

    public Label multiplierLabel;
    public Sprite orbWidget;

    /// <summary>Of the flames around it.</summary>
    public Color effectColor = new(0, 1, 1);

    /// <summary>Its place when nothing moves it: in the ring, or for a copy the centre.</summary>
    public Vector3 origin;

    /// <summary>That of the wild to which a copy was sent.</summary>
    public SymbolCoordinates cell { get; set; }

    public int multiplier { get; private set; } = 1;

    /// <summary>Where it is, or is on its way to.</summary>
    public Vector3 target { get; private set; }

    public bool atOrigin => target == origin;

    public void SetUpLabel(int value) => (multiplier, multiplierLabel.text) = (value, "x" + value);

    public void SetActive(bool isActive) => Object.SetActive(isActive);

    /// <summary>Moves and grows into the centre, or back into the ring.</summary>
    public void Animate(bool direction, float scale = 1)
    {
        var flight = MoveToPosition(direction ? Vector3.Zero : origin, scale);
        if (direction) flight.Then(() => NotificationCenter.Post(ReachedCenter, this, new() { ["color"] = effectColor }));
    }

    public Tween MoveToPosition(Vector3 endPosition, float scale)
    {
        target = endPosition;
        Object.LeaveCells();
        Object.StopTweens();
        Object.ScaleTo(scale, ORB_MOVE_DURATION);
        return Object.MoveLocalTo(endPosition, ORB_MOVE_DURATION).Ease(Ease.QuadInOut).OnThisShape();
    }

    public void SetPosition(Vector3 pos)
    {
        Object.LeaveCells();
        Object.StopTweens();
        Object.LocalPosition = target = pos;
    }

    public void MoveBackToOrigin(float delay = 0) =>
        MoveToPosition(origin, 1).Delay(delay).Then(() => NotificationCenter.Post(Returned, this));

    public void Vanish()
    {
        Object.StopTweens();
        Object.ScaleTo(0, SecondsToVanish).Then(() => SetActive(false));
    }

    public void ResetOrb() => SetPosition(origin);
}
