namespace Brightwin;

/// <summary>Keys, with Control and Shift where they are asked for.</summary>
public static class KSGInput
{
    public static bool holdingControl => Keys.Control;

    public static bool holdingShift => Keys.Shift;

    public static bool GetKey(int code, bool control = false, bool shift = false) => HoldsBoth(control, shift) && Keys.IsHeld(code);

    /// <summary>True in the frame in which the key came up.</summary>
    public static bool GetKeyUp(int code, bool control = false, bool shift = false) => HoldsBoth(control, shift) && Keys.WasReleased(code);

    /// <summary>True in the frame in which the key went down.</summary>
    public static bool GetKeyDown(int code, bool control = false, bool shift = false) => HoldsBoth(control, shift) && Keys.WasPressed(code);

    static bool HoldsBoth(bool control, bool shift) => (!control || holdingControl) && (!shift || holdingShift);
}
