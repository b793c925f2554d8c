using System.Collections;

namespace Brightwin;

/// <summary>The machine's part in a series of respins and in a round of free spins.</summary>
public partial class MachineReelsHandler
{
    /// <summary>For so long a round stands still while it tells of spins that it has added.</summary>
    public const float SecondsToTell = 1.2f;

    /// <summary>Whether a chest is opened before a round that a spin has won.</summary>
    public virtual bool HasPrizeSelection => false;

    /// <summary>Whether the player has yet to choose the free spins that he has won. He does when their spin's win has been told.</summary>
    public virtual bool AwaitsChoice => false;

    /// <summary>Opens the window of that choice.</summary>
    public virtual void OfferChoice() { }

    /// <summary>Whether the results may offer to play the round once more.</summary>
    public virtual bool OffersReplay => true;

    /// <summary>The factor that is written on the wins of the round; none below 2.</summary>
    public virtual decimal MultiplierOfWins => SlotMachine.Current.shownMultiplier;

    /// <summary>Credits of the round that its bar leaves out until a show of the machine has brought them.</summary>
    public virtual decimal WinToldLater => 0;

    /// <summary>The free-spin round of the scene.</summary>
    protected static FreeSpinUI Round => FreeSpinUI.Instance ?? throw new InvalidOperationException("The scene has no FreeSpinUI.");

    /// <summary>One of the machine's own widgets, which its file in prefabs/MachineTypeDefinitions lists.</summary>
    protected T Widget<T>() where T : Component => Round.GetFreeSpinWindow<T>()
        ?? throw new InvalidOperationException($"No {typeof(T).Name} is among the freeSpinUIPrefabs of prefabs/MachineTypeDefinitions/{type}.");

    /// <summary>
    /// Tells of the spins that a free spin has added to its round, if any, and not over a win that is still being told. The end of the
    /// spin does it by itself; a machine may want it sooner.
    /// </summary>
    protected static IEnumerator AnnounceExtraSpins()
    {
        if (SlotMachine.Current is not { spinType: SpinType.FREESPIN, freespinsGained: > 0 and var spins }) yield break;
        while (WinTelling.IsOn) yield return null;
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.freespinsStart);
        Round.freeSpinReachedBonusStar(spins);
        yield return Wait.Seconds(SecondsToTell);
    }

    /// <summary>The sign of spins that a running round has won could be read, and their count has followed it.</summary>
    public virtual void OnAddedSpinsCounted() { }

    /// <summary>The reels of any spin have begun to turn.</summary>
    public virtual void SpinStarted() { }

    /// <summary>The wins of any spin have been shown.</summary>
    public virtual void SpinEnded() { }

    /// <summary>Whether the end of this spin brings a sign over the board that announces the next, or sends the bars away. The win is told first.</summary>
    public virtual bool AnnouncesNextSpin => false;

    /// <summary>This spin has won respins, and is none itself.</summary>
    protected internal static bool RespinsBegin => SlotMachine.Current is { spinType: not SpinType.RESPIN } machine && machine.NextToken() == SpinType.RESPIN;

    /// <summary>
    /// Whether respins outside of a round are one win with the spin that has led to them: its celebration, its coins and the balance
    /// wait for the last. A streak has results of its own.
    /// </summary>
    public virtual bool RespinsAreOneWin => !SlotMachine.Current.playsStreaks;

    /// <summary>After <see cref="SpinEnded"/> of a spin that has won respins and is none itself.</summary>
    public virtual void RespinsBegan() { }

    /// <summary>After <see cref="SpinEnded"/> of the last respin of a series.</summary>
    public virtual void RespinsEnded() { }

    /// <summary>A round was won, or is replayed. A machine that opens it itself calls <see cref="FreeSpinUI.StartWithoutWindow"/> or shows its own choice.</summary>
    public virtual void OpenRound() => Round.ShowStartWindow();

    /// <summary>What the start window says under the number of spins: what is special in them.</summary>
    public virtual string StartText(int spins) =>
        Localization.TextOrNone("round_" + LevelManager.currentLevelName)
        ?? Localization.TextOrNone("round_" + SlotMachine.Current.type)
        ?? CountOnly(spins);

    /// <summary>For a start window that has nothing special to say.</summary>
    protected static string CountOnly(int spins) => Localization.Format("you_earned_x_bonus_spins", spins);

    /// <summary>What the results say under the amount.</summary>
    public virtual string ResultsText => "with Free Spins!";

    /// <summary>The player has pressed START; the first free spin follows in a second.</summary>
    public virtual void RoundStarted() { }

    /// <summary>The last free spin has been told. What a machine still has to show or count before the results belongs to the round: nobody else speaks meanwhile.</summary>
    public virtual IEnumerator BeforeResults()
    {
        yield break;
    }

    /// <summary>The round is over, and its results follow.</summary>
    public virtual void CloseRound() => Round.SpinResults();

    /// <summary>Shows what the round has won. Another window ends with <see cref="FreeSpinUI.CollectResults"/>; without any, <see cref="FreeSpinUI.FinishedUIResult"/> does.</summary>
    public virtual void ShowResults(decimal amount) => Round.QueueResults(amount);

    /// <summary>Whether the bonus symbols of a free spin send stars to the count on the bar for the spins that they add.</summary>
    protected virtual bool SendsStars => false;

    /// <summary>Sends them; false if none flies. The first that arrives brings the sign, for which the next spin waits.</summary>
    internal bool SendStarsOfAddedSpins()
    {
        const float flightSeconds = 0.5f, secondsBetweenStars = 0.15f;

        var machine = SlotMachine.Current;
        if (!SendsStars || Round.freeSpinStatusBar is not { } bar) return false;

        var count = bar.spinsRemainingLabel.Object.Position;
        var (stars, firstArrival) = (0, float.MaxValue);
        foreach (var (reel, row) in ReelsManager.CellsOf(machine.scatterWinningSymbols))
        {
            if (ScatterKindOf(machine.GetSymbol(reel, row)) != SlotMachine.SYMBOL_FREESPIN) continue;
            var seconds = flightSeconds + (float)row / machine.numberOfRows + ++stars * secondsBetweenStars;
            WinBoxes.Instance?.CreateFlyingStarEffect(reel, row, count, null, seconds, true, Ease.QuadInOut, machine.freespinsGained);
            firstArrival = Math.Min(firstArrival, seconds);
        }
        if (stars == 0) return false;
        reelsManager.AddExtraWaitTimeAfterResults(firstArrival + SecondsToTell);
        return true;
    }
}
