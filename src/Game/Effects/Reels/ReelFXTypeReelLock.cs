namespace Brightwin;

/// <summary>The frame around a reel that is held while the others spin.</summary>
public sealed class ReelFXTypeReelLock : ReelFXType
{
    public override void Play()
    {
        if (LevelManager.CurrentLevel.showsReelLock && !SlotMachine.Current.nudging) base.Play();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    // some machines let their reels go only when the next result is drawn
    void OnSpinStarted() => EndIfFree();

    void OnSpinEnded() => EndIfFree();

    void EndIfFree()
    {
        if (!SlotMachine.Current.reelsLocked[reelNumber]) Stop();
    }
}
