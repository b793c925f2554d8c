namespace Brightwin;

/// <summary>A page that shows how the pay lines run. The book has one for each section of the machine's lines.</summary>
public sealed class LinesPageInfo : Component
{
    /// <summary>Holds the section in the middle of the page.</summary>
    public SceneObject itemsTransforrm;

    public Template<LinesFocusedItem> prefabLinesFocusedItem;

    /// <summary>A higher section shrinks to this.</summary>
    public float mostHeight = 730;

    /// <summary>Which of the pages this one is, from 0.</summary>
    public int number { get; set; }

    public int PagesNeeded => Sections.Count;

    public bool existItems { get; private set; }

    /// <summary>Height of the sections so far.</summary>
    public float itemsHight { get; private set; }

    static List<LineInfo> Sections => SlotMachine.Current.paytableLineInfo;

    protected override void OnStart()
    {
        prefabLinesFocusedItem.Copy(itemsTransforrm).SetInfo(this, Sections[number]);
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
