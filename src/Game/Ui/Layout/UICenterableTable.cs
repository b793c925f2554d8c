using System.Numerics;

namespace Brightwin;

/// <summary>A table of children of different sizes that stands around its origin instead of beginning there.</summary>
public sealed class UICenterableTable : UITable
{
    public CenterOptions centerOption;

    public enum CenterOptions { Horizontal, Vertical, Both }

    protected override void OnPlaced()
    {
        if (WidgetArea.Of(Object, Object) is not { } all) return;
        var way = new Vector3(
            centerOption == CenterOptions.Vertical ? 0 : all.Centre.X,
            centerOption == CenterOptions.Horizontal ? 0 : all.Centre.Y,
            0);
        foreach (var child in Object.Children) child.LocalPosition -= way;
    }
}
