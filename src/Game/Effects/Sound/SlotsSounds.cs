namespace Brightwin;

/// <summary>The sounds of the whole game. A machine replaces a few of them while it is played.</summary>
[FromContent(nameof(folder))]
public sealed partial class SlotsSounds : MonoSingleton<SlotsSounds>
{
    const int BeforeFirst = -1;

    /// <summary>Logs which sounds are played.</summary>
    public bool debug;

    public SoundEffectsRewards rewards = new();
    public SoundEffectsWins wins = new();
    public SoundEffectsReels reels = new();

    /// <summary>Plays all sounds.</summary>
    public Template<SoundMixer>? soundManagerPrefab;

    /// <summary>Takes its place where the mixer is only a part of the template.</summary>
    public Template? soundManagerPrefabObject;

    public SoundEffectsUIControls controls = new();
    public SoundEffectsUIGeneral general = new();
    public Music music = new();

    int grenadeSoundIndex = BeforeFirst;

    /// <summary>Folder whose sounds fill all fields that the file leaves out.</summary>
    public string folder
    {
        get;
        set
        {
            field = value;
            if (value == "") return;
            foreach (var bank in new object[] { rewards, wins, reels, controls, general }) SoundFolder.Fill(bank, value);
        }
    } = "";

    protected override void InitMonoSingleton()
    {
        Object.Keep();
        new SceneObject("SlotsSoundManager_" + App.GamePathName).Add<SlotsSoundManager>();
        InitOriginalSounds();
        if (soundManagerPrefab is null)
        {
            Log.Error("soundManagerPrefab not set in SlotSounds");
            return;
        }
        var mixer = soundManagerPrefabObject is { } whole ? whole.Copy().GetBelow<SoundMixer>() : soundManagerPrefab.Copy();
        if (mixer == null) Log.Error("Could not instantiate sound manager");
        NotificationCenter.Observe(this, Game.SCENE_LOADED);
    }

    protected override void OnStart()
    {
        if (GameLevelLoadLogic.InGame) LoadMachineSpecificSounds();
    }

    void OnCurrentSceneDetected()
    {
        ResetMachineSpecificSounds();
        if (GameLevelLoadLogic.InGame) LoadMachineSpecificSounds();
        SlotsSoundManager.StopSFX();
    }

    void InitOriginalSounds()
    {
        rewards.getWildOriginal = rewards.getWild;
        controls.betLockedWarmOriginal = controls.betLockedWarm;
        controls.betLockedFireOriginal = controls.betLockedFire;
        controls.betUnlockedOriginal = controls.betUnlocked;
        reels.expandingWildOriginal = reels.expandingWild;
    }

    /// <summary>Lets the present machine's sounds take the place of the game's own.</summary>
    void LoadMachineSpecificSounds()
    {
        if (SlotsSoundManager.curMachineSoundSet is not { } set) return;

        rewards.getWild = set.wildSoundOverride ?? rewards.getWild;
        reels.expandingWild = set.expandingWildOverride ?? reels.expandingWild;
        if (set.scatterSoundOverride is { } scatter) reels.scatterStop.Replace(scatter);
        if (set.bonusSoundOverride is { } bonus) reels.bonusStop.Replace(bonus);
        controls.betLockedWarm = set.betLockedWarm ?? controls.betLockedWarm;
        controls.betLockedFire = set.betLockedFire ?? controls.betLockedFire;
        controls.betUnlocked = set.betUnlocked ?? controls.betUnlocked;
        if (set.backgroundMusic is { } song)
            SlotsSoundManager.ReplaceSoundConnection(new() { levelName = LevelManager.currentLevelName, songs = [song] });
    }

    /// <summary>Brings back the single sounds that a machine has replaced; sequences stay until another machine replaces them.</summary>
    void ResetMachineSpecificSounds()
    {
        rewards.getWild = rewards.getWildOriginal;
        controls.betLockedWarm = controls.betLockedWarmOriginal;
        controls.betLockedFire = controls.betLockedFireOriginal;
        controls.betUnlocked = controls.betUnlockedOriginal;
        reels.expandingWild = reels.expandingWildOriginal;
    }

    /// <summary>Lets the sounds that climb from reel to reel begin again.</summary>
    public void ResetSoundSequences()
    {
        reels.stop.Reset();
        reels.stairwayStop.Reset();
        reels.scatterStop.Reset();
        reels.bonusStop.Reset();
    }

    /// <summary>The next sound of the grenades; the last one comes again and again.</summary>
    public Waveform? GetGrenadeSound()
    {
        var sounds = reels.grendeSymbolSounds;
        grenadeSoundIndex = Math.Min(grenadeSoundIndex + 1, sounds.Count - 1);
        return sounds.ElementAtOrDefault(grenadeSoundIndex);
    }

    public void ResetGrenadeSound() => grenadeSoundIndex = BeforeFirst;

    /// <summary>Switches all sound on or off, where the scene has any.</summary>
    public void OnSoundOnOffPressed(bool isChecked) => Find.One<SoundStateManager>()?.OnSoundOnOffPressed(isChecked);
}
