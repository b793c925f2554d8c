using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows the prize of two lions or two crabs, opens a chest before the round, and sends an orb to each of its wilds.</summary>
public sealed class GoldenDragonReelsHandler : AddedSpinsReelsHandler
{
    static readonly Color prizeRed = new(1, 0, 0);

    readonly GoldenDragonSlotMachine machine = (GoldenDragonSlotMachine)SlotMachine.Current;

    public override bool HasPrizeSelection => true;

    public override bool ShowsCoinStacks => machine.bigWin || machine.freespinHitCreditValue <= 0;

    /// <summary>The pair that pays stays lit before the darkened reels.</summary>
    public override bool KeepsBoxesAtSpinEnd => machine.minigameCreditValue > 0;

    static string ScatterLabel => Localization.Localize("scatter_upper") + "!";

    List<SymbolCoordinates> PrizeCells =>
    [
        .. ReelsManager.CellsOf(machine.scatterWinningSymbols)
            .Where(cell => machine.GetSymbol(cell.column, cell.row) is GoldenDragonSlotMachine.lionSymb or GoldenDragonSlotMachine.crabSymb),
    ];

    public override void OnReelLanded(Reel reel)
    {
        if (machine.spinType != SpinType.FREESPIN) return;
        foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_WILD))
            NotificationCenter.Post("ShowGoldenDragonMultiplier", reelsManager, new() { ["reel"] = reel.reelNumber, ["row"] = row });
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (machine.minigameCreditValue <= 0) yield break;
        GoldenDragonMultiplierMessage.showEffect.Raise(machine.minigameCreditValue / machine.PlayPriceForBetLevel(machine.spinBetLevel));

        foreach (var cell in PrizeCells)
        {
            WinBoxes.Instance?.AddWinBox(cell.column, cell.row, 0, prizeRed, true, -1, true, false);
            if (WinBoxes.Instance?.GetWinBoxHighlighter(cell.column, cell.row) is not { } box) continue;
            box.SetValue("");
            box.SetValue(ScatterLabel);
            box.ShowLabel();
        }

        PlayPrizeSound();
        yield return reelsManager.LetBoardBeSeen(GoldenDragonMultiplierMessage.TIME_EFFECT);
    }

    public override void DoStandardLineWinEffects()
    {
        if (machine is { spinType: SpinType.FREESPIN, finalCreditPayout: > 0 }) Widget<GoldenDragonUI>().LeaveDarkWilds();
        if (machine.minigameCreditValue <= 0) return;
        ReelWinCycler.Instance?.AddWinProperty(PrizeCells, prizeRed, false, ScatterLabel, 0, true, machine.minigameCreditValue);
        PlayPrizeSound();
    }

    static void PlayPrizeSound() => SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.specialFeatureWin), SoundCaps.Feature, false);
}

/// <summary>Slides in, shuffles through what a prize might be, and settles on what it is.</summary>
public sealed class GoldenDragonMultiplierMessage : Component
{
    /// <summary>For how long the spin waits for it.</summary>
    public const float TIME_EFFECT = 1.25f;

    const float TIME_CYCLING_EACH = 0.1f, TIME_END = 1.7f;
    const int ShuffleSteps = 7, MostDraws = 20;

    static readonly PerGame<Event> prizes = new(() => new Event());

    public SceneObject effectRoot, particleGroup;

    /// <summary>All show the same value, one over the other.</summary>
    public Label[] multiplierText = [];

    public TweenPosition tweenPos;

    Routine? show;

    /// <summary>Raised with a prize in total bets; every message on the screen shows it.</summary>
    public static Event showEffect => prizes.Value;

    protected override void OnCreate()
    {
        showEffect.Add(ShowEffect);
        NotificationCenter.Observe(this, News.OnSpinStarted);
    }

    protected override void OnDestroy() => showEffect.Remove(ShowEffect);

    void ShowEffect(object? finalMultiplier)
    {
        show?.Stop();
        show = StartRoutine(RandomMultiplierCycling((GoldenDragonSlotMachine)SlotMachine.Current, (decimal)finalMultiplier!));
    }

    IEnumerator RandomMultiplierCycling(GoldenDragonSlotMachine machine, decimal finalMultiplier)
    {
        foreach (var text in multiplierText) text.text = "";
        particleGroup.SetActive(false);
        effectRoot.SetActive(true);
        tweenPos.PlayForward();
        yield return Wait.Seconds(tweenPos.duration);

        var shown = 0m;
        for (var step = 0; step < ShuffleSteps; step++)
        {
            SetMultiplierText(shown = GetDifferentMultiplier(machine, shown));
            yield return Wait.Seconds(TIME_CYCLING_EACH);
        }

        var board = ReelsManager.Instance!;
        yield return board.LetBoardBeSeen(0);
        SetMultiplierText(finalMultiplier);
        particleGroup.SetActive(true);
        yield return board.LetSignBeRead(TIME_END);
        show = StartRoutine(SlideOut());
    }

    // it has nothing to say of the next spin
    void OnSpinStarted()
    {
        if (show is not { IsDone: false }) return;
        show.Stop();
        show = StartRoutine(SlideOut());
    }

    IEnumerator SlideOut()
    {
        tweenPos.PlayBackward();
        particleGroup.SetActive(false);
        yield return Wait.Seconds(tweenPos.duration);
        effectRoot.SetActive(false);
    }

    /// <summary>A board without a prize, such as that of the next spin, has no other value to offer.</summary>
    public static decimal GetDifferentMultiplier(GoldenDragonSlotMachine machine, decimal shown)
    {
        for (var draw = 0; draw < MostDraws; draw++)
            if (machine.GetRandomMiniGameMultiplier() is > 0 and var value && value != shown)
                return value;

        return shown;
    }

    void SetMultiplierText(decimal value)
    {
        foreach (var text in multiplierText) text.text = $"{value:0}X";
    }
}
