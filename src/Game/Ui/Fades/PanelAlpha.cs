namespace Brightwin;

/// <summary>Gives its object's panel the alpha of another one.</summary>
public class SynchronizePanelAlpha : Component
{
    public Panel panelToSynchronizeWith;

    protected override void OnUpdate()
    {
        if (panelToSynchronizeWith != null && Get<Panel>() is { } panel) panel.alpha = panelToSynchronizeWith.alpha;
    }
}

/// <summary>Passes the alpha of a panel above on to one that stands apart from it.</summary>
public class PanelSyncAlpha : Component
{
    /// <summary>Empty = the nearest one above the object.</summary>
    public Panel? sourcePanel;

    public Panel? relayPanel;

    protected override void OnStart()
    {
        if ((sourcePanel == null || sourcePanel == relayPanel) && Object.Parent != null) sourcePanel = Object.Parent.GetAbove<Panel>();
    }

    protected override void OnLateUpdate()
    {
        if (sourcePanel != null && relayPanel != null) relayPanel.alpha = sourcePanel.alpha;
    }
}

/// <summary>Lets a label that stands outside a panel fade with it.</summary>
public class EasyFontSyncPanelAlpha : Component
{
    public Panel panel;
    public Label label;

    protected override void OnStart()
    {
        panel.AlphaChangedCallback += Follow;
        Follow(panel.alpha);
    }

    protected override void OnDestroy() => panel.AlphaChangedCallback -= Follow;

    void Follow(float alpha) => label.alpha = alpha;
}
