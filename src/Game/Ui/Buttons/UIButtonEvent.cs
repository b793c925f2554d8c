namespace Brightwin;

/// <summary>Announces one chosen kind of what the pointer does to its object.</summary>
public class UIButtonEvent : Component
{
    public enum Trigger { OnClick, OnMouseOver, OnMouseOut, OnPress, OnRelease, OnDoubleClick }

    public Trigger trigger;
    public Event events = new();

    bool highlighted;

    // the pointer may have left while the button was hidden, or finds it anew
    protected override void OnEnable()
    {
        if (highlighted) OnHover(Pointer.Over == Object);
    }

    void OnHover(bool isOver)
    {
        highlighted = isOver;
        Fire(isOver ? Trigger.OnMouseOver : Trigger.OnMouseOut);
    }

    void OnPress(bool isPressed) => Fire(isPressed ? Trigger.OnPress : Trigger.OnRelease);

    void OnClick() => Fire(Trigger.OnClick);

    void OnDoubleClick() => Fire(Trigger.OnDoubleClick);

    void Fire(Trigger what)
    {
        if (Enabled && what == trigger) events.Raise();
    }
}
