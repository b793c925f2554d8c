using System.Collections;

namespace Brightwin.Machines;

/// <summary>Grows the wild reels, lets those of a feature slide from spin to spin, and starts a feature that the player has chosen.</summary>
public sealed class RuzuRuvuReelsHandler : MachineReelsHandler
{
    const float SecondsBeforeSlide = 0.3f, SecondsOfLines = 1;
    const int GrowsFromRow = 1;

    readonly RuzuRuvuSlotMachine machine = (RuzuRuvuSlotMachine)SlotMachine.Current;
    MovingExpandingWildHandler wilds;

    /// <summary>The reels on which the running feature's wilds have grown; empty outside one.</summary>
    List<int> showUpreels = [];

    /// <summary>A feature has been chosen, and waits for the running spin to end.</summary>
    public bool hasChoice { get; private set; }

    public override bool OffersReplay => false;

    /// <summary>The window of the two features.</summary>
    public SceneObject Offer => Round.GetFreeSpinWindow<RuzuRuvuChoosePathWindow>()!.Object;

    public override void Init() => wilds = ReelsEffectsManager.Instance!.SetupEffects<MovingExpandingWildHandler>();

    public void Choose(FeaturePath path)
    {
        if (hasChoice || Round.status != FreeSpinStatus.Disabled) return;
        hasChoice = true;
        reelsManager.StartRoutine(BuyWhenIdle(path));
    }

    // a round that starts while anything else runs would never get its first spin
    IEnumerator BuyWhenIdle(FeaturePath path)
    {
        var engine = SlotsEngine.Instance;
        do
        {
            // a paid spin that has come back begins by itself, and wouldn't after the round
            while (!engine.IsIdle || engine.IsHeldBack || engine.IsPaidSpinWaiting || reelsManager.spinState != ReelsManager.SpinState.Idle)
            {
                if (engine.HasState(SlotsEngine.State.AUTOSPIN | SlotsEngine.State.TURBOSPIN)) Game.StopAutoSpin();
                yield return null;
            }

            // the last win is told to its end, and no paid spin comes between choice and round
            using (engine.HoldSpin("RuzuRuvuReelsHandler.BuyWhenIdle"))
                while (WinTelling.IsOn) yield return null;
        }
        // the player may have gone to the store meanwhile
        while (engine.IsHeldBack);

        hasChoice = false;
        var isBought = false;
        engine.ChooseAfterSpin(() => isBought = machine.ActivateFeature(path));
        if (!isBought) yield break;
        Round.BeginStreak();
        NotificationCenter.Post(News.OnFreeSpinsStart);
        NotificationCenter.Post(News.OnTournamentDisable);
        Round.OnStartFreeSpinPressed();
        Round.PlayFreeSpinSoundDelayed();
    }

    public override IEnumerator OnSpinStart()
    {
        var stacked = Enumerable.Range(0, machine.numberOfReels).Where(reel => machine.wildStacks[reel]).ToList();
        if (showUpreels.Count > 0)
        {
            yield return Wait.Seconds(SecondsBeforeSlide);
            // a reel that still winds up would show small wilds where a tall one has left it
            while (showUpreels.Any(wilds.IsOnWindingReel)) yield return null;
            wilds.MoveExpandingSymbol(showUpreels, stacked, Math.Min(showUpreels.Count, stacked.Count));
            yield break;
        }
        foreach (var reel in stacked) wilds.GrowAnew(reel, GrowsFromRow);
        foreach (var reel in Enumerable.Range(0, machine.numberOfReels).Except(stacked)) wilds.HideWithReel(reel);
        if (machine.spinType == SpinType.FREESPIN) showUpreels = stacked;
    }

    // the row that wins a pot runs through the wild reels of paid spins too, and must be seen
    public override void OnReelLanded(Reel reel)
    {
        if (machine.spinType == SpinType.NORMAL && reel.RowsWith(SlotMachine.SYMBOL_WILD).Count() < machine.numberOfRows) wilds.Hide(reel.reelNumber);
    }

    // the features may be on offer since the reels turned, and lie over the lines that have won
    public override IEnumerator? AnnounceWin() => Offer.Active ? LetLinesBeSeen() : null;

    IEnumerator LetLinesBeSeen()
    {
        while (Offer.Active) yield return null;
        yield return Wait.Seconds(SecondsOfLines);
    }

    public override IEnumerator OnSpinEndedBeforeWinLine()
    {
        if (machine.NextToken() != SpinType.FREESPIN) showUpreels.Clear();
        yield return null;
    }
}

/// <summary>Tall wilds that go on to other reels. Each keeps the number of the reel on which it has grown.</summary>
public sealed class MovingExpandingWildHandler : ExpandingWildHandler
{
    public void MoveExpandingSymbol(int showUpreel, int reel) => GrowEffect(showUpreel).MoveToReel(reel);

    /// <summary>Moves the first ones of a list, each to its place in the other.</summary>
    public void MoveExpandingSymbol(List<int> showUpreels, List<int> reels, int count)
    {
        for (var i = 0; i < count; i++) MoveExpandingSymbol(showUpreels[i], reels[i]);
    }

    /// <summary>Lets one grow on its own reel, wherever it has gone before.</summary>
    public void GrowAnew(int reel, int fromRow) => StartRoutine(GrowOnceTurning(reel, fromRow));

    IEnumerator GrowOnceTurning(int reel, int fromRow)
    {
        while (IsShowing(reel) && IsOnWindingReel(reel)) yield return null;
        Hide(reel);
        GrowEffect(reel).ResetPosition();
        ExpandSymbol(reel, fromRow);
    }

    public bool IsOnWindingReel(int showUpreel) => ReelsManager.Instance!.reels[ReelBelow(showUpreel)].inWindup;

    protected override int ReelBelow(int reel) => GrowEffect(reel).ReelBelow;

    protected override void PlayGrowSound() => SlotsSoundManager.PlaySound(SlotsSoundManager.reels.movingExpandingWild, SoundCaps.Feature, false);
}
