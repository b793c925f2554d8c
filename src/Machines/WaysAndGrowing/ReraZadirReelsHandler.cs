using System.Collections;
using static Brightwin.Machines.ReraZadirSlotMachine;

namespace Brightwin.Machines;

/// <summary>Brings the board down before every spin and builds it up again; a tall one takes the room of the bars.</summary>
public sealed class ReraZadirReelsHandler() : GrowingReelsHandler(LowestHeight, TallestHeight)
{
    const float REEL_EXPAN_SCALE = 1.28f, PositionGap = -33;
    const int TallHeight = 5;

    /// <summary>For the count of a balance whose bar is about to leave again.</summary>
    const float SecondsInPassing = 0.4f;

    CurrencyStatView? heldBalance;

    /// <summary>The balance as the player has read it last, while its bar is away.</summary>
    decimal readBalance;

    public override float BlurredHeight(string symbol) => symbol == SlotMachine.SYMBOL_FREESPIN ? 1.43f : 1;

    /// <summary>Takes the bars, and the logo beside them, from the middle of the screen over its edge.</summary>
    static float OutOfSight => ScreenEdge.Shown.Y / 2 + 100;

    static CurrencyStatView? Balance => Find.Tagged(CurrencyStatView.Tag)?.Get<CurrencyStatView>();

    protected override int DrawnHeight => SlotMachine.Current.currentReelsHeight;

    protected override int ChancesAt(int height) => LineCountAt(height);

    protected override BoardForm FormAt(int height)
    {
        var even = new BoardForm([.. Enumerable.Repeat(height, SlotMachine.Current.numberOfReels)], (float)LowestHeight / height);
        return height < TallHeight ? even : even with { Zoom = even.Zoom * REEL_EXPAN_SCALE, Lift = PositionGap };
    }

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        // coins that are on their way would find no balance any more: it takes their win in before the bar leaves
        if (reelHight < TallHeight && DrawnHeight >= TallHeight && SlotMachine.Current.spinType != SpinType.FREESPIN) CountInPassing(static () => CoinStackManager.Instance?.TakeAway());
        if (reelHight == LowestHeight) yield break;
        DoChangeReelHeight(SlotMachine.Current.spinType == SpinType.FREESPIN ? LowestFreeHeight : LowestHeight, 2 * movetime);
        yield return Wait.Seconds(3 * movetime);
    }

    public override void OnReelStop(int reelNumber)
    {
        base.OnReelStop(reelNumber);
        switch (reelNumber, GetNumberOfSymbolInReels(reelNumber, SlotMachine.SYMBOL_FREESPIN))
        {
            case (3, 2):
                BeginTension("bonusAnticipation");
                break;
            case (4, 3):
                EndTension("bonusWin");
                break;
        }
    }

    public override void OnWinNamed(decimal won)
    {
        if (reelHight < TallHeight) return;
        Sign.ShowWin(won);
        // without a win of the spin's nobody would let go of it before the next one
        if (won > 0 && WinTelling.IsOn && SlotMachine.Current.spinType != SpinType.FREESPIN) HoldBalance();
    }

    public override void WinPost()
    {
        base.WinPost();
        // who spins on at once sees the balance count in its own bar, which that spin brings back
        if (reelHight >= TallHeight && !SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING)) ReleaseBalance();
    }

    void HoldBalance()
    {
        if (Balance is not { holdDisplayValue: false } balance) return;
        balance.SetHoldDisplayValue(true);
        heldBalance = balance;
    }

    void ReleaseBalance()
    {
        heldBalance?.HoldDisplayValue(false);
        heldBalance = null;
    }

    // who spins on at once sees the whole count, also when the next board takes the bar's room as soon as the reels turn
    void ReleaseInPassing()
    {
        if (DrawnHeight >= TallHeight) CountInPassing(ReleaseBalance);
        else ReleaseBalance();
    }

    static void CountInPassing(Action tellBalance)
    {
        if (Balance is not { tickUpLabel: var label }) return;
        var usual = label.Duration;
        label.Duration = SecondsInPassing;
        tellBalance();
        label.Duration = usual;
    }

    // the bar of the round hears nothing between two of them, while the board grows and comes down
    public override void RoundStarted() => ShowSumsInBar(reelHight < TallHeight);

    // the balance must be in sight when the round is collected; a board that leaves it there stays with its wins until the next spin
    public override void CloseRound()
    {
        if (reelHight >= TallHeight)
        {
            ReelWinCycler.Instance?.HideWinnings();
            DoChangeReelHeight(LowestHeight, 2 * movetime);
        }
        base.CloseRound();
    }

    protected override void DoChangeReelHeight(int height, float seconds)
    {
        Sign.ShowWin(0);
        Sign.ShowTotal(height >= TallHeight && SlotMachine.Current.spinType == SpinType.FREESPIN);
        if (height >= TallHeight || reelHight >= TallHeight) ButtonAndTopUIControl(hide: height >= TallHeight, seconds);
        Find.One<ReraZadirBorder>()?.DoChangeReelHeight(height, grows: height > reelHight && seconds > 0);
        base.DoChangeReelHeight(height, seconds);
    }

    // the bars slide off the screen and stay active: coins still fly to them, and their features go on; they return to the room that the board has left
    void ButtonAndTopUIControl(bool hide, float seconds)
    {
        // the rest of a count would run out of sight
        if (hide && Balance is { } counting) counting.ForceValue(readBalance = counting.tickUpLabel.targetValue);
        Slide("Game UI (Top)", side: 1, whileAway: TellUnseenCount).Then(ReleaseInPassing);
        Slide("Game UI (Bottom)", side: -1).AtStart(() => ShowSumsInBar(!hide));

        Tween Slide(string name, int side, Action? whileAway = null)
        {
            var bar = TransformPositionManager.Instance!.GetPosition(name)!;
            bar.StopTweens();
            return hide
                ? bar.MoveLocalYTo(side * OutOfSight, seconds).Ease(Ease.QuadIn).Then(() => StayAway(bar, side, whileAway))
                : bar.MoveLocalYTo(0, seconds / 2).Ease(Ease.QuadOut).Delay(seconds);
        }
    }

    // until it slides back: a window that is made higher would show the logo again
    static void StayAway(SceneObject bar, int side, Action? meanwhile) =>
        Tweens.Pause(1).Loop().For(bar).EachStep(() =>
        {
            bar.LocalPosition = bar.LocalPosition with { Y = side * OutOfSight };
            meanwhile?.Invoke();
        });

    // whoever has paid it: the bank counts what the balance would count in its bar
    void TellUnseenCount()
    {
        if (Balance is not { tickUpLabel: var label } balance) return;
        var gained = label.targetValue - readBalance;
        readBalance = label.currentValue;
        if (label.currentValue >= label.targetValue || FreeSpinUI.IsRoundOpen || CurrencyStatView.InSight != null || CoinsEffects.Instance.StatView.Running) return;
        balance.ForceValue(label.targetValue);
        CoinsEffects.Instance.TellGain(gained);
    }

    static void ShowSumsInBar(bool show)
    {
        HideGameobjectOnMessage.ControlsType[] kinds = [HideGameobjectOnMessage.ControlsType.TotalWinAll];
        NotificationCenter.Post(show ? News.OnShowGameObject : News.OnHideGameObject, null, new() { [nameof(HideGameobjectOnMessage.ControlsType)] = kinds });
    }
}
