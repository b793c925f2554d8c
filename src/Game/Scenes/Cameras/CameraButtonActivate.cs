namespace Brightwin;

/// <summary>A button that opens or closes a screen with a camera of its own.</summary>
public sealed class CameraButtonActivate : Component
{
    static readonly PerGame<Event> called = new(() => new Event());

    /// <summary>Empty = the screens called <see cref="operatorToMatchName"/>, which then open or close in turn.</summary>
    public CameraOperator? cameraOperator;

    /// <summary>Opens the screen, or closes it.</summary>
    public bool state;

    public string operatorToMatchName = "";

    /// <summary>Tells all screens the name of the one that is to open or close.</summary>
    public static Event onOperatorActivatorAwake => called.Value;

    void OnClick()
    {
        if (cameraOperator == null) onOperatorActivatorAwake.Raise(operatorToMatchName);
        else if (state) cameraOperator.TurnOn();
        else cameraOperator.TurnOff();
    }
}
