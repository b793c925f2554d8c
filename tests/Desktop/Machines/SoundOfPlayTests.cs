/*
 * Plays scripted spins with a silent speaker that records, then judges the sounds by the log and
 * the samples written to a temporary folder. The log has one line for each event, beginning with
 * its time in seconds; Tell adds marks of the test's own, by which the log is cut into passages.
 * In it, "stopped" is a sound that was cut off, "ended" one that ran out and "drops" one that was
 * left out. Each test closes the run and the recording before it reads their files.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Brightwin.Desktop;
using Brightwin.Machines;
using Brightwin.Painting;

namespace Brightwin.Tests;

public sealed class SoundOfPlayTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test reads another's recording.
    /// </summary>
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
        // The block ends before the log is read, and closes the run first and the recording after
        // it, in reverse order of their creation. Reading inside the block could meet an
        // unfinished file.
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            // Enough credits that no forced spin fails for want of a bet.
            run.Play(["wait OnLobbyLoadingComplete 20", "set player.credits 10000000000", "enter Knight", "sleep 1"]);
            foreach (var (feature, _) in moments)
            {
                // The mark comes before the spin, so that all its sounds stand below it in the
                // log.
                recording.Tell("for " + feature);
                run.Play([$"force {feature}", "play-on", "sleep 1"]);
            }
            run.AssertPassed();
        }

        var log = File.ReadAllLines(place.File("play-log.txt"));
        Assert.DoesNotContain(log, line => line.Contains(" drops "));
        // Takes the lines after the feature's mark up to the next mark, so a win's sound can't be
        // satisfied by the spin after it.
        foreach (var (feature, sound) in moments)
            Assert.Contains(log.SkipWhile(line => !line.EndsWith(" for " + feature)).Skip(1).TakeWhile(line => !line.Contains(" for ")), line => line.Contains(" plays sounds/Knight/") && line.Contains(sound));

        // the last reels of the free spins keep the player waiting
        float At(string what) => float.Parse(log.First(line => line.EndsWith($" {what} sounds/Knight/spinLongerAnticipationLoop")).Split(' ')[0], CultureInfo.InvariantCulture);
        // Both times are those of the first matching line. The loop has to be cut off between 1
        // and 20 seconds after it began.
        Assert.InRange(At("stopped") - At("plays"), 1, 20);
    }

    /// <summary>The reels fall almost at once when the player stops them.</summary>
    [Fact]
    public void A_loss_is_softer_than_the_smallest_win_and_a_big_win_is_silent_once_it_was_tapped_away()
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter Knight", "sleep 3"]);
            // Five passages, each begun by a mark: a loss, a small win, a big win that is tapped
            // away, the quiet after it, and one more loss. The second click in the first one stops
            // the reels early.
            foreach (var steps in (string[][])
                [
                    ["force loss", "click SpinButton", "sleep 0.7", "click SpinButton", "rest", "sleep 1"],
                    ["force win", "click SpinButton", "rest", "sleep 1"],
                    ["force big-win-2", "click SpinButton", "until BigWinEffect2.Running", "sleep 1", "click SkipButton", "sleep 0.4"],
                    ["sleep 2"],
                    ["force loss", "click SpinButton", "rest"],
                ])
            {
                recording.Tell("next");
                run.Play(steps);
            }
            run.AssertPassed();
        }

        // the last coins of the big win would ring in the middle of the next spin
        Assert.DoesNotContain(File.ReadLines(place.File("play-log.txt")), line => line.EndsWith("cashBack"));

        var times = File.ReadLines(place.File("play-log.txt")).Where(line => line.EndsWith(" next")).Select(line => float.Parse(line.Split(' ')[0], CultureInfo.InvariantCulture)).ToList();
        // Skips the 44 bytes of the WAV header and reads the rest as 16-bit samples, left and
        // right in turn.
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(place.File("play-effects.wav")).AsSpan(44)).ToArray();
        // Pairs each mark with the next, so five marks give four passages. The fifth mark is
        // needed to end the fourth passage.
        var loudness = times.Zip(times.Skip(1), Loudest).ToList();
        // From softest to loudest: the quiet after the big win, the loss, the win, the big win.
        Assert.True(loudness[3] < loudness[0] && loudness[0] < loudness[1] && loudness[1] < loudness[2], string.Join(", ", loudness));

        double Loudest(float from, float to)
        {
            // Division by 32768 brings the samples into the range from -1 to 1. The end is capped,
            // since a mark may lie beyond the last sample.
            var heard = samples[Sample(from)..Math.Min(samples.Length, Sample(to))].Select(sample => sample / 32768f).ToArray();
            var left = heard.Where((_, i) => i % 2 == 0).ToArray();
            return Loudness.Of(44100, left, [.. heard.Where((_, i) => i % 2 == 1)]).Loudest;
        }

        // Doubling after the cast keeps the index even, so a passage starts with a left sample:
        // 0.5 seconds give 22050 pairs and index 44100. Doubling inside the cast could start on
        // the right and swap the channels.
        static int Sample(float second) => (int)(second * 44100) * 2;
    }

    [Fact]
    public void The_last_win_falls_silent_as_the_next_reels_land_and_what_announces_respins_does_not()
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter Knight", "rest"]);
            // Started by hand just before a loss, so the win's sound is still playing when the
            // next reels land.
            SlotsSoundManager.PlaySound(SlotsSoundManager.wins.midWinSound, SoundCaps.Win);
            run.Play(["force loss", "sleep 0.2", "click SpinButton", "sleep 0.5", "click SpinButton", "sleep 3"]);
            run.Play(["enter Pits", "force hot-streak", "click SpinButton", "until HotStreakMessage.Running", "sleep 4"]);
            run.AssertPassed();
        }
        var log = File.ReadAllLines(place.File("play-log.txt"));
        // The win must have been cut off, while the sound that announces respins has to run to its
        // own end.
        Assert.Contains(log, line => line.Contains(" stopped ") && line.Contains("midWinSound"));
        Assert.Contains(log, line => line.Contains(" ended ") && line.Contains("freespinsStart"));
    }

    [Fact]
    public void The_next_machines_bet_is_not_heard_on_the_screen_that_is_left()
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter WaysOne", "rest", "click SpinButton", "sleep 0.2"]);
            // Leaves while the spin is still under way, 0.2 seconds after the click, so that it
            // waits for the return.
            Assert.True(LevelManager.Instance!.Enter("Knight"));
            run.Play(["sleep 3"]);
            // Changes the bet on Knight, so the return to WaysOne may have to change it back. That
            // change must not be heard.
            SlotsEngine.Instance.SetBetLevel(1, false);
            run.Play(["sleep 1"]);
            recording.Tell("back to the spin that waits");
            Assert.True(LevelManager.Instance!.Enter("WaysOne"));
            run.Play(["sleep 3"]);
            run.AssertPassed();
        }
        // Looks at the lines from the mark on, because the change of bet on Knight may be heard.
        Assert.DoesNotContain(File.ReadLines(place.File("play-log.txt")).SkipWhile(line => !line.EndsWith(" waits")), line => line.EndsWith("betRaised") || line.EndsWith("betLowered"));
    }

    /// <summary>Two bonus symbols make the third exciting, until the player stops its reel.</summary>
    [Theory]
    [InlineData("SpinningPlates", "circusDrumRoll")]
    [InlineData("VedozoVivivov", "risingSuspense")]
    [InlineData("ReraZadir", "risingSuspense")]
    public void Nothing_is_waited_for_aloud_once_the_reels_stand(string machine, string tension)
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter " + machine, "rest", "click SpinButton", "sleep 0.4"]);
            for (var reel = 0; reel < 5; reel++)
                for (var row = 0; row < SlotMachine.Current.numberOfRows; row++)
                    SlotMachine.Current.SetSymbol(reel, row, row == 0 && reel is 0 or 2 ? SlotMachine.SYMBOL_FREESPIN : "05");
            run.Play(["click SpinButton", "sleep 3"]);
            run.AssertPassed();
        }
        // The tension must have begun and been cut off. Had it run to its end, it would have
        // sounded over standing reels.
        Assert.Contains(File.ReadLines(place.File("play-log.txt")), line => line.Contains(" stopped ") && line.EndsWith(tension));
        Assert.DoesNotContain(File.ReadLines(place.File("play-log.txt")), line => line.Contains(" ended ") && line.EndsWith(tension));
    }

    [Fact]
    public void No_drums_roll_for_a_third_bonus_symbol_where_a_wild_reel_leaves_it_no_place()
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter SpinningPlates", "force loss", "play-on"]);
            var machine = (SpinningPlatesSlotMachine)SlotMachine.Current;
            // The meter is filled before the click, so that this spin makes reel 4 wild, as the
            // assertion below confirms.
            machine.wildReelTokens[4] = SpinningPlatesSlotMachine.FullMeter;
            run.Play(["click SpinButton", "sleep 0.4"]);
            Assert.True(machine.IsWildReel(4));
            // Leaves out reel 4, which is wild. With bonus symbols on reels 0 and 2, it is the
            // place that a third one can't take.
            for (var reel = 0; reel < 4; reel++)
                for (var row = 0; row < machine.numberOfRows; row++)
                    machine.SetSymbol(reel, row, row == 0 && reel is 0 or 2 ? SlotMachine.SYMBOL_FREESPIN : "05");
            // Nobody stops the reels here, so the drums would have had time to begin.
            run.Play(["wait OnSpinEnded"]);
            run.AssertPassed();
        }
        Assert.DoesNotContain(File.ReadLines(place.File("play-log.txt")), line => line.EndsWith("circusDrumRoll"));
    }

    [Fact]
    public void No_coin_rings_for_a_round_that_has_won_nothing()
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter SailingShip", "rest", "set SlotsEngine.machine.shipNextPos 13", "force empty-round", "click SpinButton",
                "until FreeSpinUI.status == WaitingForUserToStartFreespins", "sleep 3", "click StartButton", "wait OnCloseFreeSpinResults", "sleep 1"]);
            run.AssertPassed();
        }
        // Coins before the start of the free spins belong to the spin that led to them and are
        // allowed.
        Assert.DoesNotContain(File.ReadLines(place.File("play-log.txt")).SkipWhile(line => !line.EndsWith(" StartFreeSpin")), line => line.EndsWith("getCoin"));
    }

    [Fact]
    public void Thunder_is_heard_with_its_lightning_only()
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter VedozoVivivov", "rest", "force free-spins", "click SpinButton",
                "until FreeSpinUI.status == WaitingForUserToStartFreespins", "sleep 2", "click StartButton", "until FreeSpinResults.Running"]);
            // Marks the moment at which the results cover the machine; the 20 seconds after it
            // give thunder time to be heard wrongly.
            recording.Tell("covered");
            run.Play(["sleep 20"]);
            run.AssertPassed();
        }
        var log = File.ReadAllLines(place.File("play-log.txt"));
        // Thunder must occur before the mark and be absent after it. The first half matters:
        // without it, a machine that never thunders would pass.
        Assert.Equal([true, false], new[] { log.TakeWhile(line => !line.EndsWith(" covered")), log.SkipWhile(line => !line.EndsWith(" covered")) }
            .Select(part => part.Any(line => line.Contains(" plays ") && line.EndsWith("rollingThunder"))));
    }

    [Fact]
    public void Respins_that_pay_nothing_dont_sound_like_the_win_that_has_led_to_them()
    {
        using (var recording = new SoundRecording(place.File("play.wav")))
        using (var run = new DriveRun(Paintings.Setup with { Speaker = Speaker.Silent(recording) }, Beginning.OfGame))
        {
            run.Play(["rest", "set player.level 20", "enter ZuveRizudozaro", "rest", "force collect-before-free-spins", "click SpinButton", "until UIZuveRizudozaroWins.Running"]);
            run.AssertPassed();
        }
        // One win sound is expected, that of the spin which led to the respins. A second would
        // come from a respin that paid nothing.
        Assert.Single(File.ReadLines(place.File("play-log.txt")), line => line.Contains(" plays ") && line.Contains("WinSound"));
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
            // Each feature becomes two steps, forcing it and playing it out, so "eruption" given
            // twice plays two in a row.
            run.Play(["rest", "set player.credits 10000000000", "enter " + machine, "rest", .. features.SelectMany(feature => new[] { "force " + feature, "play-on" })]);
            run.AssertPassed();
        }
        Assert.DoesNotContain(File.ReadAllLines(place.File("play-log.txt")), line => line.Contains(" drops "));
    }
}
