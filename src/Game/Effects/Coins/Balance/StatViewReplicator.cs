using System.Numerics;

namespace Brightwin;

/// <summary>Lays a copy of the scene's balance over a window that covers the original. It is made when it is first asked for, once a scene.</summary>
public sealed class StatViewReplicator : Component
{
    const float SecondsToRelease = 0.15f;

    /// <summary>Takes the copy; empty = this object.</summary>
    public SceneObject? StatViewDuplicateParent;

    /// <summary>The copy stands where the original is seen; otherwise in its parent's middle.</summary>
    public bool matchStatScreenPosition = true;

    /// <summary>The copy starts with its number held.</summary>
    public bool holdDisplayValue;

    /// <summary>The buttons that lead to the store go, or stay and take no taps.</summary>
    public bool fullyDestroyStoreButtons = true, disableStoreButtons = true;

    SceneObject? original;
    Vector3 lastMatchedPosition;

    public CurrencyStatView? StatViewDuplicate { get; private set; }

    public static SceneObject? CurrentSceneStatView => Find.Tagged(CurrencyStatView.Tag);

    public void Init()
    {
        if (StatViewDuplicate != null && original != null) return;
        if (StatViewDuplicate != null) StatViewDuplicate.Object.Destroy();
        StatViewDuplicate = null;
        original = CurrentSceneStatView;
        if (original != null) Make(original);
    }

    public void SetStatViewActive(bool active) => SetStatViewActive(active, holdValueBeforeEnable: false);

    /// <param name="holdValueBeforeEnable">The number stays for a moment, so that what changes it is seen.</param>
    public void SetStatViewActive(bool active, bool holdValueBeforeEnable)
    {
        Init();
        if (StatViewDuplicate == null) return;
        if (holdValueBeforeEnable)
        {
            StatViewDuplicate.SetHoldDisplayValue(true);
            CallLater(nameof(Release), SecondsToRelease);
        }
        StatViewDuplicate.Object.SetActive(active);
        if (active) Match();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.UpdatePlayerStats, News.OnServerDataReceived);

    protected override void OnDisable()
    {
        CancelCalls();
        if (Quitting.HasBegun || StatViewDuplicate == null) return;
        Release();
        StatViewDuplicate.Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (original != null && original.Position != lastMatchedPosition) Match();
    }

    void UpdatePlayerStats() => QuickUpdateStatView();

    void OnServerDataReceived() => QuickUpdateStatView();

    /// <summary>A copy that shows follows by itself.</summary>
    void QuickUpdateStatView()
    {
        if (StatViewDuplicate is { Running: false }) StatViewDuplicate.ForceUpdate();
    }

    void Make(SceneObject shown)
    {
        // nothing of the copy may wake before it has lost what makes the original known to others
        var parent = StatViewDuplicateParent == null ? Object : StatViewDuplicateParent;
        var wrap = new SceneObject("StatViewDuplicate", parent);
        wrap.SetActive(false);
        var copy = shown.Copy(wrap);
        foreach (var place in copy.GetAllBelow<RegisterTransformPosition>(withInactive: true)) place.DestroyNow();
        foreach (var part in copy.GetAllBelow<Component>(withInactive: true)) part.Object.Tag = "";
        foreach (var button in copy.GetAllBelow<ButtonOpenStore>(withInactive: true))
            if (fullyDestroyStoreButtons) button.Object.DestroyNow();
            else if (disableStoreButtons) button.button.interactable = false;

        copy.LocalPosition = Vector3.Zero;
        copy.SetActive(false);
        wrap.SetActive(true);
        StatViewDuplicate = copy.Get<CurrencyStatView>()!;
        StatViewDuplicate.SetHoldDisplayValue(holdDisplayValue);
    }

    void Match()
    {
        if (!matchStatScreenPosition || original == null || StatViewDuplicate == null) return;
        lastMatchedPosition = original.Position;
        StatViewDuplicate.Object.Position = original.SeenBeside(StatViewDuplicate.Object);
    }

    void Release()
    {
        if (StatViewDuplicate != null) StatViewDuplicate.SetHoldDisplayValue(false);
    }
}
