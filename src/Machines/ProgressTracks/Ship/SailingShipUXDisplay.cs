using System.Collections;
using System.Numerics;
using static Brightwin.Machines.SailingTrack;

namespace Brightwin.Machines;

/// <summary>The track around the reels, with its bonuses and the ship.</summary>
public sealed class SailingShipUXDisplay : Component
{
    const float SecondsToSail = 0.6f, SecondsBeforeFlight = 0.5f, SecondsToArrival = 1.33f;
    const float SecondsHidden = 1.45f, SecondsToReappear = 0.5f;

    public Template<SailingShipBonus> sailingShipBonusPrefab;
    public SceneObject sailingShipBonusParentGroup;

    /// <summary>Sails along the track; the hull within it turns to follow the side.</summary>
    public SceneObject ship, hull;

    /// <summary>Flies on the ship while multipliers count.</summary>
    public SceneObject pennant;

    public Label pennantLabel;

    /// <summary>The pennant's place on the upper and on the right side, behind the ship: it hides no bonus ahead, and neither the machine's name nor a lit symbol hides it.</summary>
    public Vector3 behindOnTop, behindOnRight;

    /// <summary>The ship's wake while the spins are free.</summary>
    public SceneObject freeSpinsEffect;

    public CellFlights flights;

    /// <summary>From the edge of the reels' window to the middle of the squares.</summary>
    public float distance = 36;

    public List<SailingShipBonus> sailingShipBonuses { get; } = [];

    public int shipCurrentPos { get; private set; }

    /// <summary>The multipliers collected on this side; they stay lit up to its corner.</summary>
    readonly List<int> sailingShipBonusesToDisable = [];

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, nameof(OnFreeSpinsStart), nameof(OnFreeSpinsEnd), nameof(OnBetSelectionChange), nameof(OnSpinEnded));
        for (var square = 0; square < Squares; square++)
        {
            var marker = sailingShipBonusPrefab.Copy(sailingShipBonusParentGroup);
            marker.Object.LocalPosition = PlaceOf(square);
            marker.cornerMark.SetActive(IsCorner(square));
            sailingShipBonuses.Add(marker);
        }
    }

    public void SetProgressPosition(int square)
    {
        TurnTo(square);
        ship.LocalPosition = PlaceOf(square);
    }

    /// <summary>Shows what lies on the track already: a spin has come back after the program was killed.</summary>
    public void ShowTrack(SailingShipSlotMachine machine)
    {
        // what lies under the ship has been taken
        for (var square = 0; square < Squares; square++)
            if (square != machine.shipPos && machine.bonusTrack[square] is { Kind: not TrackBonusKind.EMPTY } bonus) sailingShipBonuses[square].SetBonus(bonus, 0);
        // from a corner on it counts no more
        if (machine.currentMult > 1 && !IsCorner(shipCurrentPos)) ShowMultiplier(SlotsEngine.betLevelSelection);
    }

    public void MoveProgressPosition(int square)
    {
        TurnTo(square);
        if (IsCorner(square)) EndSide();
        var from = ship.LocalPosition;
        ship.StopTweens();
        Tweens.Value(0f, 1f, SecondsToSail, part => ship.LocalPosition = Vector3.Lerp(from, PlaceOf(square), part)).Ease(Ease.QuadInOut).For(ship);
    }

    /// <summary>Lets the symbols that have earned a bonus fly to its square, where it comes up as they arrive.</summary>
    public void AddBonus(int square, TrackBonus bonus, SymbolCoordinates[] earnedBy)
    {
        sailingShipBonuses[square].SetBonus(bonus, earnedBy.Length > 0 ? SecondsToArrival : 0);
        StartRoutine(Fly(earnedBy, SailingShipSlotMachine.SymbolOf(bonus.Kind), sailingShipBonuses[square].Object));
    }

    /// <summary>The ship takes what lies on its square.</summary>
    public void ActivateCurrBonus(decimal betLevel)
    {
        var marker = sailingShipBonuses[shipCurrentPos];
        var isMultiplier = marker.bonusType == TrackBonusKind.MULT_BONUS;
        marker.ActivateBonus();
        if (!isMultiplier) return;
        sailingShipBonusesToDisable.Add(shipCurrentPos);
        ShowMultiplier(betLevel);
    }

    /// <summary>It counts from the ship to the end of the side.</summary>
    void ShowMultiplier(decimal betLevel)
    {
        for (var square = shipCurrentPos; square <= CornerOf(shipCurrentPos); square++) sailingShipBonuses[square].highlight.SetActive(true);
        NameMultiplier(betLevel);
        pennant.SetActive(true);
    }

    /// <summary>The pennant names what the side's multipliers add to a win at this bet.</summary>
    public void NameMultiplier(decimal betLevel)
    {
        // the next machine sets its bet while this track still stands
        if (SlotMachine.Current is SailingShipSlotMachine machine) pennantLabel.text = machine.MultiplierAt(betLevel) + "X";
    }

    public void DeactivateCurrBonus() => sailingShipBonuses[shipCurrentPos].ResetBonus();

    /// <summary>Takes a symbol off the reels until its bonus has reached the track.</summary>
    public void HideSymbol(int column, int row)
    {
        var symbol = ReelsManager.Instance!.GetSymbolObject(column, row);
        symbol.SetAlpha(0);
        Tweens.Value(0f, 1f, SecondsToReappear, symbol.SetAlpha).Delay(SecondsHidden).For(symbol.Object);
    }

    void OnFreeSpinsStart() => freeSpinsEffect.SetActive(true);

    void OnFreeSpinsEnd()
    {
        freeSpinsEffect.SetActive(false);
        OnBetSelectionChange();
    }

    void OnSpinEnded()
    {
        if (IsCorner(shipCurrentPos)) StartRoutine(TakePennantDown());
    }

    void OnBetSelectionChange() => NameMultiplier(SlotsEngine.betLevelSelection);

    // it names the reason for the corner's win, and the next spin begins a side without multipliers
    IEnumerator TakePennantDown()
    {
        while (WinTelling.IsOn && IsCorner(shipCurrentPos)) yield return null;
        pennant.SetActive(false);
    }

    IEnumerator Fly(SymbolCoordinates[] cells, string symbol, SceneObject to)
    {
        yield return Wait.Seconds(SecondsBeforeFlight);
        foreach (var cell in cells)
        {
            flights.StickerOf(cell).ShowSymbol(symbol);
            flights.FlyOut(cell, to.Position, static () => { });
        }
    }

    void EndSide()
    {
        foreach (var square in sailingShipBonusesToDisable) sailingShipBonuses[square].ResetBonus();
        sailingShipBonusesToDisable.Clear();
        foreach (var marker in sailingShipBonuses) marker.highlight.SetActive(false);
    }

    void TurnTo(int square)
    {
        shipCurrentPos = square;
        var (isBack, isUpright) = (square >= Squares / 2, square % (Squares / 2) >= LongSide);
        hull.LocalRotation = new(0, 0, !isUpright ? 0 : isBack ? 90 : 270);
        hull.LocalScale = new(isBack && !isUpright ? -1 : 1, 1, 1);
        var behind = isUpright ? behindOnRight : behindOnTop;
        pennant.LocalPosition = isBack ? -behind : behind;
    }

    // the second half of the track is the first one turned about the middle
    Vector3 PlaceOf(int square)
    {
        var half = BoardSpace.Window / 2 + new Vector2(distance);
        var steps = square % (Squares / 2) + 1f;
        var place = steps <= LongSide
            ? new Vector3(float.Lerp(-half.X, half.X, steps / LongSide), half.Y, 0)
            : new Vector3(half.X, float.Lerp(half.Y, -half.Y, (steps - LongSide) / ShortSide), 0);
        return square < Squares / 2 ? place : -place;
    }
}

