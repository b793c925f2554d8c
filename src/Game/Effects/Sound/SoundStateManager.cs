namespace Brightwin;

/// <summary>Applies the player's switches for sound and music.</summary>
public sealed class SoundStateManager : Component
{
    public const string SoundKey = "AudioPlaybackEnabled", MusicKey = "MusicEnabled";

    public static bool isSoundEnabled => GetSavedSoundState();

    /// <summary>On until the player switches it off.</summary>
    public static bool GetSavedSoundState() => Prefs.GetInt(SoundKey, 1) != 0;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSoundOnOffToggled", "OnMusicOnOffToggled");

    protected override void OnStart() => OnSoundOnOffPressed(isSoundEnabled);

    void OnSoundOnOffToggled(Notification notification) => OnSoundOnOffPressed(notification.Get<bool>("state"));

    void OnMusicOnOffToggled(Notification notification) => OnMusicOnOffPressed(notification.Get<bool>("state"));

    public void OnSoundOnOffPressed(bool isChecked)
    {
        if (isChecked) SoundOn();
        else SoundOff();
    }

    public void OnMusicOnOffPressed(bool isChecked)
    {
        if (isChecked) MusicOn();
        else MusicOff();
    }

    public void SoundOn() => SetSound(1);

    public void SoundOff() => SetSound(0);

    public void MusicOn() => SlotsSoundManager.SetVolumeMusic(1);

    public void MusicOff() => SlotsSoundManager.SetVolumeMusic(0);

    // all that is heard goes through the speaker: without sound there is no music either
    static void SetSound(float volume)
    {
        World.Current.Speaker.Volume = volume;
        SlotsSoundManager.SetVolumeSFX(volume);
    }
}
