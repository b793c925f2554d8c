namespace Brightwin.Machines;

/// <summary>Says what ends a hot streak, for as long as that hasn't come.</summary>
public sealed class StreakRule : Component
{
    public SceneObject sign;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSlotsEngine_Postspin);

    protected override void OnEnable() => sign.SetActive(true);

    // a replayed streak finds the sign of the last one
    void OnSpinStarted() => sign.SetActive(true);

    void OnSlotsEngine_Postspin() => sign.SetActive(SlotMachine.Current.NextToken() == SpinType.RESPIN);
}
