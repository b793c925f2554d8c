namespace Brightwin;

/// <summary>The frame around a reel that is held while the others spin.</summary>
public sealed class ReelFXTypeReelLock : ReelFXType
{
    static SlotMachine Machine => SlotsEngine.Instance.machine;

    public override void Play()
    {
        if (LevelManager.CurrentLevel.showsReelLock && !Machine.nudging) base.Play();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);

    // some machines let their reels go only when the next result is drawn
    void OnSpinStarted() => EndIfFree();

    void OnSpinEnded() => EndIfFree();

    void EndIfFree()
    {
        if (!Machine.reelsLocked[reelNumber]) Stop();
    }
}
