using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Where the tests of this project keep what was painted: one painting serves them all.</summary>
static class Paintings
{
    public static string Folder { get; } = Path.Combine(Path.GetTempPath(), "brightwin-paint-tests");

    public static HostSetup Setup { get; } = new() { Seed = 1, PaintingsFolder = Folder };
}
