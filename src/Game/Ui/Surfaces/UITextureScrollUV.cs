using System.Numerics;

namespace Brightwin;

/// <summary>Lets the picture of its texture run by.</summary>
public class UITextureScrollUV : Component
{
    public Texture texture;

    /// <summary>Whole pictures a second.</summary>
    public Vector2 scrollSpeed;

    /// <summary>An offset that has gone once round begins again at 0.</summary>
    public static Vector2 Restarted(Vector2 offset) => new(Math.Abs(offset.X) >= 1 ? 0 : offset.X, Math.Abs(offset.Y) >= 1 ? 0 : offset.Y);

    protected virtual Vector2 NextOffset(Vector2 offset) => Restarted(offset + scrollSpeed * Time.Delta);

    protected override void OnCreate() => texture.repeat = true;

    protected override void OnUpdate()
    {
        ref var shown = ref texture.uvRect;
        shown = new(NextOffset(new(shown.X, shown.Y)), shown.Z, shown.W);
    }
}

/// <summary>Lets the picture of its texture run by with the game's clock, so that all of one speed keep step.</summary>
public sealed class UITextureScrollUVSync : UITextureScrollUV
{
    protected override Vector2 NextOffset(Vector2 offset) => new(Time.Now * scrollSpeed.X % 1, Time.Now * scrollSpeed.Y % 1);
}
