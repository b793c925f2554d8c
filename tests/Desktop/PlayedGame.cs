using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>For tests that play the whole game by script steps, with a data folder of their own, and look into it in between.</summary>
public abstract class PlayedGame : IDisposable
{
    readonly TemporaryFolder place = new();

    protected readonly DriveRun run;

    protected PlayedGame() => run = new(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);

    public void Dispose()
    {
        run.Dispose();
        place.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Play(params string[] script)
    {
        run.Play(script);
        run.AssertPassed();
    }
}

static class DriveRunChecks
{
    public static void AssertPassed(this DriveRun run) => Assert.True(run.Failures.Count == 0, string.Join('\n', run.Failures));
}
