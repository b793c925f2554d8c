using System.Collections;

namespace Brightwin.Machines;

/// <summary>Opens the bar between the two boards for free spins, which have lines of their own, and closes it for the next spin that is none.</summary>
public sealed class DizuveZidavazReelsHandler : MachineReelsHandler
{
    public override void RoundStarted() => Find.One<BoardDivider>()?.Show(fused: true);

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        Find.One<BoardDivider>()?.Show(fused: SlotMachine.Current.spinType == SpinType.FREESPIN);
        LinesManager.Instance?.ResetLinesPosition();
        yield return null;
    }
}

/// <summary>What parts two boards that stand one above the other.</summary>
public sealed class BoardDivider : Component
{
    public Animator animator;

    public bool isFused { get; private set; }

    public void Show(bool fused)
    {
        if (fused == isFused) return;
        isFused = fused;
        animator.SetTrigger(fused ? "fuse" : "part");
        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound(fused ? "expandingSound" : "collapsingSound"));
    }
}
