namespace Brightwin;

/// <summary>A singleton that is looked up in the scene and made when it is missing, except while the game quits.</summary>
public abstract class MonoSingletonSelfGenerating<T> : Component where T : MonoSingletonSelfGenerating<T>, new()
{
    static readonly PerGame<T?> instance = new((T?)null);

    /// <summary>The instance. It is missing only while the game quits, when nothing calls for it any more.</summary>
    public static T Instance
    {
        get
        {
            if (instance.Value == null && !Quitting.HasBegun)
            {
                instance.Value = SelfMade.Search<T>();
                if (instance.Value == null) instance.Value = new SceneObject(typeof(T).Name + "_(self-generated)").Add<T>();
            }
            return instance.Value!;
        }
    }

    /// <summary>True when an instance lives; asking makes none.</summary>
    public static bool Exists => instance.Value != null;

    protected override void OnQuit() => Quitting.Begin();
}
