namespace Brightwin.Engine;

/// <summary>The place of a target in the order of drawing, taken from the hindmost thing that it shows.</summary>
readonly record struct Layering(SceneObject Target, long Rank, float Distance, int Depth)
{
    // as fine as the order of drawing
    const float SameDistance = 1 / 65536f;

    public static Layering Of(SceneObject target, float distance)
    {
        var order = 0;
        for (SceneObject? at = target; at is not null; at = at.Parent)
        {
            if (at.Get<Panel>() is { Running: true } panel) order += panel.depth;
            if (at.Get<Canvas>() is { Running: true } canvas) order += canvas.sortingOrder;
        }
        var rank = Hindmost(target, target) is { } back ? DrawKey.Of(back, order, 0, default, default).Rank : ((long)order << 16) + Material.DefaultQueue;
        return new(target, rank, distance, DepthOf(target));
    }

    public bool IsInFrontOf(Layering other)
    {
        if (Rank != other.Rank) return Rank > other.Rank;
        if (Math.Abs(Distance - other.Distance) > SameDistance) return Distance < other.Distance;
        if (Depth != other.Depth) return Depth > other.Depth;
        return IsLater(Target, other.Target);
    }

    // a button lies in front of its window, however deep its picture was set
    static int DepthOf(SceneObject target)
    {
        var depth = int.MinValue;
        for (SceneObject? at = target; at is not null; at = at.Parent)
            if (at.Get<BoxCollider>() is not null) depth = Math.Max(depth, Hindmost(at, at)?.depth ?? 0);
        return depth;
    }

    // what has a collider of its own does not count for the one around it
    static Renderer? Hindmost(SceneObject at, SceneObject target)
    {
        if (!at.Active || (at != target && at.Get<BoxCollider>() is not null)) return null;
        if (at.Get<Culling>() is { Running: true, IsOutside: true }) return null;

        var back = at.Get<Renderer>();
        var children = at.Children;
        for (var i = 0; i < children.Count; i++)
            if (Hindmost(children[i], target) is { } found && (back is null || found.depth < back.depth)) back = found;
        return back;
    }

    static bool IsLater(SceneObject a, SceneObject b)
    {
        var (depthA, depthB) = (Generation(a), Generation(b));
        for (var i = depthA; i > depthB; i--) a = a.Parent!;
        for (var i = depthB; i > depthA; i--) b = b.Parent!;
        // one stands below the other: children are drawn over their parents
        if (ReferenceEquals(a, b)) return depthA >= depthB;

        while (!ReferenceEquals(a.Parent, b.Parent)) (a, b) = (a.Parent!, b.Parent!);
        return a.SiblingIndex > b.SiblingIndex;
    }

    static int Generation(SceneObject thing)
    {
        var count = 0;
        for (var at = thing.Parent; at is not null; at = at.Parent) count++;
        return count;
    }
}
