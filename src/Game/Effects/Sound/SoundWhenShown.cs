namespace Brightwin;

/// <summary>Plays a sound whenever its object appears.</summary>
public sealed class SoundWhenShown : Component
{
    public Waveform? sound;

    protected override void OnEnable() => SlotsSoundManager.PlaySound(sound, SoundCaps.Win, false);
}
