namespace Brightwin;

/// <summary>Makes its object a canvas window, which tells when it has closed.</summary>
[StartsInactive]
public sealed class UGUIMonolithWindow : Component
{
    public const string UGUI_Monolith_Window_Close = "OnUGUIWindowClosed";

    Canvas? _canvas;

    /// <summary>As <see cref="QueuedWindow.ofSpin"/>.</summary>
    public bool ofSpin;

    /// <summary>The player has tapped for it.</summary>
    internal bool isAskedFor { get; set; }

    /// <summary>What the buttons of a window do that only closes it.</summary>
    public void CloseWindow() => Object.SetActive(false);

    void Close() => CloseWindow();

    /// <param name="atCreation">The camera above is looked up only later, when the window has its place.</param>
    public void InitializeWindow(bool atCreation)
    {
        _canvas = Object.GetOrAdd<Canvas>();
        if (!atCreation && Object.GetAbove<Camera>() is { } above) _canvas.camera = above;
    }

    protected override void OnCreate() => InitializeWindow(true);

    protected override void OnEnable()
    {
        // it may come again at once, for the next of its kind
        Pointer.Renew(Object);
        WindowsBehindButtons.Instance?.Note(Object);
    }

    protected override void OnUpdate()
    {
        if (Get<HasEnd>() is { IsOver: true }) Close();
    }

    protected override void OnDisable() => NotificationCenter.Post(UGUI_Monolith_Window_Close, this);
}
