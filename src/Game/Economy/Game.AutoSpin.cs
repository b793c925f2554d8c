namespace Brightwin;

/// <summary>Auto-spin, as the spin button and the features switch it.</summary>
public sealed partial class Game
{
    public static void StartAutoSpin()
    {
        NotificationCenter.Post("OnAutoSpinStart");
        SlotsEngine.Instance.PlayerToggleAutospinButton(true);
    }

    public static void StopAutoSpin()
    {
        NotificationCenter.Post("OnAutoSpinEnd");
        SlotsEngine.Instance.PlayerToggleAutospinButton(false);
    }
}
