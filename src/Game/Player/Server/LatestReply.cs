namespace Brightwin;

/// <summary>
/// Keeps the replies about one subject in order. One that a later one has overtaken knows less: it would take back what the
/// player has done since.
/// </summary>
public sealed class LatestReply
{
    static readonly PerGame<int> requests = new(0);

    int taken;

    /// <summary>The number of a request that is about to be sent.</summary>
    public static int Ask() => ++requests.Value;

    /// <summary>Whether the reply to this request is to be taken. One that has failed must not ask.</summary>
    public bool Takes(int request)
    {
        if (request < taken) return false;
        taken = request;
        return true;
    }

    /// <summary>The subject has changed: whatever is still on its way was asked for before.</summary>
    public void Change() => taken = Ask();
}
