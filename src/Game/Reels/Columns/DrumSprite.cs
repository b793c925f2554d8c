namespace Brightwin;

/// <summary>One face of a drum. It is seen only from the front: the back would show through between the symbols before it.</summary>
public sealed class DrumSprite : Sprite
{
    protected override void Draw(DrawPass pass)
    {
        if (Object.Matrix.M33 > 0) base.Draw(pass);
    }
}
