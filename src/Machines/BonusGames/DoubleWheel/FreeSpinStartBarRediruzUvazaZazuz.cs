using System.Collections;

namespace Brightwin.Machines;

/// <summary>
/// Opens a round, or adds to one, without a button: number drums tell what each bonus symbol is worth while a counter adds
/// that up, and the board fills with the best symbol. It is one routine, so that no step can be left waiting.
/// </summary>
public sealed class FreeSpinStartBarRediruzUvazaZazuz : FreeSpinStartBar
{
    const float OpeningSeconds = 1.1f, Pause = 0.3f, TotalSeconds = 1.2f, SecondsPerCell = 0.05f, SecondsToClose = 1.4f;
    const string Cover = "FG_TopSymbol", TopSymbol = "10";

    public SceneObject StartAnimation, NumberCounter, TitleGo;
    public RediruzUvazaZazuzScrollerController ScrollerController;
    public Label count;

    /// <summary>Has the clip "finish".</summary>
    public Animator NumberCounterAnima;

    public ParticleSystem topSymbolEffect;
    public Waveform? countSound, totalSound, topSymbolSound;

    protected override void OnEnable()
    {
        base.OnEnable();
        ReelWinCycler.Instance?.HideWinnings();
        WinBoxes.Instance?.HideAll(true);
        NumberCounter.SetActive(false);
        TitleGo.SetActive(false);
        if (SlotMachine.Current is RediruzUvazaZazuzSlotMachine machine) StartRoutine(Play(machine, FreeSpinUI.Instance!));
    }

    IEnumerator Play(RediruzUvazaZazuzSlotMachine machine, FreeSpinUI round)
    {
        // a replayed round has its spins, but no bonus symbols on the board to count them from
        var isCounted = machine.freespinsGained > 0;
        StartAnimation.SetActive(isCounted);
        if (isCounted) yield return Wait.Seconds(OpeningSeconds);
        StartAnimation.SetActive(false);

        ShowCount(0);
        NumberCounter.SetActive(true);
        if (isCounted) yield return StartRoutine(ScrollerController.Run(machine.fgSymbolValues, ShowCount));
        ShowCount(round.isRetrigger ? machine.freespinsGained : machine.GetTokenCount(SpinType.FREESPIN));
        NumberCounterAnima.Play("finish");
        SlotsSoundManager.PlaySFX(totalSound);
        yield return Wait.Seconds(TotalSeconds);
        // the next machine has no such pictures, and is current a moment before this screen goes
        if (SlotMachine.Current != machine) yield break;

        ScrollerController.HideAll();
        NumberCounter.SetActive(false);
        if (round.isRetrigger) round.UpdateFreeSpinsRemaining();
        yield return StartRoutine(ShowTopSymbols(machine));

        TitleGo.SetActive(true);
        yield return Wait.Seconds(SecondsToClose);
        if (round.isRetrigger) round.EndRetrigger();
        else yield return round.StartRoutine(FreeSpinUI.StartWhenFree());
        Object.SetActive(false);
    }

    void ShowCount(int spins)
    {
        count.text = spins.ToString();
        if (spins > 0) SlotsSoundManager.PlaySound(countSound, SoundCaps.Feature, false);
    }

    IEnumerator ShowTopSymbols(SlotMachine machine)
    {
        var cells = new List<ReelSymbol>();
        for (var cell = 0; cell < machine.numberOfReels * machine.numberOfRows; cell++)
        {
            var symbol = ReelsManager.Instance!.GetSymbolObject(cell / machine.numberOfRows, cell % machine.numberOfRows);
            symbol.HideDecoration();
            symbol.SetSprite(Cover, ChangeDeco: false, ChangeBG: true);
            cells.Insert(Chance.Range(0, cells.Count + 1), symbol);
        }
        yield return Wait.Seconds(Pause);

        foreach (var symbol in cells)
        {
            topSymbolEffect.Object.Position = BoardSpace.Over(symbol.reelPosX, symbol.reelPosY, topSymbolEffect.Object);
            topSymbolEffect.Play();
            symbol.SetSprite(TopSymbol, ChangeDeco: false, ChangeBG: true);
            SlotsSoundManager.PlaySound(topSymbolSound, SoundCaps.Feature, true);
            yield return Wait.Seconds(SecondsPerCell);
        }
    }
}
