namespace Brightwin.Engine;

/// <summary>A stored object tree to copy into the scene. Its values can be read without a copy.</summary>
public class Template
{
    readonly Func<SceneObject> find;

    public Template(SceneObject original) : this(() => original) { }

    /// <summary>A template that is built when somebody needs it.</summary>
    internal Template(Func<SceneObject> find) => this.find = find;

    /// <summary>The stored tree itself.</summary>
    public SceneObject Original => find();

    public string Name => Original.Name;

    /// <summary>Puts a copy into the scene; an active one runs its created and enabled callbacks inside this call.</summary>
    public SceneObject Copy(SceneObject? parent = null) => Original.Copy(parent);

    public override string ToString() => Name;
}

/// <summary>A template whose root carries a component of that kind.</summary>
public sealed class Template<T> : Template where T : Component
{
    public Template(SceneObject original) : base(original) { }

    internal Template(Func<SceneObject> find) : base(find) { }

    public T Value => Original.Get<T>() ?? throw new InvalidOperationException($"The template {Name} carries no {typeof(T).Name}.");

    public new T Copy(SceneObject? parent = null) => base.Copy(parent).Get<T>()!;
}
