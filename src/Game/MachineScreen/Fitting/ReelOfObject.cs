namespace Brightwin;

/// <summary>Base of what keeps to one reel: the given one, else the one around it, else that of the reel effect around it.</summary>
public abstract class ReelOfObject : Component
{
    public Reel? targetReel;

    public void SetTargetReel(int reelNumber) => targetReel = ReelsManager.Instance!.reels[reelNumber];

    /// <summary>Takes a reel from the surroundings, if none was given.</summary>
    protected bool FindReel()
    {
        if (targetReel == null) targetReel = Object.GetAbove<Reel>();
        if (targetReel == null && Object.GetAbove<ReelFXType>() is { } effect) SetTargetReel(effect.reelNumber);
        return targetReel != null;
    }

    protected void GiveUp()
    {
        Log.Error($"AnchorToReelPosition: {Object.Path} - Reel not found, needs to be a child of a Reel or targetReel must be set manually, through code.");
        Enabled = false;
    }
}
