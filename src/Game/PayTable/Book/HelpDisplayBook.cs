namespace Brightwin;

/// <summary>A book of help pages: one is open, dots tell which, arrows lead to its neighbours.</summary>
public class HelpDisplayBook : Component
{
    public Template<UIToggleState>? pageDotTemplate;

    /// <summary>Where the pages are put.</summary>
    public SceneObject bookRoot;

    public UIGrid dotGrid;

    /// <summary>Each shown only where there is a page on its side.</summary>
    public SceneObject arrowLeft, arrowRight;

    public List<Template> pageTemplates = [];

    /// <summary>Opens the first page whenever the book is shown.</summary>
    public bool refreshOnEnable;

    /// <summary>A page and its dot.</summary>
    public sealed record PagePair(SceneObject m_page, UIToggleState m_pageDot)
    {
        public void SetActive(bool active)
        {
            m_page.SetActive(active);
            m_pageDot.ToggleStatus(active);
        }
    }

    public List<PagePair> bookPages { get; } = [];

    /// <summary>The open page; -1 in an empty book.</summary>
    public int currentPageIndex { get; private set; }

    public int BookPagesCount => bookPages.Count;

    protected override void OnCreate()
    {
        ClickListener.Of(arrowLeft).OnClick.Add(PageLeft);
        ClickListener.Of(arrowRight).OnClick.Add(PageRight);
    }

    protected override void OnStart()
    {
        if (bookPages.Count == 0) LoadPages();
    }

    protected override void OnEnable()
    {
        if (refreshOnEnable) SetPage(0, true);
    }

    public void PageLeft() => SetPage(currentPageIndex - 1, false);

    public void PageRight() => SetPage(currentPageIndex + 1, false);

    /// <summary>Opens a page, or the nearest one that exists.</summary>
    /// <param name="force">Shows it even if it counts as open already.</param>
    public virtual void SetPage(int index, bool force)
    {
        index = Math.Min(Math.Max(index, 0), bookPages.Count - 1);
        if (index == currentPageIndex && !force) return;

        for (var i = 0; i < bookPages.Count; i++) bookPages[i].SetActive(i == index);
        currentPageIndex = index;
        arrowLeft.SetActive(index > 0);
        arrowRight.SetActive(index < bookPages.Count - 1);
    }

    /// <summary>Replaces the pages by those of other templates.</summary>
    public void PopulatePages(IEnumerable<Template> templates)
    {
        foreach (var (page, dot) in bookPages)
        {
            page.DestroyNow();
            dot.Object.DestroyNow();
        }
        bookPages.Clear();
        pageTemplates = [.. templates];
        LoadPages();
    }

    public virtual void LoadPages()
    {
        if (pageTemplates.Count == 0) return;
        foreach (var template in pageTemplates) Add(template.Copy(bookRoot));
        Open();
    }

    protected void Add(SceneObject page)
    {
        if (pageDotTemplate is not { } template) throw new InvalidOperationException($"The book {Object.Path} has no template for its dots.");
        var dot = template.Copy(dotGrid.Object);
        dot.Object.Name = "dot_" + bookPages.Count;
        bookPages.Add(new(page, dot));
    }

    protected void Open()
    {
        dotGrid.repositionNow = true;
        SetPage(0, true);
    }
}
