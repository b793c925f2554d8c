namespace Brightwin;

/// <summary>Hides its object from a player whom the server has marked as a troll, until it takes the mark back.</summary>
public class HiddenFromTrolls : Component
{
    bool hides;

    protected override void OnCreate() => FeatureLocker.CheckFeatureCreepers.Add(Check);

    protected override void OnDestroy() => FeatureLocker.CheckFeatureCreepers.Remove(Check);

    protected override void OnEnable() => Check(init: false);

    void Check(bool init)
    {
        // what others have hidden stays so, and what they show anew is hidden again
        if (App.Player.IsTroll ? !Object.ActiveSelf : !hides) return;
        hides = App.Player.IsTroll;
        Object.SetActive(!hides);
    }
}
