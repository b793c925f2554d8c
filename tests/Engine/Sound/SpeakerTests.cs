/*
 * Checks the speaker without a sound device: Update moves its clock on, Mix fills a buffer with
 * the samples that would be heard, and a SoundRecording writes them to a file. Buffers hold left
 * and right in turn, so an even index is left and 400 floats are 200 moments. The expected levels
 * follow from one clip of constant height, in which any change of volume shows directly.
 */
using System.Runtime.InteropServices;

namespace Brightwin.Tests;

public class SpeakerTests
{
    /// <summary>
    /// One second at half of full scale, as 16384 / 32768 is 0.5.
    /// </summary>
    static readonly Waveform second = new(Enumerable.Repeat((short)16384, 44100).ToArray());

    [Fact]
    public void A_silent_speaker_follows_the_games_time()
    {
        var speaker = Speaker.Silent();
        var ended = new List<string>();
        speaker.Play(second).Ended = _ => ended.Add("plain");
        // Lasts from 0.25 to 0.75 seconds, then starts another from within its callback, which
        // must not upset the update that is going on.
        speaker.Play(second, pitch: 2, delay: 0.25f).Ended = _ => speaker.Play(second);
        speaker.Play(second).Stop();
        var loop = speaker.Play(second, loop: true);

        speaker.Update(0.5f);
        Assert.Equal(0.5f, loop.Position, 0.001f);
        Assert.Equal(3, speaker.Playing);
        speaker.Update(0.75f);
        Assert.Equal(["plain"], ended);
        Assert.Equal(0.25f, loop.Position, 0.001f);
        // After 1.25 seconds the loop is left and the sound that the callback started.
        Assert.Equal(2, speaker.Playing);
    }

    [Fact]
    public void A_sound_that_fades_out_gets_softer_until_it_ends_and_one_that_has_not_begun_never_does()
    {
        var speaker = Speaker.Silent();
        foreach (var delay in new[] { 0, 0.5f }) speaker.Play(second, loop: true, delay: delay).FadeOut(0.3f);
        Assert.Empty(speaker.Loops);
        speaker.Update(0.15f);
        var pairs = new float[400];
        speaker.Mix(pairs);
        // Halfway through the fade the clip's 0.5 has come down to 0.25.
        Assert.Equal(0.25f, pairs[^2], 0.01f);
        speaker.Update(0.15f);
        Assert.Equal(0, speaker.Playing);
    }

    [Fact]
    public void Mixes_volume_sides_and_delay_and_steps_back_before_it_gets_too_loud()
    {
        var speaker = Speaker.Silent();
        speaker.Play(second, volume: 0.5f, pan: -1, delay: 100 / 44100f);
        var pairs = new float[400];
        speaker.Mix(pairs);
        // The limiter looks ahead and so delivers everything later by that many moments; times 2
        // for the two sides.
        var begins = (100 + Limiter.Ahead) * 2;
        Assert.Equal((0, 0), (pairs[begins - 10], pairs[begins - 9]));
        Assert.Equal((0.25f, 0), (pairs[begins + 10], pairs[begins + 11]));

        var loud = Enumerable.Range(0, 10).Select(_ => speaker.Play(second)).ToList();
        speaker.Mix(pairs);
        // Ten voices of 0.5 would add up to 5 and more.
        Assert.InRange(pairs.Max(), 0.74f, 0.751f);
        // all comes down together before the loud moment, and back after it
        Assert.InRange(pairs[Limiter.Ahead * 2 - 10], 0.03f, 0.1f);
        foreach (var voice in loud) voice.Stop();
        // These are 20000 moments, less than half a second, so the first sound is still playing
        // and now alone.
        for (var i = 0; i < 100; i++) speaker.Mix(pairs);
        Assert.Equal(0.25f, pairs[0], 0.01f);

        // a pause fades, too, and so does what comes after it
        foreach (var paused in new[] { true, false })
        {
            speaker.Paused = paused;
            speaker.Mix(pairs);
            speaker.Mix(pairs);
            // Compares neighbours on the same side; a larger step would be heard as a click.
            Assert.InRange(pairs.Zip(pairs.Skip(2)).Max(pair => Math.Abs(pair.First - pair.Second)), 0, 0.01f);
            Assert.Equal(paused, pairs[^2] == 0);
        }
    }

    [Fact]
    public void A_recording_has_what_a_silent_speaker_would_play()
    {
        var folder = Directory.CreateTempSubdirectory("recording-");
        try
        {
            var file = Path.Combine(folder.FullName, "run.wav");
            using (var recording = new SoundRecording(file))
            {
                var speaker = Speaker.Silent(recording);
                speaker.Play(second, volume: 0.5f, pan: -1);
                // 75 frames are 1.25 seconds, so the recording ends in a quarter of silence.
                for (var frames = 0; frames < 75; frames++) speaker.Update(1 / 60f);
                recording.Tell("the end");
            }

            // Skips the 44 bytes of the WAV header.
            var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file).AsSpan(44));
            Assert.Equal((2 * 44100 * 5 / 4, 8192, 0, 0), (samples.Length, samples[1000], samples[1001], samples[^2]));
            Assert.Equal(["0.000 plays ", "1.000 ended ", "1.250 the end"], File.ReadAllLines(Path.Combine(folder.FullName, "run-log.txt")));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
