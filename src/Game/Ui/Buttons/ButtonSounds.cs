/*
 * Turns the pointer messages of its object into triggers and plays the chosen sound when one
 * equals the trigger that is set. AnswerTap works apart from that and gives the general click to
 * taps that would stay silent.
 */
namespace Brightwin;

/// <summary>Lets a button be heard.</summary>
public sealed class ButtonSounds : Component
{
    /// <summary>Whatever answers a tap is heard: without a sound of its own it clicks.</summary>
    internal static void AnswerTap(SceneObject tapped)
    {
        // An enabled ButtonSounds counts as heard whatever its trigger, so one set to OnMouseOver
        // gets no click from here. Without a mixer the frame test is false and the component alone
        // decides.
        var isHeard = SoundMixer.Current?.Effects.LatestFrame == World.Current.Frame || (tapped != null && tapped.Get<ButtonSounds>() is { Enabled: true });
        if (!isHeard) SlotsSoundManager.PlaySFX(SlotsSoundManager.general.buttonClick);
    }

    public SoundType sound;
    public Trigger trigger;

    public enum SoundType { Default, Back, Close }

    public enum Trigger { OnClick, OnMouseOver, OnMouseOut, OnPress, OnRelease }

    void OnClick() => PlayOn(Trigger.OnClick);

    void OnHover(bool isOver) => PlayOn(isOver ? Trigger.OnMouseOver : Trigger.OnMouseOut);

    void OnPress(bool isHeld) => PlayOn(isHeld ? Trigger.OnPress : Trigger.OnRelease);

    void PlayOn(Trigger happened)
    {
        if (!Enabled || happened != trigger) return;
        var bank = SlotsSoundManager.general;
        var clip = sound switch { SoundType.Back => bank.buttonBackClick, SoundType.Close => bank.popupClose, _ => bank.buttonClick };
        SlotsSoundManager.PlaySFX(clip);
    }
}
