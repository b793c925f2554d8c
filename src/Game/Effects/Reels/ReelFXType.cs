namespace Brightwin;

/// <summary>An effect on the reels. Each kind is a class of its own with one template, and is asked for by its class.</summary>
public abstract class ReelFXType : FrameSkipper
{
    /// <summary>The layer in which an effect is drawn.</summary>
    public enum PanelLayers { ReelsForegroundOnTop, ReelsForegroundMiddle, ReelsBackground, MainGameUI, FreeSpin }

    /// <summary>How many copies there are of an effect, and how the number of a reel finds one.</summary>
    public enum InstanceOptions
    {
        /// <summary>One for each reel.</summary>
        PerReelMulti,

        /// <summary>One that moves to the reel on which it is played.</summary>
        PerReelSolo,

        /// <summary>One that stays with the first reel on which it is played.</summary>
        GlobalSingle,

        /// <summary>One for each symbol.</summary>
        FullSymbols,
    }

    public InstanceOptions instanceOptions;
    public PanelLayers panel = PanelLayers.ReelsForegroundMiddle;
    public bool activeOnStart;

    /// <summary>Leaves the effect where it is instead of moving it to its reel.</summary>
    public bool doNotPosition;

    public bool stopFXWhenReelStops;

    /// <summary>Lets an effect among the displays follow the place and the size of the reels.</summary>
    public bool positionToReelDifference = true, scaleToReelDifference = true;

    /// <summary>Stretches a part of the effect to the height of the reel.</summary>
    public bool scaleToReelHeight;

    public SceneObject? scaleToReelHeightRoot;

    ReelHeightFit? fit;
    bool reelsCamera, reelHasBeenSet;
    Reel? heard;

    /// <summary>The reels move with the window, and what stands on them must in the same frame.</summary>
    protected ReelFXType() => framesToSkip = -1;

    public int reelNumber { get; private set; }

    /// <summary>True from play to stop.</summary>
    public bool isPlaying { get; set; }

    /// <summary>Called once when the effect is made.</summary>
    internal void Settle(int index, bool amongReels) => (reelNumber, reelsCamera) = (index, amongReels);

    /// <summary>Gives the effect its reel. Only an effect that moves from reel to reel takes a second one.</summary>
    public void SetReel(int number)
    {
        if (reelHasBeenSet && instanceOptions != InstanceOptions.PerReelSolo) return;
        reelHasBeenSet = true;
        reelNumber = number;
        UpdatePositionAndScaleToReel();
    }

    public virtual void Play()
    {
        isPlaying = true;
        Object.SetActive(true);
        UpdatePositionAndScaleToReel();
    }

    /// <param name="effectTimeScale">The longer the reel spins, the greater: 1 to 10.</param>
    public virtual void PlayWithTimeScale(float effectTimeScale) => Play();

    public virtual void Stop()
    {
        isPlaying = false;
        Object.SetActive(false);
    }

    protected override void UpdateLogic()
    {
        if (reelHasBeenSet) UpdatePositionAndScaleToReel();
    }

    public void UpdatePositionAndScaleToReel()
    {
        if (FollowsReel)
        {
            var centre = reelsCamera || SymbolPositionManager.Instance is not { } positions
                ? ReelsManager.Instance!.GetReelAnchorPoint(reelNumber, Side.Center)
                : positions.GetCenterOfReelPosition(SymbolPositionManager.E_CAMERA_SPACE.GAME, reelNumber);
            if (!doNotPosition) Object.Position = centre with { Z = Object.Position.Z };
        }

        if (scaleToReelHeight && scaleToReelHeightRoot != null) (fit ??= new(scaleToReelHeightRoot)).Apply(reelNumber);
        if (stopFXWhenReelStops) Hear(ReelsManager.Instance!.reels[reelNumber]);
    }

    // among the displays also one that is made for each symbol, on the reel of its number
    bool FollowsReel => instanceOptions is InstanceOptions.PerReelMulti or InstanceOptions.PerReelSolo
        || (instanceOptions == InstanceOptions.FullSymbols && panel == PanelLayers.MainGameUI && reelNumber < ReelsManager.Instance!.reels.Length);

    void Hear(Reel reel)
    {
        if (heard == reel) return;
        heard?.onStopped.Remove(OnReelStop);
        heard = reel;
        reel.onStopped.Add(OnReelStop);
    }

    void OnReelStop()
    {
        if (isPlaying) Stop();
    }
}
