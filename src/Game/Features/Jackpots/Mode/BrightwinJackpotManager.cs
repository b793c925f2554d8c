namespace Brightwin;

/// <summary>The jackpot mode: a machine that is played with held spins instead of credits. Videos earn them, so many a day.</summary>
public sealed class BrightwinJackpotManager : MonoSingleton<BrightwinJackpotManager>, IFeature
{
    public const string LevelName = LevelManager.JackpotMode;

    const string ButtonTemplate = "NotAutoLoaded/BrightwinJackpotMachineButton";

    JsonDictionary knobs = new();
    SceneObject? tile;

    public static bool IsPlayed => LevelManager.currentLevelName == LevelName;

    public bool KnobEnabled => !knobs.Contains("en") || knobs.getBool("en");

    public int InitialFreeSpins => knobs.getInt("ifs", 10);

    public int SpinsPerVideo => knobs.getInt("vsa", 5);

    /// <summary>What the next video brings: no more than the player may still take.</summary>
    public int SpinsOfNextVideo => Math.Min(SpinsPerVideo, MaxSpinAccrual - App.Player.AdsSpins);

    public int MaximumVideosADay => knobs.getInt("dl", 10);

    public int MaxSpinAccrual => knobs.getInt("ms", 50);

    public bool IsAvailable => LevelManager.Instance?.ContainsLevel(LevelName) == true && App.Player.level > 1 && KnobEnabled;

    public bool CappedToday => Record.cappedVideosWhen.Date == DateTimeCheat.UtcNow.Date;

    public bool ShowMAXOnSipinBtn => App.Player.AdsSpins >= MaxSpinAccrual;

    public bool CanEarnMoreSpins => !CappedToday && !ShowMAXOnSipinBtn;

    static JackpotModeRecord Record => JackpotModeRecord.Current;

    /// <summary>Whether a new spin may begin; a player who holds none is offered more.</summary>
    public bool CanSpin()
    {
        if (!IsPlayed || App.Player.AdsSpins > 0) return true;
        OfferVideo();
        return false;
    }

    public void OfferVideo()
    {
        if (CanEarnMoreSpins) WatchVideoSpinsPopup.Offer(SpinsOfNextVideo, () => CanEarnMoreSpins);
        else WatchVideoWindow.Show<WatchVideoSpinsPopup>(WatchVideoWindow.Page.NotAvailable);
    }

    /// <summary>Grants as many as the player may hold.</summary>
    public void AddSpins(int amount)
    {
        var held = Math.Min(App.Player.AdsSpins + amount, MaxSpinAccrual);
        Record.spinsGetTotal += held - App.Player.AdsSpins;
        Hold(held);
    }

    /// <summary>Goes to the disk with the spin that it buys, so one that is resumed on a later visit costs no second.</summary>
    internal static void SpendHeldSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (!machine.noCharge || !IsPlayed) return;
        Record.spinedTotal++;
        Hold(Math.Max(App.Player.AdsSpins - 1, 0));
    }

    [FeatureAction]
    public void TryBrightwinJackpotButtonAddition(SceneObject grid)
    {
        if (tile != null) return;
        tile = SlotsResources.Load<Template>(ButtonTemplate)!.Copy(grid);
        // special buttons stand in the order of their names
        tile.Name = "0_" + Path.GetFileName(ButtonTemplate);
    }

    [FeatureAction]
    public void DestroyBrightwinJackpotButton()
    {
        if (tile != null) tile.Destroy();
    }

    protected override void InitMonoSingleton()
    {
        FD.RegisterManager(this);
        knobs = new(App.Knobs?.GetBrightwinJackpotData());
        NotificationCenter.Observe(this, nameof(OnSpinStarted), nameof(OnVideoSpinsWatched), nameof(OnMachinesCreated), News.TrustingServerData, News.OnLevelUp);
        if (Record.claimedInitialFreeSpin != 0) return;
        Record.claimedInitialFreeSpin = 1;
        AddSpins(InitialFreeSpins);
    }

    /// <summary>Saves the mode's record with the player's.</summary>
    static void Hold(int spins)
    {
        App.Player.AdsSpins = spins;
        App.Player.SaveState(true);
        ServerHandler.Instance.RequestDataFlush();
    }

    void OnSpinStarted()
    {
        if (IsPlayed && App.Player.AdsSpins == 0) ButtonAutoSpin.Instance?.CancelAutoSpin();
    }

    void OnVideoSpinsWatched()
    {
        if (!IsPlayed) return;
        Record.totalVideoWatched++;
        if (++Record.videosToday >= MaximumVideosADay) (Record.cappedVideosWhen, Record.videosToday) = (DateTimeCheat.UtcNow.Date, 0);
        AddSpins(SpinsPerVideo);
    }

    void OnMachinesCreated()
    {
        if (MachineButtonSliderController.Instance is not { } carousel) return;
        if (FD.IsAvailable<BrightwinJackpotManager>()) FD.Execute<BrightwinJackpotManager>(nameof(TryBrightwinJackpotButtonAddition), carousel.gridObject.Object);
        else DestroyBrightwinJackpotButton();
        if (MachineStateManager_03.Instance is { allowMachineLaunching: true }) carousel.RefreshSlider();
    }

    /// <summary>The progress that the server has brought may have reached the mode's level, or lie below it.</summary>
    void TrustingServerData() => OnMachinesCreated();

    /// <summary>Staff change the level in the lobby too.</summary>
    void OnLevelUp() => OnMachinesCreated();

    // each scene has its own
    protected override void OnDestroy()
    {
        if (FD.GetManager<BrightwinJackpotManager>() == this) FD.DeRegisterManager<BrightwinJackpotManager>();
    }
}

/// <summary>What the jackpot mode counts; the held spins themselves belong to the player's record.</summary>
public sealed class JackpotModeRecord : StoredRecord<JackpotModeRecord>
{
    /// <summary>The day on which the videos ran out last.</summary>
    [Stored("capped")] public DateTime cappedVideosWhen;

    /// <summary>Videos since then, over however many days.</summary>
    [Stored("videos_today")] public int videosToday;

    [Stored("claimedInitialFreeSpin")] public int claimedInitialFreeSpin;
    [Stored("spinsGetTotal")] public int spinsGetTotal;
    [Stored("spinedTotal")] public int spinedTotal;
    [Stored("totalVideoWatched")] public int totalVideoWatched;

    internal static void AddVideos(Player player, Dictionary<string, object?> facts)
    {
        if (BrightwinJackpotManager.Instance is { KnobEnabled: true }) facts["Lifetime Video Watched for Spins"] = Current.totalVideoWatched;
    }
}
