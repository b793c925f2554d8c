namespace Brightwin.Desktop;

/// <summary>Lets a camera draw into the picture of a widget.</summary>
public class GalleryMirror : Component
{
    public Camera camera;

    public Texture screen;

    public int width = 512;

    public int height = 288;

    protected override void OnCreate() => screen.mainTexture = camera.target = Picture.Target(width, height, "mirror");

    protected override void OnDestroy()
    {
        camera.target = null;
        screen.mainTexture?.Dispose();
    }
}
