using System.Collections;

namespace Brightwin;

/// <summary>Chooses the music of a scene: that of the lobby, of the machine, of the map, or none.</summary>
public sealed class SoundMusicManager : Component
{
    /// <summary>Songs of the lobby and the clubs; empty = no music.</summary>
    public string mainMenuSoundConnection = "MainMenu";

    /// <summary>Songs of the adventure map; empty = no music.</summary>
    public string adventureSoundConnection = "Adventure";

    Routine? beginning;

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, Game.SCENE_LOADED, "OnSoundTurnOn");
        if (Game.Instance is { NewSceneNotifFlag: true }) GetMusciSettingsAndPlay();
    }

    protected override void OnStart() => SlotsSoundManager.SetVolumeSFX(Prefs.GetInt(SoundStateManager.SoundKey, 1));

    void OnCurrentSceneDetected()
    {
        if (Game.Instance is { } game) game.NewSceneNotifFlag = false;
        GetMusciSettingsAndPlay();
    }

    void OnSoundTurnOn(Notification notification)
    {
        // what has played on in silence may be the music of a streak
        if (notification.Get<bool>("state") && SlotsSoundManager.GetCurrentSong() is null) PlayMusicAtLevelStart();
    }

    /// <summary>Starts the scene's music; when the player has switched it off, it runs silently.</summary>
    public void GetMusciSettingsAndPlay()
    {
        beginning?.Stop();
        beginning = StartRoutine(Begin());
    }

    IEnumerator Begin()
    {
        yield return Wait.FrameEnd;
        // the first scene is there before the game's sounds are
        while (!SlotsSoundsLoader.Instance.loaded) yield return null;
        if (Prefs.GetInt(SoundStateManager.MusicKey, 1) == 1) PlayMusicAtLevelStart();
        else SetupMusic();
    }

    public void SetupMusic()
    {
        PlayMusicAtLevelStart();
        SlotsSoundManager.SetVolumeMusic(0);
    }

    public void PlayMusicAtLevelStart()
    {
        var scene = GameLevelLoadLogic.GetCurrentLoadedScene();
        if (IsLobby(scene) && mainMenuSoundConnection != "")
        {
            // between lobby and clubs the song goes on
            if (!IsLobby(GameLevelLoadLogic.GetPreviousLoadedScene())) SlotsSoundManager.StopMusic();
            if (SlotsSoundManager.GetCurrentSong() is null) PlayMainMenuMusic();
        }
        else if (scene == Game.GameScenes.game && SlotsSoundManager.GetMachineSound(MachineSoundNormalType.backgroundMusic) is { } song) PlayMachineMusic(song);
        else
        {
            SlotsSoundManager.SetCrossDuration(0);
            SlotsSoundManager.StopMusic();
            if (scene == Game.GameScenes.adventure && adventureSoundConnection != "") PlayAdventureMusic();
        }
    }

    static bool IsLobby(Game.GameScenes scene) => scene is Game.GameScenes.mainMenu or Game.GameScenes.clubs;

    public void PlayMainMenuMusic() => PlayAtOnce(mainMenuSoundConnection);

    public void PlayAdventureMusic() => PlayAtOnce(adventureSoundConnection);

    static void PlayMachineMusic(Waveform song)
    {
        var machine = LevelManager.currentLevelName;
        if (SlotsSoundManager.SoundConnectionsContainsThisLevel(machine) == SlotsSoundManager.SOUNDMANAGER_FALSE)
            SlotsSoundManager.ReplaceSoundConnection(new() { levelName = machine, songs = [song] });
        PlayAtOnce(machine);
    }

    static void PlayAtOnce(string connection)
    {
        SlotsSoundManager.SetCrossDuration(0);
        SlotsSoundManager.PlayConnection(connection);
    }
}
