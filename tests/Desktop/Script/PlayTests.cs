using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Plays the scripts of the folder "plays". Each also runs by hand: ./play drive tests/Desktop/Script/plays/free-spins.txt</summary>
public sealed class PlayTests : IDisposable
{
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "plays");

    readonly TemporaryPlace place = new();

    public void Dispose() => place.Dispose();

    public static TheoryData<string> Plays => [.. Directory.GetFiles(folder, "*.txt").Select(file => Path.GetFileNameWithoutExtension(file)).Order()];

    [Theory]
    [MemberData(nameof(Plays))]
    public void The_game_plays(string name)
    {
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);

        run.Play(File.ReadAllLines(Path.Combine(folder, name + ".txt")));

        Assert.Empty(run.Failures);
    }
}
