namespace Brightwin.Engine;

/// <summary>Pictures that are made while the game runs on. Their size is known at once, their pixels show as soon as they are there.</summary>
public static class LatePictures
{
    /// <param name="make">Called when the picture is first drawn; its work belongs on other threads.</param>
    public static Picture Of(string name, int width, int height, Func<Task<Picture>> make)
    {
        Picture? picture = null;
        picture = Picture.Pending(name, width, height, () => Resources.Expect(Bring()));
        return picture;

        async Task Bring()
        {
            try
            {
                picture!.Become(await make().ConfigureAwait(false));
            }
            catch (Exception e)
            {
                Log.Exception(e, $"The picture {name} could not be made");
                picture!.Become(Sprites.Missing);
            }
        }
    }

    /// <summary>Makes a picture without waiting for its first use, as for what the next screen shows.</summary>
    public static void Begin(Picture picture) => picture.Sheet.Begin();
}
