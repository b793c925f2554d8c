namespace Brightwin;

/// <summary>Lets the window that it sits on be heard as it comes and goes.</summary>
public sealed class PopupSounds : Component
{
    protected override void OnEnable() => Play(SlotsSoundManager.general.popupOpen);

    protected override void OnDisable()
    {
        if (!Quitting.HasBegun) Play(SlotsSoundManager.general.popupClose);
    }

    static void Play(Waveform? sound)
    {
        if (SoundStateManager.isSoundEnabled) SlotsSoundManager.PlaySound(sound, SoundCaps.Ui, false);
    }
}
