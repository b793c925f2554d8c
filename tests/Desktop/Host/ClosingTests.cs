/*
 * Checks what the end of a game saves, that games without a seed differ from each other, and that
 * the game's clock carries on from one run to the next. EndWitness writes the events it hears into
 * the settings, and the test reads them back from the data folder once the host is gone.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Notes in the settings what it hears at the end of the game.</summary>
public sealed class EndWitness : Component
{
    protected override void OnPause(bool paused) => Note("pause");

    protected override void OnQuit() => Note("quit");

    /// <summary>
    /// Appends to what is already there, so the text shows the order of the events as well.
    /// </summary>
    void Note(string what) => Prefs.SetString("heard", Prefs.GetString("heard") + what + " ");
}

public sealed class ClosingTests : IDisposable
{
    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    [Theory]
    [InlineData("window", "pause quit ")]
    [InlineData("button", "pause quit ")]
    [InlineData("code", "")]
    public void A_player_who_leaves_is_saved_and_quitting_from_code_saves_nothing(string by, string saved)
    {
        // Disposing the host ends the game, and in the window case nothing else does, so the
        // settings are read only after this block.
        using (var host = new GameHost(Paintings.Setup with { DataFolder = place.Path }))
        {
            host.Open(Beginning.Of("gallery"));
            new SceneObject("Witness").Add<EndWitness>();
            host.Step();
            if (by != "window") host.World.AskQuit(byPlayer: by == "button");
        }

        Assert.Equal(saved, new SettingsStore(place.Path).GetString("heard"));
    }

    [Fact]
    public void Each_start_of_a_players_game_has_its_own_luck_and_the_real_clock()
    {
        // Takes one number from each of three sources of chance, so that two games can be compared
        // source by source.
        static (int Result, int Seen, long Server) Draw()
        {
            using var host = new GameHost(Paintings.Setup with { Seed = null });
            host.Open(Beginning.Of("gallery"));
            Assert.Null(host.World.Epoch);
            Assert.NotEqual(Timeout.InfiniteTimeSpan, host.Server.TimeForARequest);
            return (RandomSet.singleInRange(1, int.MaxValue), Chance.Range(0, int.MaxValue), host.Server.FirstSeed);
        }

        var (first, second) = (Draw(), Draw());

        Assert.NotEqual(first.Result, second.Result);
        Assert.NotEqual(first.Seen, second.Seen);
        Assert.NotEqual(first.Server, second.Server);
    }

    [Fact]
    public void Time_goes_on_where_the_last_run_ended()
    {
        var setup = Paintings.Setup with { DataFolder = place.Path };
        DateTime Run(float seconds)
        {
            using var host = new GameHost(setup);
            host.Open(Beginning.Of("gallery"));
            host.Run(seconds);
            return DateTimeCheat.UtcNow;
        }

        var first = Run(10);
        var second = Run(1);

        // The second run lasts one second and so ends that much after the first. A clock that
        // began again at the same moment would end about nine seconds before it.
        Assert.InRange((second - first).TotalSeconds, 1, 1.1);
    }
}
