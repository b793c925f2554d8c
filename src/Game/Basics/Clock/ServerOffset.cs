namespace Brightwin;

/// <summary>How far a server's clock is ahead of the device's, as its replies tell.</summary>
struct ServerOffset
{
    public TimeSpan Ahead { get; private set; }

    /// <summary>The server wrote its time down at some moment since it was asked. The device may have slept for hours of that.</summary>
    public void Take(DateTime told, DateTime asked, DateTime now)
    {
        var (least, most) = (told - now, told - asked);
        if (Ahead > most) Ahead = most;
        if (Ahead < least) Ahead = least;
    }
}
