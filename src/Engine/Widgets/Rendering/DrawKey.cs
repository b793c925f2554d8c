using System.Numerics;

namespace Brightwin.Engine;

/// <summary>
/// Place in the drawing order: sorting layer and order, render queue, distance from the camera, depth, place in the tree.
/// The greater one lies in front.
/// </summary>
readonly record struct DrawKey(long Rank, long Place, int Sequence) : IComparable<DrawKey>
{
    // finer than any distance that is meant: rounding in turned parents must not change the order
    const float StepsPerUnit = 65536;

    public static DrawKey Of(Renderer renderer, int order, int sequence, Vector3 eye, Vector3 forward)
    {
        order += renderer.sortingOrder;
        if (renderer.sortingLayer != "") order += LayerRank(renderer.sortingLayer);
        var queue = renderer.SharedMaterial?.RenderQueue ?? Material.DefaultQueue;

        ref readonly var matrix = ref renderer.Object.Matrix;
        var distance = Vector3.Dot(matrix.Translation - eye, forward);
        var steps = (long)Math.Clamp(MathF.Round(distance * StepsPerUnit), int.MinValue, int.MaxValue);
        return new(((long)order << 16) + queue, (-steps << 32) + renderer.depth, sequence);
    }

    static int LayerRank(string layer) => layer switch
    {
        "background" => -1_000_000,
        "foreground" => 1_000_000,
        _ => 0,
    };

    public int CompareTo(DrawKey other)
    {
        if (Rank != other.Rank) return Rank < other.Rank ? -1 : 1;
        if (Place != other.Place) return Place < other.Place ? -1 : 1;
        return Sequence.CompareTo(other.Sequence);
    }
}
