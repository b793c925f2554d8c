/*
 * Waits 0.05 seconds after it is enabled, checks that an auto-play run is playing, and after a
 * further delay sends OnClick to its own object or a random child. Disabling it cancels the calls
 * still pending.
 */
namespace Brightwin;

/// <summary>Presses its object, or any child of it, whenever that shows during a run without a player.</summary>
public sealed class AutoPressIfAutoPlay : Component
{
    const float SecondsToSettle = 0.05f;

    public float delay = 0.5f;
    public bool randomlyPressAChild, countAsLevelLoad;

    static AutoPlaySelf? Run => DebugPanelInstantiator.Instance?.Tool<AutoPlaySelf>();

    protected override void OnEnable() => CallLater(nameof(ClickSoon), SecondsToSettle);

    protected override void OnDisable() => CancelCalls();

    void ClickSoon()
    {
        if (Run is { playing: true }) CallLater(randomlyPressAChild ? nameof(ClickAChild) : nameof(Click), delay);
    }

    void Click() => Object.Send("OnClick");

    void ClickAChild()
    {
        if (Object.Children.Count == 0) return;
        var child = Object.Children[Chance.Range(0, Object.Children.Count)];
        Log.Info("Randomly chose " + child.Name);
        child.SetActive(true);
        // Looks the run up again, since it may have gone during the delay after ClickSoon's check.
        if (countAsLevelLoad) Run?.CountLevelLoad();
        child.Send("OnClick");
    }
}
