/*
 * Follows the reels from left to right through the notifications of their stops, and counts how
 * many in a row have shown a bonus symbol. Each of these reels gets an effect of its own over the
 * symbol; the first one starts a sound, which ends at a miss or once the last reel has its symbol
 * too. The start of a spin fades the effects and sets the count back to zero.
 */
namespace Brightwin.Machines;

/// <summary>Marks the bonus symbols as the reels stop, for as long as every reel has shown one.</summary>
public sealed class ThreeReelWaysBonusAnticipationEffect : BaseMachineAnimationEffects
{
    public Template<ThreeReelWaysBonusFX> bonusFXPrefab;

    ThreeReelWaysBonusFX[] bonusFXGroup = [];
    int bonusStreak;
    Voice? bonusAudioSource;

    protected override void Init() => bonusFXGroup = [.. Enumerable.Range(0, SlotMachine.Current.numberOfReels).Select(_ => bonusFXPrefab.Copy(Object))];

    protected override void OnSpinStarted(Notification notification) => TurnOffAllFX();

    protected override void OnEngineReelStopping(Notification notification)
    {
        // The notification numbers the reels from 1. A streak shorter than the number of reels
        // before this one means that one of them missed, so after a miss on reel 1 the others are
        // passed over (0 < 1, then 0 < 2).
        if (notification.data?.GetValueOrDefault("reel") is not int number || bonusStreak < number - 1) return;
        var reel = number - 1;
        var machine = SlotMachine.Current;
        var row = Enumerable.Range(0, machine.numberOfRows).FirstOrDefault(row => machine.GetSymbol(reel, row) == SlotMachine.SYMBOL_FREESPIN, -1);
        if (row < 0)
        {
            TurnOffAllFX();
            SlotsSoundManager.StopSFXObject(bonusAudioSource);
            return;
        }

        bonusFXGroup[reel].ShowAt(reel, row);
        if (++bonusStreak == 1) bonusAudioSource = SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("BonusAnticipation"));
        if (bonusStreak < bonusFXGroup.Length) return;
        SlotsSoundManager.StopSFXObject(bonusAudioSource);
        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("BonusAnticipationEnd"));
    }

    void TurnOffAllFX()
    {
        foreach (var effect in bonusFXGroup) effect.TweenOff();
        bonusStreak = 0;
    }
}

/// <summary>The ring of streamers around one bonus symbol.</summary>
public sealed class ThreeReelWaysBonusFX : Component
{
    /// <summary>Its clip "off" ends with <see cref="Hide"/>.</summary>
    public Animator motion;

    public void ShowAt(int reel, int row)
    {
        Hide();
        Object.SetLayer(Object.Parent!.Layer);
        Object.StayOver(reel, row);
        Object.SetActive(true);
    }

    public void TweenOff()
    {
        // A miss and the start of the next spin both come here, so an effect that is hidden or
        // already fading is left alone.
        if (Object.Active && motion.CurrentState != "off") motion.Play("off");
    }

    void Hide() => Object.SetActive(false);
}
