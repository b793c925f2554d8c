namespace Brightwin;

/// <summary>A button that opens or closes a screen with a camera of its own.</summary>
public sealed class CameraButtonActivate : Component
{
    public CameraOperator? cameraOperator;

    /// <summary>True opens, false closes.</summary>
    public bool state = true;

    /// <summary>Without an operator: name of the screens to open or close in turn.</summary>
    public string operatorToMatchName = "";

    void OnClick()
    {
        if (cameraOperator == null) ToggleNamed();
        else if (state) cameraOperator.TurnOn();
        else cameraOperator.TurnOff();
    }

    void ToggleNamed()
    {
        var operators = World.Current.Roots.SelectMany(root => root.GetAllBelow<CameraOperator>(withInactive: true));
        foreach (var one in operators.Where(o => o.Name == operatorToMatchName || o.Name == operatorToMatchName + "(Clone)").ToArray()) one.Toggle();
    }
}
