namespace Brightwin;

/// <summary>What the server gave this player at registration and asks for ever after. It never goes into settings or logs.</summary>
static class ServerSecret
{
    const string Name = "server_secret", OwnerName = "server_player";

    /// <summary>True for a new player, and for one whose secret was lost or is known to the server no more.</summary>
    public static bool MustRegister => App.Player.id == Player.Unregistered || Value == "";

    public static string Value
    {
        get => ProtectedStore.Current.GetString(Name);
        set => ProtectedStore.Current.SetString(Name, value);
    }

    /// <summary>Whose secret it is. It is kept beside it, so that a player who has lost all settings is still known to the server.</summary>
    public static string Owner
    {
        get => Value == "" ? Player.Unregistered : ProtectedStore.Current.GetString(OwnerName, Player.Unregistered);
        set => ProtectedStore.Current.SetString(OwnerName, value);
    }
}
