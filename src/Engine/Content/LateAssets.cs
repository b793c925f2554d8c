namespace Brightwin.Engine;

/// <summary>Pictures and sounds that are made while the game runs on: silent and invisible until they are there.</summary>
public static class LateAssets
{
    /// <param name="make">Called when the picture is first drawn; its work belongs on other threads.</param>
    public static Picture Picture(string name, int width, int height, Func<Task<Picture>> make)
    {
        Picture? picture = null;
        picture = Engine.Picture.Pending(name, width, height, () => Resources.Expect(Bring(name, make, made => picture!.Become(made), Sprites.Missing)));
        return picture;
    }

    /// <param name="make">Called when the sound is first played; its work belongs on other threads.</param>
    public static Waveform Sound(string name, Func<Task<Waveform>> make)
    {
        Waveform? sound = null;
        sound = new(name, () => Resources.Expect(Bring(name, make, made => sound!.Become(made), new Waveform([], name: name))));
        return sound;
    }

    /// <summary>Makes a picture without waiting for its first use, as for what the next screen shows.</summary>
    public static void Begin(Picture picture) => picture.Sheet.Begin();

    static async Task Bring<T>(string name, Func<Task<T>> make, Action<T> give, T whenFailed)
    {
        try
        {
            give(await make().ConfigureAwait(false));
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{name} could not be made");
            give(whenFailed);
        }
    }
}
