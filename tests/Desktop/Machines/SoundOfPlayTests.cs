using System.Globalization;
using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class SoundOfPlayTests : IDisposable
{
    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    [Fact]
    public void Whatever_a_spin_brings_is_heard_and_nothing_is_dropped()
    {
        (string Feature, string Sound)[] moments =
        [
            ("loss", "spinButtonSound"), ("win", "WinSound"), ("big-win-1", "bigWinMediumSound"), ("big-win-2", "bigWinSmallSound"), ("big-win-3", "bigWinCountUp"),
            ("five-of-a-kind", "fiveOfAKind"), ("free-spins", "freeSpinsStartSound"),
        ];
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["wait OnLobbyLoadingComplete 20", "set player.credits 10000000000", "enter Knight", "sleep 1"]);
            foreach (var (feature, _) in moments)
            {
                recording.Tell("for " + feature);
                run.Play([$"force {feature}", "play-on", "sleep 1"]);
            }
            run.AssertPassed();
        }

        var log = File.ReadAllLines(place.File("play-log.txt"));
        Assert.DoesNotContain(log, line => line.Contains(" drops "));
        foreach (var (feature, sound) in moments)
            Assert.Contains(log.SkipWhile(line => !line.EndsWith(" for " + feature)).Skip(1).TakeWhile(line => !line.Contains(" for ")), line => line.Contains(" plays sounds/Knight/") && line.Contains(sound));

        // the last reels of the free spins keep the player waiting
        float At(string what) => float.Parse(log.First(line => line.EndsWith($" {what} sounds/Knight/spinLongerAnticipationLoop")).Split(' ')[0], CultureInfo.InvariantCulture);
        Assert.InRange(At("stopped") - At("plays"), 1, 20);
    }

    /// <summary>Many of one kind follow each other, and sounds of another kind come between them.</summary>
    [Theory]
    [InlineData("Volcano", "eruption", "eruption")]
    [InlineData("RediruzUvazaZazuz", "free-spins")]
    public void Swarms_of_sounds_leave_none_out(string machine, params string[] features)
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.credits 10000000000", "enter " + machine, "rest", .. features.SelectMany(feature => new[] { "force " + feature, "play-on" })]);
            run.AssertPassed();
        }
        Assert.DoesNotContain(File.ReadAllLines(place.File("play-log.txt")), line => line.Contains(" drops "));
    }
}
