namespace Brightwin;

/// <summary>What the server gave this player at registration and asks for ever after. It never goes into settings or logs.</summary>
static class ServerSecret
{
    const string Name = "server_secret";

    /// <summary>True for a new player, and for one whose secret was lost or is known to the server no more.</summary>
    public static bool MustRegister => App.Player.id == Player.Unregistered || Value == "";

    public static string Value
    {
        get => ProtectedStore.Current.GetString(Name);
        set => ProtectedStore.Current.SetString(Name, value);
    }
}
