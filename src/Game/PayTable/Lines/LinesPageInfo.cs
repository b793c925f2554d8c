namespace Brightwin;

/// <summary>The page that shows how the pay lines run: one section below the other, all of them in the middle of the page.</summary>
public sealed class LinesPageInfo : Component
{
    /// <summary>The column of the sections.</summary>
    public SceneObject itemsTransforrm;

    public Template<LinesFocusedItem> prefabLinesFocusedItem;

    /// <summary>Sections that are higher together shrink to this.</summary>
    public float mostHeight = 730;

    public bool existItems { get; private set; }

    /// <summary>Height of the sections so far.</summary>
    public float itemsHight { get; private set; }

    protected override void OnStart()
    {
        foreach (var section in SlotsEngine.Instance.machine.paytableLineInfo) prefabLinesFocusedItem.Copy(itemsTransforrm).SetInfo(this, section);
        var scale = Math.Min(1, mostHeight / itemsHight);
        Object.LocalScale = new(scale, scale, 1);
    }

    /// <summary>Puts a section below the others.</summary>
    public void AddItemsHight(SceneObject section, float height)
    {
        section.LocalPosition = section.LocalPosition with { Y = -itemsHight };
        existItems = true;
        itemsHight += height;
        itemsTransforrm.LocalPosition = itemsTransforrm.LocalPosition with { Y = itemsHight * 0.5f };
    }
}
