namespace Brightwin;

/// <summary>What one row of a pooled list shows.</summary>
public interface IProfileCellData
{
    int cellType { get; }

    void LoadData(JsonDictionary data);
}

/// <summary>A row of a pooled list, which shows one item after another.</summary>
public class DynamicGridObject : Component
{
    public virtual void UpdateInfo(IProfileCellData data) { }
}

/// <summary>Draws nothing, but is as large as a whole pooled list, so that its scroll panel knows how far it reaches.</summary>
public sealed class DynamicGridContainer : Widget
{
    public void SetGridSize(float width, float height) => Size = new(width, height);

    protected override void OnCreate() => pivot = Pivot.TopLeft;

    protected override void Draw(DrawPass pass) { }
}
