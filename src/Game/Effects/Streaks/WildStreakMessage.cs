namespace Brightwin;

/// <summary>A banner in the place of the bet controls, while a streak lets the reels spin by themselves.</summary>
[StartsInactive]
public class WildStreakMessage : Component
{
    public virtual void Show()
    {
        NotificationCenter.Post(News.OnHideBetControls, this);
        Object.SetActive(true);
    }

    public virtual void Hide()
    {
        if (SlotMachine.Current.NextToken() != SpinType.FREESPIN) NotificationCenter.Post(News.OnShowBetControls, this);
        Object.SetActive(false);
    }
}
