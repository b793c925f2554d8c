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
    public void The_game_plays(string name) => Play(1, File.ReadAllLines(Path.Combine(folder, name + ".txt")));

    [Theory]
    [InlineData(4)]
    [InlineData(77)]
    public void Whatever_is_tapped_in_a_machine_it_plays_on(ulong seed) => Play(
        seed,
        "wait OnLobbyLoadingComplete 20",
        "click MachineDisplayRoot_Knight",
        "wait OnReelsInitialized 20",
        "random-taps 180",
        "play-on");

    void Play(ulong seed, params string[] script)
    {
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path, Seed = seed }, Beginning.OfGame);

        run.Play(script);

        Assert.Empty(run.Failures);
    }
}
