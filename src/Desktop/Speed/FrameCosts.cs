namespace Brightwin.Desktop;

/// <summary>Milliseconds of work of the main thread and bytes that it allocated, in one frame.</summary>
readonly record struct FrameCost(double Step, double Draw, long Bytes, long DrawnBytes)
{
    public static FrameCost Of(Action step, Action draw)
    {
        var (start, allocated) = (ThreadClock.Now, GC.GetAllocatedBytesForCurrentThread());
        step();
        var (stepped, inStep) = (ThreadClock.Now, GC.GetAllocatedBytesForCurrentThread());
        draw();
        var (drawn, inAll) = (ThreadClock.Now, GC.GetAllocatedBytesForCurrentThread());
        return new(stepped - start, drawn - stepped, inAll - allocated, inAll - inStep);
    }
}

/// <summary>What many frames cost.</summary>
sealed class FrameCosts
{
    /// <summary>A frame that takes longer than this may be felt.</summary>
    const double LongestMs = 4;

    readonly List<FrameCost> frames = [];

    public int Count => frames.Count;

    public double Worst => frames.Max(frame => frame.Step + frame.Draw);

    public double WorstDraw => frames.Max(frame => frame.Draw);

    public int TooLong => frames.Count(frame => frame.Step + frame.Draw > LongestMs);

    public void Add(FrameCost frame) => frames.Add(frame);

    public double[] Sorted(Func<FrameCost, double> part) => [.. frames.Select(part).Order()];
}
