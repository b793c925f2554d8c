namespace Brightwin.Machines;

/// <summary>The mirror ball in the hub of the wheels: its facets wander across it, and flash as they face the light.</summary>
public sealed class RediruzUvazaZazuzWheelBallRotate : Component
{
    /// <summary>The share of its place that a facet fills.</summary>
    const float Fill = 0.86f;

    /// <summary>Row after row from the top. There are only those of the half that is seen: one that leaves comes in again.</summary>
    public Sprite[] facets = [];

    public int columns = 8;
    public float radius = 100;

    /// <summary>Half turns a second.</summary>
    public float scrollSpeed = 0.5f;

    /// <summary>The facets take these in turn.</summary>
    public Color[] colors = [];

    protected override void OnUpdate()
    {
        var rows = facets.Length / columns;
        for (var index = 0; index < facets.Length; index++)
        {
            var (row, column) = Math.DivRem(index, columns);
            var (down, ring) = MathF.SinCos(MathF.PI * ((row + 0.5f) / rows - 0.5f));
            var (right, front) = MathF.SinCos(MathF.PI * (((column + row % 2 * 0.5f) / columns + Time.Now * scrollSpeed) % 1 - 0.5f));

            var facet = facets[index];
            facet.Object.LocalPosition = new(radius * ring * right, -radius * down, 0);
            facet.Size = new System.Numerics.Vector2(front / columns, 1f / rows) * (MathF.PI * radius * ring * Fill);
            // the light comes from the upper left
            var light = Math.Clamp(0.8f * ring * front - 0.42f * (ring * right + down), 0, 1);
            var color = Color.Lerp(Color.Black, colors[(row * 3 + column * column) % colors.Length], 0.5f + 0.5f * light);
            facet.color = Color.Lerp(color, Color.White, MathF.Pow(light, 12));
        }
    }
}
