namespace Brightwin.Engine;

/// <summary>A stored object tree to copy into the scene. Its values can be read without a copy.</summary>
public class Template(SceneObject original)
{
    /// <summary>The stored tree itself.</summary>
    public SceneObject Original => original;

    public string Name => original.Name;

    /// <summary>Puts a copy into the scene; an active one runs its created and enabled callbacks inside this call.</summary>
    public SceneObject Copy(SceneObject? parent = null) => original.Copy(parent);

    public override string ToString() => original.Name;
}

/// <summary>A template whose root carries a component of that kind.</summary>
public sealed class Template<T>(SceneObject original) : Template(original) where T : Component
{
    public T Value => Original.Get<T>() ?? throw new InvalidOperationException($"The template {Name} carries no {typeof(T).Name}.");

    public new T Copy(SceneObject? parent = null) => base.Copy(parent).Get<T>()!;
}
