namespace Brightwin;

/// <summary>A picture of pay lines with its headline and what is to be said of it, in a frame of the height that it needs.</summary>
public sealed class LinesFocusedItem : Component
{
    const float SideMargins = 50, HeadlineHeight = 42, BottomMargin = 27;

    public LineHelpFactory lineFactory;

    /// <summary>The detail stands below the picture, a sentence or more.</summary>
    public Label header, detail;

    /// <summary>The frame; its scale is its size.</summary>
    public SceneObject background;

    public LinesPageInfo? pageInfo { get; private set; }

    /// <summary>The picture on show.</summary>
    public Picture? tex { get; private set; }

    public void SetInfo(LinesPageInfo page, LineInfo section)
    {
        pageInfo = page;
        header.text = section.header;
        tex = PaytableLineAssetsManager.GetPaytableLineTexture(section);
        if (tex is not null) LateAssets.Begin(tex);

        var pictureHeight = lineFactory.SetGridontentTexture(tex, background.LocalScale.X - SideMargins);
        var height = HeadlineHeight + pictureHeight + ShowDetail(section.detail, HeadlineHeight + pictureHeight) + BottomMargin;
        background.LocalScale = new(background.LocalScale.X, height, 1);
        lineFactory.SetGridontentPos(-(HeadlineHeight + (pictureHeight + BottomMargin) * 0.5f));
        page.AddItemsHight(Object, height * (background.Parent?.LocalScale.Y ?? 1));
    }

    /// <summary>Returns the height that it takes.</summary>
    float ShowDetail(string text, float top)
    {
        detail.Object.SetActive(text != "");
        if (text == "") return 0;
        detail.text = text;
        detail.Object.LocalPosition = detail.Object.LocalPosition with { Y = -(top + BottomMargin) };
        return detail.relativeSize.Y * detail.Size.Y + BottomMargin;
    }
}
