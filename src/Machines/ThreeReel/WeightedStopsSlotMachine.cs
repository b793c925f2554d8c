using System.Globalization;

namespace Brightwin.Machines;

/// <summary>A machine whose stops are not equally likely. It neither holds nor nudges reels.</summary>
public abstract class WeightedStopsSlotMachine : SlotMachine
{
    /// <summary>For each strip its stops with their weights.</summary>
    public RandomSet[] reelsWeights { get; private set; } = [];

    /// <summary>One text a strip: "symbol/weight" for each stop.</summary>
    protected void SetWeightedStrips(params string[] reels)
    {
        var entries = reels.Select(reel => reel.Split(' ').Select(stop => stop.Split('/')).ToArray()).ToArray();
        reelsData = Strips([.. entries.Select(reel => string.Join(' ', reel.Select(stop => stop[0])))]);
        reelsWeights = [.. entries.Select(reel => Odds.From(0, reel.Select(stop => int.Parse(stop[1], CultureInfo.InvariantCulture))))];
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            var given = debugStops is not null && reel < debugStops.Length ? debugStops[reel] : -1;
            var strip = reel + currentReelData * numberOfReels;
            stops[reel] = given >= 0 && given < reelsData[strip].Length ? given : reelsWeights[strip].roll();
            ShowStop(reel);
            CountReel(reel);
        }
    }
}
