using System.Net.NetworkInformation;

namespace Brightwin.Engine;

/// <summary>Whether the device can reach others.</summary>
public static class Network
{
    static readonly PerGame<bool?> told = new((bool?)null);

    /// <summary>As the device reports it, unless the host has said otherwise.</summary>
    public static bool IsReachable
    {
        get => told.Value ?? NetworkInterface.GetIsNetworkAvailable();
        set => told.Value = value;
    }
}
