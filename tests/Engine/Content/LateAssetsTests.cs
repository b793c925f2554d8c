namespace Brightwin.Tests;

public sealed class LateAssetsTests
{
    [Fact]
    public void APictureShowsAsSoonAsItIsMade()
    {
        using var world = new World();
        using var display = Display.OffScreen(8, 8);
        var painted = new TaskCompletionSource<Picture>();
        var begun = 0;
        var picture = LateAssets.Picture("late", 4, 2, () =>
        {
            begun++;
            return painted.Task;
        });
        Color Drawn()
        {
            display.Batcher.Clear(Color.Black);
            display.Batcher.Quad(picture, new Extent(0, 0, 8, 8), Color.White);
            return display.PixelAt(4, 4);
        }

        Assert.Equal((4, 2, 0), (picture.Width, picture.Height, begun));
        Assert.Equal(Color.Black, Drawn());
        Assert.Equal(Color.Black, Drawn());
        Assert.Equal(1, begun);
        Assert.False(Resources.Arrived.IsCompleted);

        painted.SetResult(Picture.Blank);
        Resources.Arrived.Wait();
        Assert.Equal(Color.White, Drawn());
    }

    [Fact]
    public void ASoundBeginsOnceItIsMade()
    {
        using var world = new World();
        var made = new TaskCompletionSource<Waveform>();
        var voice = world.Speaker.Play(LateAssets.Sound("late", () => made.Task));

        world.Step(5);
        Assert.True(voice.IsPlaying);

        made.SetResult(new(new short[44100]));
        Resources.Arrived.Wait();
        world.Step(0.5f);
        Assert.Equal(0.5f, voice.Position, 3);
        world.Step(0.6f);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void WhatCannotBeMadeIsLoggedAndReplaced()
    {
        using var world = new World();
        var picture = LateAssets.Picture("late", 4, 2, () => throw new InvalidDataException("no colours"));

        LateAssets.Begin(picture);

        Assert.True(picture.IsReady);
        Assert.Contains(Log.Lines, l => l.Text.Contains("no colours"));
    }
}
