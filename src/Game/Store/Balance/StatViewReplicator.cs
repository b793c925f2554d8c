using System.Numerics;

namespace Brightwin;

/// <summary>Shows a copy of the screen's balance display in a window that covers the display itself.</summary>
public sealed class StatViewReplicator : Component
{
    const float SecondsHeld = 0.15f;

    /// <summary>Empty = its own object.</summary>
    public SceneObject? StatViewDuplicateParent;

    /// <summary>Keeps the copy exactly over the display of the screen.</summary>
    public bool matchStatScreenPosition;

    /// <summary>The copy begins with its number held.</summary>
    public bool holdDisplayValue;

    SceneObject? original, holder;

    public CurrencyStatView? StatViewDuplicate { get; private set; }

    /// <summary>The display of the scene on show, or null.</summary>
    public SceneObject? CurrentSceneStatView => original == null ? original = Find.Tagged(CurrencyStatView.Tag) : original;

    /// <param name="holdValueBeforeEnable">Keeps the number for a moment, so that it can be seen to change.</param>
    public void SetStatViewActive(bool active, bool holdValueBeforeEnable = false)
    {
        Init();
        if (StatViewDuplicate == null) return;
        if (holdValueBeforeEnable)
        {
            StatViewDuplicate.SetHoldDisplayValue(true);
            CallLater(nameof(DelayedUnSetHoldDisplayValue), SecondsHeld);
        }
        else if (active && !holder!.ActiveSelf) StatViewDuplicate.ForceUpdate();
        holder!.SetActive(active);
        Follow();
    }

    public void Show() => SetStatViewActive(true);

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, "UpdatePlayerStats", "OnServerDataReceived");
        Init();
    }

    protected override void OnLateUpdate() => Follow();

    protected override void OnDisable()
    {
        CancelCalls();
        DelayedUnSetHoldDisplayValue();
        if (holder != null) holder.SetActive(false);
    }

    /// <summary>One copy serves for good, for the display looks alike in all scenes.</summary>
    void Init()
    {
        if (StatViewDuplicate != null || CurrentSceneStatView is not { } source) return;

        // hidden while it is made, so that the copy never takes the place of the original for flying coins
        holder = new SceneObject("StatViewDuplicate", StatViewDuplicateParent == null ? Object : StatViewDuplicateParent);
        holder.SetActive(false);
        var copy = source.Copy(holder);
        foreach (var place in copy.GetAllBelow<RegisterTransformPosition>(withInactive: true)) place.DestroyNow();
        foreach (var edge in copy.GetAllBelow<ScreenEdge>(withInactive: true)) edge.DestroyNow();
        foreach (var target in copy.GetAllBelow<BoxCollider>(withInactive: true)) target.Enabled = false;
        Untag(copy);
        (copy.LocalPosition, copy.LocalScale) = (Vector3.Zero, Vector3.One);

        StatViewDuplicate = copy.Get<CurrencyStatView>()!;
        StatViewDuplicate.SetHoldDisplayValue(holdDisplayValue);
        StatViewDuplicate.ForceValue(source.Get<CurrencyStatView>()!.tickUpLabel.currentValue);
    }

    static void Untag(SceneObject copy)
    {
        copy.Tag = "";
        foreach (var child in copy.Children) Untag(child);
    }

    void Follow()
    {
        if (matchStatScreenPosition && holder is { Active: true } && CurrentSceneStatView is { } source) holder.Position = source.SeenBeside(holder);
    }

    void UpdatePlayerStats() => QuickUpdateStatView();

    void OnServerDataReceived() => QuickUpdateStatView();

    /// <summary>A copy on show follows the balance by itself.</summary>
    void QuickUpdateStatView()
    {
        if (StatViewDuplicate != null && !StatViewDuplicate.Object.Active) StatViewDuplicate.ForceUpdate();
    }

    void DelayedUnSetHoldDisplayValue()
    {
        if (StatViewDuplicate != null) StatViewDuplicate.SetHoldDisplayValue(false);
    }
}
