namespace Brightwin;

/// <summary>Base of what does one thing when it is told to, at once or after a while.</summary>
public abstract class WhenTold : Component
{
    public float delay;

    protected void AfterDelay(string step)
    {
        if (delay > 0) CallLater(step, delay);
        else Messages.Call(this, step);
    }
}

/// <summary>Hides its object when told to.</summary>
public class DisableSelfWhenTold : WhenTold
{
    public void DisableSelf() => AfterDelay(nameof(Deactivate));

    protected virtual void Deactivate() => Object.SetActive(false);

    protected override void OnEnable() => CancelCalls();
}

/// <summary>Destroys its object when told to.</summary>
public sealed class DestroySelfWhenTold2 : WhenTold
{
    public void DestroySelf() => AfterDelay(nameof(DestroySelfNoDelay));

    public void DestroySelfNoDelay() => Object.Destroy();
}

/// <summary>Shows and hides another object when told to.</summary>
public sealed class EnableWhenTold : WhenTold
{
    public SceneObject target;

    public void EnableTarget() => AfterDelay(nameof(Activate));

    public void Activate() => target.SetActive(true);

    public void Deactivate()
    {
        CancelCalls();
        target.SetActive(false);
    }
}

/// <summary>Shows one of two objects.</summary>
public sealed class OnOffSwitcher : Component
{
    public bool defaultOn;
    public SceneObject onGo, offGo;

    bool isSet;

    public void Setup(bool on)
    {
        isSet = true;
        onGo.SetActive(on);
        offGo.SetActive(!on);
    }

    // a hidden one may have been set before it wakes
    protected override void OnCreate()
    {
        if (!isSet) Setup(defaultOn);
    }
}

/// <summary>Hides its object when a list of switches is told to toggle.</summary>
public sealed class ToggleableComponent : Component
{
    public string GetName() => Name;

    public void Toggle() => Object.SetActive(false);
}

/// <summary>Takes its check box out of use while something else is on.</summary>
public sealed class UIToggleMeOffJack : Component
{
    public Toggle toggle;

    public void ToggleNonInteractable(bool on) => toggle.interactable = !on;
}

/// <summary>Shows its object to players with high bets, or to all others.</summary>
public sealed class ActivateOnHighRollerDelegate : Component
{
    public bool invert;

    bool isHighRoller;

    public void onHighRollerChange(bool value)
    {
        isHighRoller = value;
        Object.SetActive(value != invert);
    }

    protected override void OnEnable() => onHighRollerChange(isHighRoller);
}
