namespace Brightwin;

/// <summary>The question whether to leave the game.</summary>
public sealed class QuitConfirmPopup : Component
{
    static readonly PerGame<QuitConfirmPopup?> instance = new((QuitConfirmPopup?)null);

    /// <summary>Slides the window in and out.</summary>
    public WidgetTween? tween;

    public static QuitConfirmPopup? Instance
    {
        get
        {
            if (instance.Value == null) instance.Value = ConnectionlessPopupManager.GetWindow<QuitConfirmPopup>();
            return instance.Value;
        }
    }

    public static void Show(bool show)
    {
        if (Instance is not { } popup) return;
        if (show) popup.Enable();
        else popup.Hide();
    }

    void Enable()
    {
        if (tween != null) tween.PlayForward();
        AbstractWindowsManager.Instance?.AddToQueue(Object, 0);
    }

    void Hide()
    {
        if (tween == null) Object.SetActive(false);
        else tween.PlayBackward();
    }

    /// <summary>Called by the tween at its end.</summary>
    void OnTweenFinished(WidgetTween finished)
    {
        if (!finished.IsForward) Object.SetActive(false);
    }
}
