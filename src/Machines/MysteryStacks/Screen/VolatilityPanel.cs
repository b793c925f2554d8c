namespace Brightwin.Machines;

/// <summary>The slider with which the player sets how the magic stacks clump, from calm on the left to a gale.</summary>
public sealed class VolatilityPanel : Component
{
    const int Calmest = VolatilitySliderSlotMachine.Setpoints - 1;

    public Slider slider;

    /// <summary>The name of the setting, and what it does to the strips.</summary>
    public Label weather, stacks;

    static VolatilitySliderSlotMachine? Machine => SlotMachine.Current as VolatilitySliderSlotMachine;

    /// <summary>From 0 for the smallest stacks to 1 for the tallest.</summary>
    public static float Roughness => 1 - (float)(Machine?.volatilitySetpoint ?? 0) / Calmest;

    protected override void OnStart()
    {
        slider.value = Roughness;
        slider.OnChange.Add(Choose);
        Show();
    }

    void Choose()
    {
        Machine?.SetVolatilityLevel((int)MathF.Round((1 - slider.value) * Calmest));
        Machine?.StoreState();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.symbolLocked, pitch: 1.3f - 0.6f * Roughness);
        Show();
    }

    void Show()
    {
        if (Machine is not { volatilitySetpoint: var setpoint }) return;
        weather.text = Localization.Localize($"volatility_weather_{setpoint}");
        stacks.text = Localization.Localize($"volatility_stacks_{setpoint}");
    }
}
