using Brightwin.Desktop;
using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>What was painted for the tests of this project: one painting serves them all, also in the next run.</summary>
static class Paintings
{
    /// <summary>A whole run paints 1.8 GB. With less room each would lose what the next one needs first.</summary>
    const long Room = 3L << 30;

    public static Painter Painter { get; } = new(Path.Combine(Path.GetTempPath(), "brightwin-paint-tests"), Room);

    public static HostSetup Setup { get; } = new() { Seed = 1, Painter = Painter };
}
