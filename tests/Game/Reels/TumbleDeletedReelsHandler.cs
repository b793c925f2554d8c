using System.Collections;

namespace Brightwin.Tests;

/// <summary>The small machine's part in the spin on the screen: it fails where a test wants it.</summary>
public sealed class TumbleDeletedReelsHandler : MachineReelsHandler
{
    public string Fails { get; set; } = "";

    public override IEnumerator DoWindUpSpecialAnimations() => Step(nameof(DoWindUpSpecialAnimations));

    public override IEnumerator OnSpinStart() => Step(nameof(OnSpinStart));

    public override IEnumerator PostspinAnimsAfterTallySymbols() => Step(nameof(PostspinAnimsAfterTallySymbols));

    public override IEnumerator OnSpinEndedBeforeWinLine() => Step(nameof(OnSpinEndedBeforeWinLine));

    // fails in the call itself, not in the routine that it would return
    IEnumerator Step(string name) => name == Fails ? throw new InvalidOperationException(name) : Wait();

    static IEnumerator Wait()
    {
        yield return null;
    }
}
