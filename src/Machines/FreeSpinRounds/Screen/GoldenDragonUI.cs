using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>
/// The pool of multipliers as a ring of orbs. That of the free spin moves to the centre, sends a copy to each wild that
/// lands, and returns to the ring when the spin is over.
/// </summary>
public sealed class GoldenDragonUI : Component
{
    const float ORB_BACK_ORIGIN_DELAY = 0.95f;

    public GoldenDragonOrb[] dragonOrbs = [];
    public float radius = 112, focusScale = 1.45f;

    /// <summary>One for each reel, which shows one wild at most.</summary>
    public GoldenDragonOrb[] centerOrbs = [];

    public ParticleSystem flameBlast, flameArea;
    public Sprite fireLight;

    GoldenDragonOrb? focusedOrb;
    int numOfWilds;
    Routine? flight;

    static GoldenDragonSlotMachine goldenDragonMachine => (GoldenDragonSlotMachine)SlotsEngine.Instance.machine;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");

    protected override void OnEnable() => UnFocusOrb();

    void OnSpinStarted()
    {
        if (!Object.Active) return;
        flight?.Stop();
        UnFocusOrb();
        focusedOrb = Array.Find(dragonOrbs, orb => orb.Object.ActiveSelf && orb.multiplier == goldenDragonMachine.freegameLineMult);
        if (focusedOrb != null) flight = StartRoutine(FocusOrb(focusedOrb));
    }

    IEnumerator FocusOrb(GoldenDragonOrb orb)
    {
        orb.MoveToPosition(Vector3.Zero, focusScale);
        yield return Wait.Seconds(GoldenDragonOrb.ORB_MOVE_DURATION);

        flameBlast.OwnEffect.color = flameArea.OwnEffect.color = fireLight.color = orb.orbWidget.color;
        flameBlast.Play();
        flameArea.Play();
        fireLight.Object.SetActive(true);
        SlotsSoundManager.PlaySound(SlotsSoundManager.rewards.multiplierChange, SoundCaps.Feature, false);
    }

    /// <summary>Each further orb sets off from the wild before it.</summary>
    public void MoveCenterOrbToWild(int col, int row)
    {
        if (focusedOrb == null || numOfWilds >= centerOrbs.Length) return;
        var orb = centerOrbs[numOfWilds];
        orb.SetUpLabel(focusedOrb.multiplier);
        orb.orbWidget.color = focusedOrb.orbWidget.color;
        orb.Object.LocalPosition = numOfWilds == 0 ? Vector3.Zero : centerOrbs[numOfWilds - 1].target;
        orb.Object.SetActive(true);
        orb.MoveToPosition(Object.ToLocal(BoardSpace.Over(col, row, Object)), focusScale);
        numOfWilds++;
    }

    void OnSpinEnded()
    {
        if (!Object.Active) return;
        flight?.Stop();
        flight = StartRoutine(Return());
    }

    IEnumerator Return()
    {
        var sent = centerOrbs[..numOfWilds];
        var coins = TransformPositionManager.Instance?.GetPosition(TransformPositionManager.baseCoinStackCenter);

        if (sent.Length > 0 && goldenDragonMachine.finalCreditPayout > 0 && coins != null)
        {
            foreach (var orb in sent) orb.MoveToPosition(Object.ToLocal(coins.Position) with { Z = 0 }, 1);
            yield return Wait.Seconds(GoldenDragonOrb.ORB_MOVE_DURATION + ORB_BACK_ORIGIN_DELAY);
        }

        foreach (var orb in sent) orb.MoveToPosition(Vector3.Zero, 1);
        if (sent.Length > 0) yield return Wait.Seconds(GoldenDragonOrb.ORB_MOVE_DURATION);
        UnFocusOrb();
    }

    void UnFocusOrb()
    {
        (focusedOrb, numOfWilds) = (null, 0);
        foreach (var orb in centerOrbs) orb.Object.SetActive(false);
        flameArea.Stop();
        fireLight.Object.SetActive(false);

        var pool = goldenDragonMachine.freegameLineMultList;
        for (var i = 0; i < dragonOrbs.Length; i++)
        {
            dragonOrbs[i].Object.SetActive(i < pool.Length);
            if (i >= pool.Length) continue;
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / pool.Length);
            dragonOrbs[i].SetUpLabel(pool[i]);
            dragonOrbs[i].MoveToPosition(new(radius * sin, radius * cos, 0), 1);
        }
    }
}

/// <summary>A coloured ball with a multiplier on it.</summary>
public sealed class GoldenDragonOrb : Component
{
    public const float ORB_MOVE_DURATION = 0.35f;

    public Label multiplierLabel;
    public Sprite orbWidget;

    public int multiplier { get; private set; } = 1;

    /// <summary>Where it is, or is on its way to.</summary>
    public Vector3 target { get; private set; }

    public void SetUpLabel(int value) => (multiplier, multiplierLabel.text) = (value, "x" + value);

    public void MoveToPosition(Vector3 place, float scale)
    {
        target = place;
        Object.StopTweens();
        Object.MoveLocalTo(place, ORB_MOVE_DURATION).Ease(Ease.QuadInOut);
        Object.ScaleTo(scale, ORB_MOVE_DURATION);
    }
}
