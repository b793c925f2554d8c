namespace Brightwin;

/// <summary>A picture of pay lines with its headline, in a frame of the height that it needs.</summary>
public sealed class LinesFocusedItem : Component
{
    const float SideMargins = 50, HeadlineHeight = 42, BottomMargin = 27;

    public LineHelpFactory lineFactory;

    public Label header;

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

        var pictureHeight = lineFactory.SetGridontentTexture(tex, background.LocalScale.X - SideMargins);
        var height = pictureHeight + HeadlineHeight + BottomMargin;
        background.LocalScale = new(background.LocalScale.X, height, 1);
        lineFactory.SetGridontentPos(-((height - HeadlineHeight) * 0.5f + HeadlineHeight));
        page.AddItemsHight(Object, height * (background.Parent?.LocalScale.Y ?? 1));
    }
}
