/*
 * Runs each text file of the plays folder as a test of its own, and beside them a stretch of
 * random taps in one machine. Both go through Play, which fails on what the run reports.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Plays every script in and below the folder "plays". Each also runs by hand: ./play drive SCRIPT</summary>
public sealed class PlayTests : IDisposable
{
    static readonly string folder = Path.GetFullPath("../tests/Desktop/Script/plays", ContentFolder.Own.Path);

    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    /// <summary>
    /// A file such as a/b.txt is named a/b, and The_game_plays puts the extension back. Ordering
    /// keeps the list from depending on how the file system returns it.
    /// </summary>
    public static TheoryData<string> Plays =>
    [
        .. Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null))
            .Order(),
    ];

    [SideBySide]
    [MemberData(nameof(Plays))]
    public void The_game_plays(string name) => Play(1, File.ReadAllLines(Path.Combine(folder, name + ".txt")));

    [SideBySide]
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

        run.AssertPassed();
    }
}
