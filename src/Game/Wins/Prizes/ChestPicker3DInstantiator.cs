namespace Brightwin;

/// <summary>Brings a fresh chest whenever the chest picker opens.</summary>
public sealed class ChestPicker3DInstantiator : Effect3DInstiator
{
    public ChestPickerUI chestPickerUI;

    protected override string overlayName => "ChestPicker3D";

    protected override SceneObject? EffectParent => Object;

    protected override void OnInstantiatedEffect3D(SceneObject effect)
    {
        if (effect.GetBelow<PrizeChest3DController>(withInactive: true) is not { } chest) return;
        chest.chestPickerUI = chestPickerUI;
        chestPickerUI.Setup(chest);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (chestPickerUI.HasChest) return;

        // there is nothing to tap, and the spin waits for a tap
        Log.Error("The chest picker has no chest; the free spins go on without it.");
        chestPickerUI.CloseWindow();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        DestroyEffect();
    }
}
