namespace Brightwin.Machines;

/// <summary>Plays the prize wheel, and shows the spins that a running round wins.</summary>
public sealed class StackedReelsHandler : PrizeWheelReelsHandler
{
    protected override bool SendsStars => true;
}
