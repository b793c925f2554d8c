using System.Collections;
using System.Numerics;
using static Brightwin.Machines.ZuruDurizSlotMachine;

namespace Brightwin.Machines;

/// <summary>Sounds the bonus symbols as they land, and lets no spin begin before the player has chosen his bonus.</summary>
public sealed class ZuruDurizReelsHandler : OwnJackpotsReelsHandler<ZuruDurizSlotMachine>
{
    SpinHold? bonus;

    /// <summary>Holds the next spin from the trigger to the first free spin, or to the end of the prize pick.</summary>
    public SpinHold? Bonus => bonus;

    public override bool ShowsAnticipation(ReelSpinEffect effect) => effect == ReelSpinEffect.FEATURE;

    /// <summary>Any other symbol that wins by its number does so by its sticker, and so does a bonus symbol that has brought no bonus.</summary>
    public override string ScatterKindOf(string symbol) =>
        symbol == SlotMachine.SYMBOL_FREESPIN && (machine.bonusHit || machine.freespinsGained > 0) ? symbol : SlotMachine.SYMBOL_MINIGAME;

    /// <summary>A sticker on a symbol of the bonus wins the jackpot like the others.</summary>
    public override IEnumerable<SymbolCoordinates> AlsoWinAs(string kind) => kind != SlotMachine.SYMBOL_MINIGAME ? [] :
        ReelsManager.CellsOf(machine.scatterWinningSymbols).Where(cell => CountsForJackpot(cell) && ScatterKindOf(machine.GetSymbol(cell.column, cell.row)) != kind);

    public override void OnReelStop(int reelNumber)
    {
        var bonusSymbols = GetNumberOfSymbolInReels(reelNumber, SlotMachine.SYMBOL_FREESPIN);
        if ((reelNumber, bonusSymbols) == (3, 2)) SlotsSoundManager.PlaySFX(MachineSoundNormalType.bonusAppearMusic);
        if ((reelNumber, bonusSymbols) == (5, 3)) SlotsSoundManager.StopMusic();
    }

    /// <summary>A win box shows its sticker at rest: before one that still slams there would be two on a cell.</summary>
    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        yield return Wait.Seconds(ReelsManager.CellsOf(machine.scatterWinningSymbols).Select(SecondsToRest).DefaultIfEmpty().Max());

        float SecondsToRest(SymbolCoordinates cell) =>
            (reelsManager.GetSymbolObject(cell.column, cell.row).symbolDecoration as ZuruDurizSymbolDecoration)?.SecondsToRest ?? 0;
    }

    public override void SpinEnded()
    {
        if (machine is { spinType: SpinType.FREESPIN, freespinsGained: > 0 }) Round.PlayFreeSpinMusic();
    }

    public override void OpenRound()
    {
        SlotsEngine.Instance.HoldSpin(ref bonus, "ZuruDuriz.Bonus");
        base.OpenRound();
    }

    protected override bool CountsForJackpot(SymbolCoordinates cell) => machine.reelJackpotPositions[cell.column] == cell.row;
}

/// <summary>Offers free spins or the prize pick. A round that is replayed offers only its spins.</summary>
public sealed class FreeSpinStartBarZuruDuriz : FreeSpinStartBar
{
    public SceneObject pickerBonusBtn, freeSpinBtn;
    public UIGrid choices;
    public Label title;

    bool isAnswered;

    static ZuruDurizSlotMachine Machine => (ZuruDurizSlotMachine)SlotMachine.Current;

    static SpinHold? Bonus => ((ZuruDurizReelsHandler)ReelsManager.Instance!.currentmachineReelsHandler).Bonus;

    protected override void OnEnable()
    {
        base.OnEnable();
        isAnswered = false;
        DoubleUpOffer.Hide();
        var isChoice = Machine.bonusPhase == BonusPhase.SelectBonus;
        pickerBonusBtn.SetActive(isChoice);
        title.text = Localization.Localize(isChoice ? "cove_choice_title" : "cove_sail_again");
        choices.repositionNow = true;
    }

    public void OnClickBonusPickGame()
    {
        if (isAnswered) return;
        isAnswered = true;
        Machine.SelectPrizePick();
        Machine.tracking.ChooseBonusPickGame();
        FreeSpinUI.Instance!.GetFreeSpinWindow<FreeSpinZuruDurizPickBonusGame>()!.Open(Bonus);
        Object.SetActive(false);
    }

    public void OnClickFreeSpin()
    {
        if (isAnswered) return;
        isAnswered = true;
        if (Machine.bonusPhase == BonusPhase.SelectBonus)
        {
            SlotsEngine.Instance.ChooseAfterSpin(Machine.SelectFreeGames);
            Machine.tracking.ChooseFreeGame();
        }
        Bonus?.Dispose();
        FreeSpinUI.Instance!.StartRoutine(FreeSpinUI.StartWhenFree());
    }
}

/// <summary>The jackpot sticker, which slams onto its cell as the reel stops.</summary>
public sealed class ZuruDurizSymbolDecoration : SymbolDecoration
{
    const float SecondsToSlam = 0.7f, SlamScale = 3, SlamDegrees = 1080;

    public Sprite sticker, highlight;

    /// <summary>Holds the sticker, and stands at its place.</summary>
    public SceneObject slam;
    public Waveform? jackpotStopSound;

    Vector3 restingPlace;
    float restsAt;

    /// <summary>Until the sticker has landed.</summary>
    public float SecondsToRest => Math.Max(0, restsAt - Time.Now);

    bool IsOnStickerCell => SlotMachine.Current is ZuruDurizSlotMachine cove && reelSymbol.reelPosY >= 0 && cove.reelJackpotPositions[reelSymbol.reelPosX] == reelSymbol.reelPosY;

    protected override void Init()
    {
        restingPlace = slam.LocalPosition;
        Show(false);
    }

    public override void SetDecoration(string spriteName, int depth)
    {
        (sticker.depth, highlight.depth) = (depth + Lead, depth + Lead - 1);
        Show(reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INWINBOX && IsOnStickerCell);
    }

    public override void OnReelColunmStop()
    {
        if (reelSymbol.Mode != ReelSymbol.ReelSymbolMode.INSTRIP || !IsOnStickerCell) return;
        Show(true);
        restsAt = Time.Now + SecondsToSlam;
        Tweens.Value(0f, 1f, SecondsToSlam, Slam).Ease(Ease.Linear).For(this);
        SlotsSoundManager.PlaySFX(jackpotStopSound);
    }

    void Show(bool isShown)
    {
        this.StopTweens();
        Slam(1);
        slam.SetActive(isShown);
    }

    void Slam(float part)
    {
        slam.LocalScale = new(float.Lerp(SlamScale, 1, Ease.BounceIn.At(part)));
        slam.LocalPosition = restingPlace * Ease.ExpoIn.At(part);
        slam.LocalRotation = new(0, 0, SlamDegrees * Ease.QuartIn.At(part));
    }
}
