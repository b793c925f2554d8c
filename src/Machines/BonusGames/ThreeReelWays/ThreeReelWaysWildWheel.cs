/*
 * Shows a multiplier that the machine has already drawn, and has no say in it. Init builds one
 * wedge for each value and hands ReelStopping to the reels manager, which runs it for the stopping
 * reels. For a winning wild, a routine lifts the symbol, carries the wheel to the spotlight, turns
 * it to the drawn wedge, shows the multiplier and sends the wheel home. The routine and
 * OnWheelRests meet in wheelSpinning: the routine sets it and waits until the other clears it. The
 * start of the next spin puts the colors back.
 */
using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Turns onto the multiplier that a winning wild has drawn. It waits beside the reels, and the payout waits for it.</summary>
public sealed class ThreeReelWaysWildWheel : BaseMachineAnimationEffects
{
    const float SecondsToMove = 0.6f;

    /// <summary>The wild that is lifted off the reels, and the multiplier on it.</summary>
    public SceneObject wildGO, winGroup;

    public Label payoutLabel;
    public SpinnableWheel spinnableWheel;
    public WheelDressing dressing;
    public Template<ThreeReelWaysWildWedge> wedgePrefab;

    /// <summary>Carries the wheel from its place to that of <see cref="spotlight"/> and back.</summary>
    public SceneObject carrier, spotlight;

    public Color[] wedgeColors = [];
    public int tier1Max = 6, tier2Max = 10;
    public Color tier1Color = Color.White, tier2Color = new(0, 1, 1), tier3Color = new(1, 0.92f, 0.02f), disabledColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>How far the number of a wedge that didn't win turns grey.</summary>
    public float disabledColorBlend;

    public float preSpinDelay = 2, spinResultDelay = 2;

    readonly List<ThreeReelWaysWildWedge> wildWedges = [];
    int[] wildValues = [];
    bool wheelSpinning;
    (Vector3 Position, Vector3 Scale) home;

    /// <summary>The share of the way to the spotlight that the wheel has been carried.</summary>
    float carried;

    protected override void Init()
    {
        if (SlotMachine.Current is not ThreeReelWaysSlotMachine machine) return;
        ReelsManager.Instance!.preReelStoppedAnims = () => ReelStopping(machine);
        home = (carrier.LocalPosition, carrier.LocalScale);
        wildValues = machine.GetWildValues();
        // Wedges are made in the order of the machine's values, so the index that the machine has
        // drawn also fits wildValues, wildWedges and the stop given to the wheel.
        foreach (var (index, value) in wildValues.Index())
        {
            var wedge = wedgePrefab.Copy(spinnableWheel.Object);
            wedge.Object.LocalRotation = new(0, 0, -SpinnableWheel.GetAngle(index, wildValues.Length));
            // The colors start over when there are fewer of them than wedges; at least one has to
            // be set.
            wedge.cloth.color = wedgeColors[index % wedgeColors.Length];
            wedge.Setup(value, GetLabelColor(value), Color.Lerp(GetLabelColor(value), disabledColor, disabledColorBlend));
            wildWedges.Add(wedge);
        }
    }

    /// <summary>
    /// Both bounds belong to the lower tier. With the limits of 6 and 10, a 5 is in the first tier,
    /// a 10 in the second and a 20 in the third.
    /// </summary>
    Color GetLabelColor(int wildValue) => wildValue <= tier1Max ? tier1Color : wildValue <= tier2Max ? tier2Color : tier3Color;

    protected override void OnSpinStarted(Notification notification)
    {
        // The lifted wild is still active only if the wheel was shown since the last reset;
        // otherwise there is nothing to undo.
        if (!wildGO.ActiveSelf) return;
        wildGO.SetActive(false);
        winGroup.SetActive(false);
        dressing.HideWin();
        foreach (var wedge in wildWedges) wedge.ToggleColor(true);
    }

    IEnumerator ReelStopping(ThreeReelWaysSlotMachine machine)
    {
        // A wild outside the winning cells turns no wheel. Several winning ones would take their
        // turns one after another, all onto the same wedge.
        foreach (var cell in ReelsManager.CellsOf(machine.slotWinningSymbols))
            if (machine.GetSymbol(cell.column, cell.row) == SlotMachine.SYMBOL_WILD)
                yield return StartRoutine(SpinWheelAnimation(cell, machine.wildIndex));
    }

    IEnumerator SpinWheelAnimation(SymbolCoordinates cell, int won)
    {
        wildGO.StayOver(cell.column, cell.row);
        wildGO.SetActive(true);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.expandingWildOverride);
        // Not waited for: the wheel travels while the pause below runs, so a preSpinDelay shorter
        // than SecondsToMove would start the turn on the way.
        Carry(1);
        var board = ReelsManager.Instance!;
        yield return board.LetBoardBeSeen(preSpinDelay);

        // Set before the wheel is started, so that OnWheelRests can't be overruled by a later
        // assignment and leave the loop waiting.
        wheelSpinning = true;
        spinnableWheel.Spin(won, wildWedges.Count);
        while (wheelSpinning) yield return null;
        yield return board.LetBoardBeSeen(0);

        (payoutLabel.text, payoutLabel.color) = (wildValues[won] + "x", GetLabelColor(wildValues[won]));
        winGroup.SetActive(true);
        for (var wedge = 0; wedge < wildWedges.Count; wedge++) wildWedges[wedge].ToggleColor(wedge == won);
        yield return board.LetSignBeRead(spinResultDelay);

        // The winner fades like the others before the wheel goes home, and the wedges stay dim
        // until the next spin starts.
        wildWedges[won].ToggleColor(false);
        Carry(0);
    }

    void OnWheelRests()
    {
        wheelSpinning = false;
        dressing.ShowWin();
    }

    void Carry(float share)
    {
        // Ends a move that is still under way, so that two don't pull at the carrier; the new one
        // sets out from the share reached so far.
        carrier.StopTweens();
        Tweens.Value(carried, share, SecondsToMove, Place).Ease(Ease.QuadInOut).For(carrier);
    }

    void Place(float share)
    {
        carried = share;
        // The spotlight may have another parent, so its position and scale are first turned into
        // those of the carrier's parent. A share of 0 is home and 1 the spotlight.
        var space = carrier.Parent!;
        carrier.LocalPosition = Vector3.Lerp(home.Position, space.ToLocal(spotlight.Position), share);
        carrier.LocalScale = Vector3.Lerp(home.Scale, spotlight.Scale / space.Scale, share);
    }

    // the spotlight is elsewhere once the window has another shape
    protected override void OnLateUpdate()
    {
        // At 0 the wheel is at home, which is kept relative to its parent and needs no correction.
        if (carried > 0) Place(carried);
    }
}

/// <summary>One multiplier of the wild wheel.</summary>
public sealed class ThreeReelWaysWildWedge : Component
{
    const float SecondsToFade = 0.5f;

    public Label label;
    public Sprite cloth;

    Color labelColor, disabledColor;

    public void Setup(int value, Color color, Color whenDisabled) =>
        (label.text, label.color, labelColor, disabledColor) = (value + "x", color, color, whenDisabled);

    public void ToggleColor(bool showColor)
    {
        // An earlier fade has to end first, or both would write the color of the label.
        label.Object.StopTweens();
        label.Object.ColorTo(showColor ? labelColor : disabledColor, SecondsToFade);
    }
}
