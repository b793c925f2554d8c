using System.Collections;

namespace Brightwin.Machines;

/// <summary>During free spins each bonus symbol sends a star to the bar that collects them.</summary>
public sealed class ReelsOneReelsHandler : PrizeWheelReelsHandler
{
    const float FlightSeconds = 0.5f, SecondsBetweenStars = 0.15f;

    public override void OnReelSettled(Reel reel)
    {
        if (SlotMachine.Current.spinType != SpinType.FREESPIN) return;

        var seconds = FlightSeconds;
        foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_FREESPIN))
        {
            var bar = Widget<BonusStarsBar>();
            seconds += SecondsBetweenStars;
            WinBoxes.Instance?.CreateFlyingStarEffect(reel.reelNumber, row, bar.GetNextBonusStar().Position, bar.Object, seconds, true, Ease.QuadInOut);
        }
    }

    // the sign that follows tells of spins which a star has brought: it must shine by then
    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (SlotMachine.Current is { spinType: SpinType.FREESPIN, freespinsGained: > 0 }) yield return Wait.Seconds(WinBoxes.Instance?.SecondsOfStars ?? 0);
    }
}
