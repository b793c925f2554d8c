/*
 * Draws each live particle as one quad that faces the camera. Draw first brings the cached
 * pictures up to date, then works out size, colour and turn from the particle's age and the
 * effect's curves. It changes no particle; moving them is left to the step.
 */
using System.Numerics;

namespace Brightwin.Engine;

public partial class ParticleSystem
{
    Picture[] pictures = [];
    string[] picturesOf = [];
    int picturesAt;

    protected internal override void Draw(DrawPass pass)
    {
        if (Count == 0) return;

        FindPictures();
        var effect = Effect;
        var look = SharedMaterial ?? (effect.material == "" ? null : Materials.Find(effect.material));
        // particles face the camera
        var right = pass.Camera.Object.DirectionToWorld(Vector3.UnitX);
        var up = pass.Camera.Object.DirectionToWorld(Vector3.UnitY);
        for (var i = 0; i < Count; i++)
        {
            ref readonly var particle = ref particles[i];
            var age = particle.Age;
            var size = particle.Size * (effect.sizeOverLife?.At(age) ?? 1);
            var color = particle.Color.Fade(effect.alphaOverLife?.At(age) ?? 1);
            if (effect.colorOverLife is not null) color *= effect.colorOverLife.At(age);
            if (size <= 0 || color.A <= 0) continue;

            var picture = PictureOf(particle);
            var (sin, cos) = MathF.SinCos(particle.Turn * MathF.PI / 180);
            var lived = particle.FullLife - particle.Life;
            var width = size * picture.Width / Math.Max(picture.Height, 1);
            // The cosine narrows the picture and, when negative, mirrors it: at one somersault a
            // second from 0, the width is gone after 0.25 s and full but mirrored after 0.5 s.
            if (particle.Flip != 0) width *= MathF.Cos((particle.FlipStart + particle.Flip * lived) * MathF.Tau);
            var across = (right * cos + up * sin) * width;
            var upwards = (up * cos - right * sin) * size;
            var place = new Matrix4x4(
                across.X, across.Y, across.Z, 0,
                upwards.X, upwards.Y, upwards.Z, 0,
                0, 0, 1, 0,
                particle.Position.X, particle.Position.Y, particle.Position.Z, 1);
            pass.Batcher.Quad(picture, place, Extent.Unit, pass.Tint(color), look);
        }
    }

    Picture PictureOf(in Particle particle)
    {
        if (pictures.Length == 0) return Picture.Blank;
        // Runs on from the particle's own first picture and wraps: picture 2 after 0.5 s at 10 a
        // second gives 7, which among 4 pictures is 3.
        var frame = particle.Picture + (int)((particle.FullLife - particle.Life) * Effect.frameRate);
        return pictures[frame % pictures.Length];
    }

    void FindPictures()
    {
        var names = Effect.sprites;
        // Compares the array itself, not its names, so new names need a new array to be noticed.
        if (ReferenceEquals(names, picturesOf) && picturesAt == Sprites.Version) return;
        (picturesOf, picturesAt) = (names, Sprites.Version);
        pictures = Array.ConvertAll(names, static name => Sprites.Find(name));
    }
}
