using Brightwin.Desktop;
using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>What was painted for the tests of this project: one painting serves them all, also in the next run.</summary>
static class Paintings
{
    /// <summary>All machines together take two gigabytes, and other versions of the game may be tested beside this one.</summary>
    const long Room = 6L << 30;

    public static Painter Painter { get; } = new(Path.Combine(Path.GetTempPath(), "brightwin-paint-tests"), Room);

    public static HostSetup Setup { get; } = new() { Seed = 1, Painter = Painter };
}
