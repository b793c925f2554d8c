namespace Brightwin;

/// <summary>Lets the window that it sits on be heard as it comes and goes.</summary>
public sealed class PopupSounds : Component
{
    const float SecondsTogether = 0.1f;

    protected override void OnEnable() => Play(SlotsSoundManager.general.popupOpen);

    protected override void OnDisable()
    {
        if (!Quitting.HasBegun) Play(SlotsSoundManager.general.popupClose);
    }

    static void Play(Waveform? sound)
    {
        // a purchase closes several windows, one frame after another
        var isHeard = sound is not null && SoundMixer.Current?.Effects.HasJustBegun(sound, SecondsTogether) == true;
        if (!isHeard && SoundStateManager.isSoundEnabled) SlotsSoundManager.PlaySound(sound, SoundCaps.Ui, false);
    }
}
