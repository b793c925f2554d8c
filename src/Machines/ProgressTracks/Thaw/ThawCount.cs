/*
 * Keeps a sign with the number of cells still to melt, refreshed on start and whenever Show is
 * called, and hidden once none is left or free spins come next.
 */
namespace Brightwin.Machines;

/// <summary>Says how much ice is left between the player and his free spins.</summary>
public sealed class ThawCount : Component
{
    public SceneObject sign;
    public Label count;
    public TweenScale pop;

    int shown = -1;

    public void Show(VudezEviziSlotMachine machine)
    {
        var left = VudezEviziSlotMachine.meltedSymbolTargetCount - machine.meltedSymbolCount;
        sign.SetActive(machine.NextToken() != SpinType.FREESPIN && left > 0);
        if (left == shown) return;
        count.text = Localization.Localize(left == 1 ? "thaw_one_left" : "thaw_x_left").Replace("{0}", left.ToString());
        // The first text appears without the pop, as shown is still -1.
        if (shown >= 0) pop.Replay();
        shown = left;
    }

    protected override void OnStart()
    {
        if (SlotMachine.Current is VudezEviziSlotMachine machine) Show(machine);
    }
}
