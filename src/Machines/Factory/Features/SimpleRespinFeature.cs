/*
 * Grants a respin for each line whose payout carries the trigger, two lines giving two, and leaves
 * IsRunning alone, so that a respin's lines are counted like a paid spin's and can grant more.
 */
namespace Brightwin.Machines;

/// <summary>Some combinations give a respin of all reels, also during a respin.</summary>
public sealed class SimpleRespinFeature(ZidazirFactorySlotMachine owner) : ZidazirFeature(owner)
{
    public override ZidazirFeatureType type => ZidazirFeatureType.SimpleRespin;

    int RespinsWon => LinesThatTrigger();

    public override void Actuate()
    {
        for (var left = RespinsWon; left > 0; left--)
        {
            GrantRespins(1);
            machine.anyFeatureHit = true;
        }
    }

    public override MachineFeature[] Declare() =>
    [
        new("respin", () => RespinsWon > 0),
        new("another-respin", () => RespinsWon > 0) { Inside = "respin" },
    ];
}