/// <summary>One square of the track, and the bonus on it.</summary>
public sealed class SailingShipBonus : Component
{
    const float SecondsToPop = 0.4f;

    public SceneObject bonusGroup, chestBonus, freeSpinBonus, multiplierBonus, chestActivateBonus;
    public Label multiplierBonusLabel;
    public SceneObject cornerMark;

    /// <summary>Shows where a multiplier counts.</summary>
    public SceneObject highlight;

    public ParticleSystem activationParticleEffect;

    /// <summary>Stays on a bonus that has been collected and still counts.</summary>
    public ParticleSystem activatedParticleEffect;

    public TrackBonusKind bonusType { get; private set; }

    public void SetBonus(TrackBonus bonus, float delay)
    {
        ResetBonus();
        bonusType = bonus.Kind;
        chestBonus.SetActive(bonusType == TrackBonusKind.CHEST_BONUS);
        freeSpinBonus.SetActive(bonusType == TrackBonusKind.FREESPIN_BONUS);
        multiplierBonus.SetActive(bonusType == TrackBonusKind.MULT_BONUS);
        multiplierBonusLabel.text = bonus.Value.ToString();
        bonusGroup.SetActive(bonusType != TrackBonusKind.EMPTY);
        bonusGroup.LocalScale = Vector3.Zero;
        bonusGroup.ScaleTo(1, SecondsToPop).Delay(delay).Ease(Ease.BackOut);
    }

    public void ResetBonus()
    {
        bonusType = TrackBonusKind.EMPTY;
        bonusGroup.StopTweens();
        bonusGroup.SetActive(false);
        chestActivateBonus.SetActive(false);
        ActivatedBonusEffect(false);
    }

    /// <summary>A chest opens and free spins go; a multiplier stays to be seen.</summary>
    public void ActivateBonus()
    {
        var collected = bonusType;
        if (collected == TrackBonusKind.EMPTY) return;
        activationParticleEffect.Play();
        if (collected != TrackBonusKind.MULT_BONUS) ResetBonus();
        else ActivatedBonusEffect(true);
        chestActivateBonus.SetActive(collected == TrackBonusKind.CHEST_BONUS);
    }

    public void ActivatedBonusEffect(bool activate) => activatedParticleEffect.Object.SetActive(activate);
}
