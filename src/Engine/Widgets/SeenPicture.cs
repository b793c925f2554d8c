namespace Brightwin.Engine;

/// <summary>What a widget showed last. Whoever looks at it sees no gap when its picture changes: the old one stays until the next one has been made.</summary>
struct SeenPicture
{
    Picture? drawn;
    long drawnIn;

    public Picture Choose(Picture next, long frame)
    {
        var wasSeen = drawnIn >= frame - 1;
        drawnIn = frame;
        if (next.IsReady || !wasSeen || drawn is not { IsReady: true }) return drawn = next;
        LateAssets.Begin(next);
        return drawn;
    }
}
