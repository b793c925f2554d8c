using System.Collections;

namespace Brightwin.Tests;

/// <summary>The small machine's part in the spin on the screen: it fails where a test wants it.</summary>
public sealed class TumbleDeletedReelsHandler : MachineReelsHandler
{
    public string Fails { get; set; } = "";

    /// <summary>Plays its rounds without start window and results.</summary>
    public bool SparesWindows { get; set; }

    /// <summary>The moments that it was told of.</summary>
    public List<string> Heard { get; } = [];

    public int ReelsSettled { get; private set; }

    public override void OnReelSettled(Reel reel) => ReelsSettled++;

    public override void SpinEnded() => Heard.Add("spin");

    public override void RespinsBegan() => Heard.Add("began");

    public override void RespinsEnded() => Heard.Add("ended");

    public override void AnimateTopSymbol(WinBoxHighlighter box, string symbol)
    {
        if (box.locked) Heard.Add("held");
    }

    public override void OpenRound()
    {
        if (!SparesWindows)
        {
            base.OpenRound();
            return;
        }
        Round.SetFreeSpinStatus(FreeSpinStatus.WaitingForUserToStartFreespins);
        Round.StartWithoutWindow();
    }

    public override void ShowResults(decimal amount)
    {
        if (SparesWindows) Round.FinishedUIResult();
        else base.ShowResults(amount);
    }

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
