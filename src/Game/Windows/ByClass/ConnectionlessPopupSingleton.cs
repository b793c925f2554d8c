namespace Brightwin;

/// <summary>Base of windows of which there is one: the first who asks has it made.</summary>
public abstract class ConnectionlessPopupSingleton<T> : Component where T : ConnectionlessPopupSingleton<T>
{
    static readonly PerGame<T?> instance = new((T?)null);

    public static T? Instance
    {
        get
        {
            if (instance.Value == null) instance.Value = ConnectionlessPopupManager.GetWindow<T>();
            return instance.Value;
        }
    }

    /// <summary>Whether the window has been made; asking makes none.</summary>
    public static bool Exists => instance.Value != null;
}
