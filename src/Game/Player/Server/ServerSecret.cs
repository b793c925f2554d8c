namespace Brightwin;

/// <summary>What the server gave this player at registration and asks for ever after. It never goes into settings or logs.</summary>
static class ServerSecret
{
    const string Name = "server_secret";

    public static string Value
    {
        get => ProtectedStore.Current.GetString(Name);
        set => ProtectedStore.Current.SetString(Name, value);
    }
}
