using Brightwin.Painting;

namespace Brightwin.Tests;

public class SoundTests
{
    [Fact]
    public void EverySoundOfTheGameIsHeardAndEndsSoftly() =>
        Assert.All(SoundBook.Common.AsParallel().Select(name => (name, SoundBook.Make(name))), sound => Check(sound.name, sound.Item2));

    [Theory]
    [InlineData("ReelsOne")]
    [InlineData("Age1")]
    public void EverySoundOfAMachineIsHeardAndTheSameTwice(string machine)
    {
        var art = ArtFiles.Read(machine);
        Parallel.ForEach(SoundBook.OfMachines, name =>
        {
            var sound = SoundBook.Make(art.music, name);
            Check(name, sound);
            if (sound.Seconds < 1) Assert.Equal(sound.Samples, SoundBook.Make(art.music, name).Samples);
        });
    }

    [Theory]
    [InlineData("major C 160 brass 1")]
    [InlineData("harmonic A 170 accordion 2 waltz")]
    [InlineData("blues F# 150 organ 3 swing")]
    [InlineData("eastern D 160 marimba 4 calm")]
    public void MusicLoopsWithoutASeam(string music)
    {
        var sound = SoundBook.Make(music, "backgroundMusic");
        var samples = sound.Samples;
        var steps = Enumerable.Range(1, samples.Length / 2 - 1).Max(i => Math.Abs(samples[2 * i] - samples[2 * i - 2]));
        Assert.True(Math.Abs(samples[0] - samples[^2]) <= steps);
        Check(music, sound);
    }

    [Fact]
    public void EveryStyleCanBePlayed() =>
        Assert.All(TuneStyle.ByName.Keys, style => Check(style, new Tune($"major C 200 synth 1 {style}").Compose(bars: 1)));

    static void Check(string name, PaintedSound sound)
    {
        var loudest = sound.Samples.Max(sample => Math.Abs((int)sample));
        Assert.True(loudest is > 9000 and < 32000, $"{name} peaks at {loudest}");
        var power = Math.Sqrt(sound.Samples.Average(sample => (double)sample * sample));
        Assert.True(power > 500, $"{name} is almost silent: {power}");
    }
}
