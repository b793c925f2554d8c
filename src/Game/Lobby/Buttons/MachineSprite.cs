using static Brightwin.MachineStateManager_03;

namespace Brightwin;

/// <summary>Shows the machine's small logo, or its letters alone, greyed while the machine is closed or on its way.</summary>
public sealed class MachineSprite : MachineDisplay
{
    public Color LOCKED_TINT = new(0.5f, 0.5f, 0.5f);
    public bool isTitle;

    /// <summary>Shows nothing when there is no such logo.</summary>
    public bool disableIfEmpty = true;
    public Sprite sprite;

    public override void onUpdate(MachineButtonState state)
    {
        sprite.Object.SetActive(true);
        sprite.atlas ??= MachineLogos.Atlas;
        sprite.sprite = isTitle ? machineName + MachineLogos.TitleSuffix : machineName;
        sprite.Enabled = sprite.atlas?.Has(sprite.sprite) == true || !disableIfEmpty;
        sprite.MakePixelPerfect();
        softUpdate(state);
    }

    public override void softUpdate(MachineButtonState state) =>
        sprite.color = state == MachineButtonState.lockedVipLevel || machineRoot.Downloading ? LOCKED_TINT : Color.White;
}

/// <summary>Shows one sign on a closed machine and another on one that the VIP level has opened.</summary>
public sealed class MachineLeftSquare : MachineDisplay
{
    public SceneObject lockedSprite, unlockedSprite;

    public override void onUpdate(MachineButtonState state)
    {
        lockedSprite.SetActive(state is MachineButtonState.lockedLevel or MachineButtonState.lockedVipLevel);
        unlockedSprite.SetActive(state == MachineButtonState.vipLevelAvailable);
    }
}
