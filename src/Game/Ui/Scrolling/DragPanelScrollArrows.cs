namespace Brightwin;

/// <summary>The two arrows of a strip: each shows while there is more on its side, and turns one page.</summary>
public sealed class DragPanelScrollArrows : Component
{
    public ScrollPanel draggablePanel;
    public SceneObject? leftButton, rightButton;

    /// <summary>Bring the arrows in when played forward.</summary>
    public WidgetTween? left, right;

    /// <summary>Width of a page.</summary>
    public int scrollAmount = 500;

    /// <summary>Strength of the glide.</summary>
    public float momentumAmount = 64;

    public float startingXOffset;

    /// <summary>Sits on the parent of the items.</summary>
    public CenterOnChild? centerOnChild;

    bool showingLeft = true, showingRight = true;
    int screenWidth;

    /// <summary>A number cut down to whole steps, towards 0.</summary>
    public static float GetNearest(float number, float step) => number - number % step;

    public void ScrollLeft() => Page(scrollAmount);

    public void ScrollRight() => Page(-scrollAmount);

    public void showLeft(bool state) => Show(left, ref showingLeft, state);

    public void showRight(bool state) => Show(right, ref showingRight, state);

    public void HideArrows() => new[] { leftButton, rightButton }.SetActiveAll(false);

    /// <summary>The items are there.</summary>
    public void Init()
    {
        if ((centerOnChild == null ? Object : centerOnChild.Object).Children.Count == 0)
            Log.Error("App: Having trouble finding children for drag panel scroll arrows.");
        draggablePanel.UpdateScrollBars(recalculate: true);
        if (centerOnChild != null) centerOnChild.Recenter();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnMachinesCreated, News.OnLevelLoadingSoon);

    protected override void OnEnable() => screenWidth = Screen.Width;

    protected override void OnUpdate()
    {
        if (draggablePanel.Panel is not { clip: var clip }) return;
        showLeft(draggablePanel.Content.Left < clip.X - clip.Z / 2 - 1);
        showRight(draggablePanel.Content.Right > clip.X + clip.Z / 2 + 1);

        if (screenWidth == Screen.Width) return;
        screenWidth = Screen.Width;
        if (centerOnChild is { Object.Children: { Count: > 1 } items })
            centerOnChild.Get<UICenterOnTarget>()?.RecenterOnGameObject(items[items.Count / 2]);
    }

    void OnMachinesCreated() => Init();

    void OnLevelLoadingSoon() => HideArrows();

    void Page(float way)
    {
        var place = draggablePanel.Object.LocalPosition;
        draggablePanel.SpringTo(place with { X = startingXOffset + GetNearest(place.X + way, scrollAmount) }, momentumAmount);
    }

    static void Show(WidgetTween? arrow, ref bool showing, bool state)
    {
        if (showing == state) return;
        showing = state;
        if (arrow != null) arrow.Play(state);
    }
}
