namespace Brightwin;

/// <summary>On a window that only announces an ad: it goes by itself, half a second after it has come.</summary>
public sealed class DisplayAdWindow : Component
{
    const float SecondsShown = 0.5f;

    protected override void OnEnable() => CallLater(nameof(Hide), SecondsShown);

    protected override void OnDisable() => CancelCalls();

    void Hide() => Object.SetActive(false);
}
