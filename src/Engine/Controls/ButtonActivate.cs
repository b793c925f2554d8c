namespace Brightwin.Engine;

/// <summary>Shows or hides an object at a tap.</summary>
public class ButtonActivate : Component
{
    public SceneObject target;

    public bool state = true;

    void OnClick()
    {
        if (target != null) target.SetActive(state);
    }
}
