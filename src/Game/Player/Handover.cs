namespace Brightwin;

/// <summary>
/// What somebody else keeps until he hears that the game has it: the billing service an order, the server a gift, a link its
/// file. While the disk refuses it he hears nothing, nor does the server of what it has brought, or it would be lost or paid twice.
/// </summary>
public static class Handover
{
    static readonly PerGame<bool> mayOweSave = new(false);

    /// <summary>Something has just arrived.</summary>
    public static void Note() => mayOweSave.Value = true;

    /// <summary>Brings to the disk what has arrived; when that fails, whoever wanted to confirm it waits for the next occasion.</summary>
    public static bool IsSafe() => !(mayOweSave.Value = mayOweSave.Value && !Prefs.SaveSecurely());
}
