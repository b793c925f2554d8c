/*
 * Checks assets that are made only when needed: when making begins, when the result can be used,
 * and when it is freed and made again. Makers are tasks, often held back by a TaskCompletionSource
 * so that a test decides when they finish. Resources.Arrived is waited for after that, and only
 * then is a picture or sound expected to be ready. Time passes only through the world's steps, so
 * the waits for freeing cost no real seconds.
 */
namespace Brightwin.Tests;

public sealed class LateAssetsTests
{
    [Fact]
    public void A_picture_shows_as_soon_as_it_is_made()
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
        // Draws the picture over the whole display and reads a pixel in the middle: black means
        // that nothing was drawn.
        Color Drawn()
        {
            display.Batcher.Clear(Color.Black);
            display.Batcher.Quad(picture, new Extent(0, 0, 8, 8), Color.White);
            return display.PixelAt(4, 4);
        }

        // The size is known from the call, and asking for it doesn't start the maker.
        Assert.Equal((4, 2, 0), (picture.Width, picture.Height, begun));
        Assert.Equal(Color.Black, Drawn());
        Assert.Equal(Color.Black, Drawn());
        // The first drawing starts the maker and the second finds it already at work.
        Assert.Equal(1, begun);
        Assert.False(Resources.Arrived.IsCompleted);

