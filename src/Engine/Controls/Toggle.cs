namespace Brightwin.Engine;

/// <summary>A check box. Those that share a radio group switch each other off.</summary>
[FromContent(nameof(isOn))]
public class Toggle : Control
{
    bool on, created;

    /// <summary>Shown while the box is on.</summary>
    public SceneObject? checkmark;

    /// <summary>An object above all boxes of which only one can be on.</summary>
    public SceneObject? radioGroup;

    /// <summary>Lets a tap switch off the only box of a group that is on.</summary>
    public bool canBeNone;

    /// <summary>Raised with the new state.</summary>
    public Event OnChange = new();

    public bool isOn
    {
        get => on;
        set
        {
            if (on == value) return;

            on = value;
            if (!created) return;
            Show();
            if (on) SwitchOthersOff();
            OnChange.Raise(on);
        }
    }

    protected override void OnCreate()
    {
        created = true;
        NeedCollider();
        Show();
    }

    void Show()
    {
        if (checkmark != null) checkmark.SetActive(on);
    }

    void SwitchOthersOff()
    {
        if (radioGroup == null) return;

        foreach (var other in radioGroup.GetAllBelow<Toggle>(withInactive: true))
            if (other != this && other.radioGroup == radioGroup) other.isOn = false;
    }

    void OnClick()
    {
        if (!on || radioGroup == null || canBeNone) isOn = !on;
    }
}
