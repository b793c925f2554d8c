using System.Collections;
using static Brightwin.Machines.TrackBonusKind;

namespace Brightwin.Machines;

/// <summary>Lets the ship sail as the reels wind up, and gives new and collected bonuses their time when they have stopped.</summary>
public sealed class SailingShipReelsHandler : MachineReelsHandler
{
    const float SecondsForChest = 0.85f, SecondsAfterBonus = 0.5f, SecondsToSeeSymbols = 1;

    readonly SailingShipSlotMachine machine = (SailingShipSlotMachine)SlotMachine.Current;
    SailingShipUXDisplayHandler track;

    /// <summary>The ship can't sail the same squares again.</summary>
    public override bool OffersReplay => false;

    public override void Init() => track = ReelsEffectsManager.Instance!.SetupEffects<SailingShipUXDisplayHandler>();

    public override string ScatterKindOf(string symbol) =>
        symbol is SailingShipSlotMachine.SYMBOL_CHEST or SailingShipSlotMachine.SYMBOL_SPADE ? SlotMachine.SYMBOL_SCATTER : symbol;

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        track.UpdateSailingShipAtStart();
        yield return null;
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        track.TakeReachedBonus();
        var reached = machine.bonusTrack[machine.shipPos].Kind;
        if (reached == CHEST_BONUS)
        {
            if (WinTelling.Instance is not { IsSumSecret: true }) WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.SECONDARY, machine.lastChestPayout, "+", "");
            var told = reelsManager.StartRoutine(Widget<FeatureShout>().TellPay("ship_chest_pays", machine.lastChestPayout));
            yield return Wait.Seconds(SecondsForChest);
            track.DeactivateCurrBonusUX();
            yield return told;
        }
        if (reached == MULT_BONUS)
        {
            yield return Tell("all_wins_multiplier", machine.MultiplierAt(machine.spinBetLevel));
            yield return Wait.Seconds(SecondsAfterBonus);
        }
        var hasEarned = machine.chestBonusAdded || machine.multBonusAdded || machine.freeSpinBonusAdded;
        // otherwise their window says it soon enough
        if (machine.freespinFeatureTriggered && hasEarned)
        {
            yield return Tell("free_spins_title");
            yield return Wait.Seconds(SecondsAfterBonus);
        }

        // what the ship has taken is told by now: new symbols that flew meanwhile would seem to be what paid
        track.PlaceNewBonuses();
        var news = machine.newBonusLocs.Select(square => WordsFor(machine.bonusTrack[square].Kind)).Distinct().ToList();
        if (hasEarned && news.Count == 0) news.Add("ship_track_full");
        foreach (var words in news)
        {
            yield return reelsManager.LetBoardBeSeen(SecondsToSeeSymbols);
            yield return Tell(words);
        }
    }

    /// <summary>What its symbols have put on the ship's way.</summary>
    static string WordsFor(TrackBonusKind kind) => kind switch
    {
        CHEST_BONUS => "ship_chest_ahead",
        MULT_BONUS => "ship_multiplier_ahead",
        _ => "ship_free_spins_ahead",
    };

    /// <summary>A round may be as short as one spin; one that has won nothing has no results to show.</summary>
    public override void ShowResults(decimal amount)
    {
        if (amount > 0)
        {
            base.ShowResults(amount);
            return;
        }
        reelsManager.StartRoutine(TellEmptyRound());
        Round.CollectResults();
    }

    IEnumerator TellEmptyRound()
    {
        using (SlotsEngine.Instance.HoldSpin("EmptyRound")) yield return Widget<FeatureShout>().Tell(Localization.Localize("ship_in_port"), MachineSoundNormalType.respin);
    }

    public override string StartText(int spins) => Localization.Localize("ship_sails_free");

    IEnumerator Tell(string key, string figure = "") => Widget<FeatureShout>().Tell(
        Localization.Localize(key).Replace("{0}", figure).Replace('\n', ' '), MachineSoundNormalType.respin);
}

/// <summary>Tells the track on the screen what the machine has done.</summary>
public sealed class SailingShipUXDisplayHandler() : FeatureEffectHandler<ReelFXTypeSailingShip>("SailingShipUXDisplay (ReelFX)")
{
    static SailingShipSlotMachine Ship => (SailingShipSlotMachine)SlotMachine.Current;

    SailingShipUXDisplay Display => Effect(0).sailingShipUXDisplay;

    public void UpdateSailingShipAtStart()
    {
        var (square, bonus) = (Ship.shipPos, Ship.bonusTrack[Ship.shipPos]);

        // a forced bonus has come without a spin that placed it
        if (Display.sailingShipBonuses[square].bonusType != bonus.Kind) Display.sailingShipBonuses[square].SetBonus(bonus, delay: 0);
        Display.MoveProgressPosition(square);
        Display.NameMultiplier(Ship.spinBetLevel);
    }

    public void TakeReachedBonus() => Display.ActivateCurrBonus(Ship.spinBetLevel);

    public void PlaceNewBonuses()
    {
        foreach (var square in Ship.newBonusLocs)
        {
            var kind = Ship.bonusTrack[square].Kind;
            // free spins that the ship has met in a round may move as new ones come: the symbols fly to one square only
            var isLast = Ship.newBonusLocs.FindLast(other => Ship.bonusTrack[other].Kind == kind) == square;
            var earnedBy = ReelsManager.CellsOf(Ship.scatterWinningSymbols)
                .Where(cell => isLast && Ship.GetSymbol(cell.column, cell.row) == SailingShipSlotMachine.SymbolOf(kind));
            Display.AddBonus(square, Ship.bonusTrack[square], [.. earnedBy]);
        }
    }

    public void DeactivateCurrBonusUX() => Display.DeactivateCurrBonus();

    protected override void OnStart()
    {
        Play(0);
        Display.SetProgressPosition(Ship.shipPos);
        Display.ShowTrack(Ship);
    }
}

/// <summary>Carries the track among the effects of the reels.</summary>
public sealed class ReelFXTypeSailingShip : ReelFXType
{
    public SailingShipUXDisplay sailingShipUXDisplay;
}

/// <summary>Names the side's multiplier during free spins, if it has one.</summary>
public sealed class FreeSpinsSailingShip : FreeSpinMachineStatusBar
{
    public Label multiplierLabel;
    public SceneObject sign;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSpinEnded));

    protected override void OnEnable() => OnSpinEnded();

    void OnSpinEnded()
    {
        if (SlotMachine.Current is not SailingShipSlotMachine ship) return;
        multiplierLabel.text = ship.MultiplierAt(ship.NextToken() == SpinType.FREESPIN ? ship.NextTokenBetLevel() : ship.spinBetLevel);
        sign.SetActive(ship.currentMult > 1);
    }
}
