using System.Collections;

namespace Brightwin.Machines;

/// <summary>Leaves a win its time before the first of the respins that follow it.</summary>
public sealed class FlamingPhoenixReelsHandler : AddedSpinsReelsHandler
{
    const float SecondsBeforeRespins = 1.5f;

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        var machine = SlotMachine.Current;
        yield return machine.spinType != SpinType.RESPIN && machine.NextToken() == SpinType.RESPIN ? Wait.Seconds(SecondsBeforeRespins) : null;
    }
}
