namespace Brightwin;

/// <summary>The page that shows how the pay lines run: one section below the other, all of them in the middle of the page.</summary>
public sealed class LinesPageInfo : Component
{
    /// <summary>The column of the sections.</summary>
    public SceneObject itemsTransforrm;

    public Template<LinesFocusedItem> prefabLinesFocusedItem;

    /// <summary>Sections that are higher together shrink to this.</summary>
    public float mostHeight = 730;

    /// <summary>More sections than this would shrink too much on one page, and get a page each.</summary>
    public int mostSections = 2;

    /// <summary>Which of the pages this one is, from 0.</summary>
    public int number { get; set; }

    public int PagesNeeded => Sections.Count > mostSections ? Sections.Count : 1;

    public bool existItems { get; private set; }

    /// <summary>Height of the sections so far.</summary>
    public float itemsHight { get; private set; }

    static List<LineInfo> Sections => SlotsEngine.Instance.machine.paytableLineInfo;

    protected override void OnStart()
    {
        foreach (var section in PagesNeeded == 1 ? Sections : [Sections[number]]) prefabLinesFocusedItem.Copy(itemsTransforrm).SetInfo(this, section);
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
