namespace Brightwin.Engine;

/// <summary>Whether the device can reach others.</summary>
public static class Network
{
    static readonly PerGame<bool> reachable = new(true);

    /// <summary>True unless the host says otherwise: those others are on this machine, whatever its own network does.</summary>
    public static ref bool IsReachable => ref reachable.Value;
}
