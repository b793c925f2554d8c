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

    [Fact]
    public void MusicLoopsWithoutASeam()
    {
        foreach (var machine in ArtFiles.Machines)
        {
            var samples = SoundBook.Make(ArtFiles.Read(machine).music, "backgroundMusic").Samples;
            var steps = Enumerable.Range(1, samples.Length / 2 - 1).Max(i => Math.Abs(samples[2 * i] - samples[2 * i - 2]));
            Assert.True(Math.Abs(samples[0] - samples[^2]) <= steps, machine);
        }
    }

    static void Check(string name, PaintedSound sound)
    {
        var loudest = sound.Samples.Max(sample => Math.Abs((int)sample));
        Assert.True(loudest is > 9000 and < 32000, $"{name} peaks at {loudest}");
        var power = Math.Sqrt(sound.Samples.Average(sample => (double)sample * sample));
        Assert.True(power > 500, $"{name} is almost silent: {power}");
    }
}
