using System.Numerics;

namespace Brightwin.Engine;

/// <summary>An object under construction, with what only its file knows: its line, its box and its place among all objects.</summary>
sealed class Piece
{
    static readonly Vector2 reference = new(1920, 1080);

    readonly List<Piece> children = [];

    Piece(SceneObject made, ContentPlace place, Piece? parent)
    {
        Object = made;
        Place = place;
        Parent = parent;
    }

    /// <summary>The empty screen around the root of a file.</summary>
    public static Piece Screen(ContentPlace place) => new(SceneObject.Store(""), place, null) { Size = reference };

    public SceneObject Object { get; }

    /// <summary>Whether the file gives it a place of its own.</summary>
    public bool IsPlaced { get; set; }

    /// <summary>True for what covers the whole screen, so that its edges are those of the screen.</summary>
    public bool IsScreen => Parent is null || (Parent.IsScreen && !IsPlaced && (Size == default || Size == reference));

    public ContentPlace Place { get; }

    public Piece? Parent { get; }

    public IReadOnlyList<Piece> Children => children;

    /// <summary>Width and height in the parent's units; 0 where nothing gives one.</summary>
    public Vector2 Size;

    /// <summary>Numbers of the first and after the last object of this tree, in the order of the file.</summary>
    public int From, To;

    public Piece Add(string name, ContentPlace place)
    {
        var piece = new Piece(SceneObject.Store(name), place, this);
        piece.Object.Layer = Object.Layer;
        children.Add(piece);
        if (Parent is not null) Object.Adopt(piece.Object);
        return piece;
    }

    /// <summary>The size of this piece or of the nearest one around it that has any.</summary>
    public Vector2 Box => Size != default || Parent is null ? Size : Parent.Box;

    /// <summary>Where the middle of the box lies, seen from the object.</summary>
    public Vector2 Middle => Object.Get<Widget>() is { } widget ? (new Vector2(0.5f) - widget.pivot.Place()) * Size : default;

    public void MoveBy(float x, float y) => Object.LocalPosition += new Vector3(x, y, 0);
}