        painted.SetResult(Picture.Blank);
        Resources.Arrived.Wait();
        Assert.Equal(Color.White, Drawn());
    }

    [Fact]
    public void A_picture_in_a_list_is_made_as_it_comes_near_and_freed_far_away()
    {
        using var world = new World();
        using var display = Display.OffScreen(16, 9);
        Screen.Use(display, everyFrame: false);
        new SceneObject("camera").Add<Camera>();
        var tile = new SceneObject("tile").Add<Texture>();
        tile.mainTexture = LateAssets.Picture("tile", 1, 1, () => Task.FromResult(Picture.FromPixels(1, 1, new byte[4])));
        tile.freeWhenFar = true;
        // The width of the camera's view in world units, for a display of 16 by 9.
        var width = 2 * Find.All<Camera>()[0].orthographicSize * 16 / 9;
        tile.Size = new(width / 10);
        var list = new SceneObject("list").Add<Panel>();
        list.clip = new(0, 0, width, width);
        tile.Object.SetParent(list.Object);
        tile.Object.Add<Culling>();

        // Places are in widths of the view, whose edge lies at 0.5. At 0.62 the tile is still
        // outside but near enough to be made. At 1.2 it isn't made on the way in, yet at -1.2 it
        // is kept on the way out, so a tile near the limit isn't made and freed by turns. At -2 it
        // is freed.
        foreach (var (place, isHeld) in new[] { (3f, false), (1.2f, false), (0.62f, true), (0f, true), (-1.2f, true), (-2f, false), (0f, true) })
        {
            tile.Object.LocalPosition = new(place * width, 0, 1);
            world.Step(0.1f);
            Resources.Arrived.Wait();
            display.BeginFrame();
            Screen.Draw();
            Assert.True(tile.mainTexture.IsReady == isHeld, $"at {place}");
        }
    }

    [Fact]
    public void A_sound_begins_once_it_is_made()
    {
        using var world = new World();
        var made = new TaskCompletionSource<Waveform>();
        var voice = world.Speaker.Play(LateAssets.Sound("late", () => made.Task));

        // Five seconds pass without the sound, and the voice keeps waiting at its beginning.
        world.Step(5);
        Assert.True(voice.IsPlaying);

        // 44100 samples last one second, so 0.5 is halfway and 0.6 more runs past the end.
        made.SetResult(new(new short[44100]));
        Resources.Arrived.Wait();
        world.Step(0.5f);
        Assert.Equal(0.5f, voice.Position, 3);
        world.Step(0.6f);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void However_quickly_a_sound_is_made_it_begins_after_the_frame_that_asked_for_it()
    {
        using var world = new World();
        var sound = LateAssets.Sound("quick", () => Task.FromResult(new Waveform(new short[44100])));
        // Starts as true, so that a false at the end can only come from the handler.
        var wasReady = true;
        world.FrameOver += () =>
        {
            sound.Begin();
            wasReady = sound.IsReady;
        };

        world.Step();
        Resources.Arrived.Wait();

        Assert.Equal((false, true), (wasReady, sound.IsReady));
    }

    [Fact]
    public void What_is_released_is_freed_and_comes_again_at_its_next_use()
    {
        using var world = new World();
        var painting = new TaskCompletionSource<Picture>();
        var picture = LateAssets.Picture("late", 1, 1, () => painting.Task, "cellar");
        var sound = LateAssets.Sound("late", () => Task.FromResult(new Waveform(new short[100])), "cellar");
        var other = LateAssets.Picture("other", 1, 1, () => Task.FromResult(Picture.Blank), "attic");
        // Each round needs a new completion source, since one can be completed only once; the
        // picture's maker reads the variable when it is called.
        void Ask()
        {
            painting = new();
            LateAssets.Begin(picture);
            LateAssets.Begin(other);
            sound.Begin();
        }
        Picture Arrive()
        {
            var painted = Picture.FromPixels(1, 1, new byte[4]);
            painting.SetResult(painted);
            Resources.Arrived.Wait();
            return painted;
        }

        Ask();
        // Released while still being made: the picture that arrives afterwards is disposed of at
        // once, and the other owner's picture is untouched.
        LateAssets.Release("cellar");
        Assert.True(Arrive().Sheet.IsDisposed);
        Assert.Equal((false, false, true), (picture.IsReady, sound.IsReady, other.IsReady));

        Ask();
        Arrive();
        Assert.Equal((true, 100), (picture.IsReady, sound.Length));

        // The sheet is fetched beforehand, so that its disposal can be checked after the picture
        // has let go of it.
        var (sheet, voice) = (picture.Sheet, world.Speaker.Play(sound, loop: true));
        LateAssets.Release("cellar");
        // Releasing also stops a voice that is looping the sound, and its length goes back to 0.
        Assert.Equal((true, false, 0, false), (sheet.IsDisposed, picture.IsReady, sound.Length, voice.IsPlaying));
    }

    [Fact]
    public void A_picture_that_nobody_looks_at_is_freed_and_comes_again_with_its_scene()
    {
        using var world = new World();
        world.Scenes.Source = name => new SceneObject(name);
        using var display = Display.OffScreen(8, 8);
        Picture Painted(string name, string owner = "") => LateAssets.Picture(name, 1, 1, () => Task.FromResult(Picture.FromPixels(1, 1, new byte[4])), owner);
        var (shown, closed, kept, early) = (Painted("shown"), Painted("closed"), Painted("kept", "machine"), Painted("early"));
        LateAssets.Keep("machine");
        LateAssets.Rehearse(early);
        // Draws the given pictures in steps of a quarter second, so 25 seconds are 100 frames.
        // Waiting in each frame lets a picture asked for in one be there for the next.
        void Pass(float seconds, params Picture[] drawn)
        {
            for (; seconds > 0; seconds -= 0.25f)
            {
                display.BeginFrame();
                foreach (var picture in drawn) display.Batcher.Quad(picture, new Extent(0, 0, 8, 8), Color.White);
                world.Step(0.25f);
                Resources.Arrived.Wait();
            }
        }
        (bool, bool, bool, bool) Held() => (shown.IsReady, closed.IsReady, kept.IsReady, early.IsReady);

        // the first lobby comes beside the scene of its loader
        world.Scenes.LoadAdditive("lobby");
        Pass(1, shown, closed, kept);
        Pass(25, shown);
        // After 25 seconds undrawn, closed is still held; 10 more and it is freed. Its owner keeps
        // kept throughout.
        Assert.Equal((true, true, true, false), Held());
        Pass(10, shown);
        Assert.Equal((true, false, true, false), Held());

        LateAssets.GoOver("machine");
        world.Scenes.Load("machine");
        Pass(3, closed);
        // A change of scene doesn't wait that long: shown is gone within 3 seconds, and drawing
        // has brought closed back.
        Assert.Equal((false, true, true, false), Held());

        LateAssets.GoOver("lobby");
        Resources.Arrived.Wait();
        // Ready before the lobby is loaded, because shown was drawn there the last time.
        Assert.True(shown.IsReady);
        world.Scenes.Load("lobby");
        Pass(3, shown);
        Assert.Equal((true, false, true, false), Held());

        // a store fills the screen for a while
        new SceneObject("store").Add<Camera>();
        var main = new SceneObject("main") { Tag = "MainCamera" }.Add<Camera>();
        main.Enabled = false;
        Pass(40);
        // 40 seconds without the main camera don't count against a picture; the same time with it
        // on frees shown.
        Assert.True(shown.IsReady);
        main.Enabled = true;
        Pass(40);
        Assert.False(shown.IsReady);
    }

    [Fact]
    public void What_cannot_be_made_is_logged_and_replaced()
    {
        using var world = new World();
        var picture = LateAssets.Picture("late", 4, 2, () => throw new InvalidDataException("no colours"));

        LateAssets.Begin(picture);

        Assert.True(picture.IsReady);
        Assert.Contains(Log.Lines, l => l.Text.Contains("no colours"));
    }
}
