using System.Collections;

namespace Brightwin;

/// <summary>
/// What one machine adds to the spin on the screen. The reels presentation calls each of these at its moment and waits
/// for those that take time. This base serves all machines that add nothing.
/// </summary>
public partial class MachineReelsHandler
{
    Voice? tension;

    public MachineType type { get; set; } = SlotMachine.Current.type;

    public ReelsManager reelsManager { get; } = ReelsManager.Instance!;

    /// <summary>Number of the last reel that can turn.</summary>
    public virtual int LastReel => reelsManager.reels.Length - 1;

    /// <summary>Whether a feature lets all reels turn the other way.</summary>
    public virtual bool SpinsBackward => false;

    /// <summary>Whether free spins begin, go on or end only with <see cref="ReelsManager.OnRespinDelayedFinished"/>.</summary>
    public virtual bool HoldsBackFreeSpins => false;

    /// <summary>Whether the reels are dimmed under the symbols of a win.</summary>
    public virtual bool DarkensReelsForWins => true;

    /// <summary>Whether coins fall for the present win; not where a feature of the machine shows it in its own way.</summary>
    public virtual bool ShowsCoinStacks => true;

    /// <summary>Whether a window of the machine has shown the present win: the win field then leaves it out, and no coins fall.</summary>
    public virtual bool HasShownWinItself => false;

    /// <summary>Whether windows of the machine are about to count the present win up: until then the win field doesn't know it.</summary>
    public virtual bool CountsWinItself => false;

    /// <summary>Whether a line across all reels is greeted; where there are only three, every line is one.</summary>
    public virtual bool ShowsFiveOfAKind => reelsManager.reels.Length >= 5;

    /// <summary>Whether the machine's custom win sound takes the place of those of the largest big win.</summary>
    public virtual bool HasOwnBigWinSound => false;

    /// <summary>Whether the boxes that came up while the reels stopped stay as they are when the wins are shown, but for those of mere hopes.</summary>
    public virtual bool KeepsBoxesAtSpinEnd => false;

    /// <summary>Whether the reel's own symbol goes in the very frame in which a box shows its copy.</summary>
    public virtual bool HidesSymbolUnderBoxAtOnce => false;

    /// <summary>Whether symbols flip in full even when the player has stopped the reels early.</summary>
    public virtual bool FlipsAfterEarlyStop => false;

    /// <summary>The handler that is named after the type, or this base.</summary>
    public static MachineReelsHandler Create(MachineType type) =>
        Classes.Find(type + "ReelsHandler") is { } its ? (MachineReelsHandler)Activator.CreateInstance(its)! : new();

    /// <summary>The reels stand; effects can still be loaded.</summary>
    public virtual void Init() { }

    /// <summary>The player wants to leave. True when the machine has opened a window about what he would lose, which posts "LeaveGameScene" if he goes.</summary>
    public virtual bool AsksPlayerToStay() => false;

    /// <summary>The player replays a whole round of free spins.</summary>
    public virtual void ClearUIForRespin() { }

    /// <summary>Every reel that isn't locked has begun to move.</summary>
    public virtual IEnumerator OnSpinStart() => OneFrame();

    /// <param name="reelNumber">The reel that begins to stop, from 1.</param>
    public virtual void OnReelStop(int reelNumber) { }

    /// <summary>A reel is about to be nudged; once for each.</summary>
    public virtual void HighlightNudge() { }

    /// <summary>A cell has flipped to another symbol.</summary>
    public virtual void OnSymbolFlipped(int reel, int row) { }

    /// <summary>How many times as high as others a symbol is drawn on the turning drum.</summary>
    public virtual float BlurredHeight(string symbol) => 1;

    /// <summary>How long the next spin turns, 1 being as usual.</summary>
    public virtual float SpinTime => 1;

    /// <summary>Before the reels begin to move.</summary>
    public virtual IEnumerator DoWindUpSpecialAnimations() => OneFrame();

    /// <summary>A reel shows its symbols and begins to bounce.</summary>
    public virtual void OnReelLanded(Reel reel) { }

    /// <summary>A reel has come to rest, in sight: the moment to let something fly from its cells.</summary>
    public virtual void OnReelSettled(Reel reel) { }

    /// <summary>Whether a reel that spins longer for this reason is seen and heard to.</summary>
    public virtual bool ShowsAnticipation(ReelSpinEffect effect) => true;

    /// <summary>Whether what lands in a row is worth a box or a sound.</summary>
    public virtual bool IsRowInPlay(int row) => true;

    /// <summary>The symbol whose sound a landing reel makes; "" for none.</summary>
    public virtual string LandingSymbol(string mostNotable) => mostNotable;

    /// <summary>The special symbol as which one that wins by its number is highlighted.</summary>
    public virtual string ScatterKindOf(string symbol) =>
        // it has landed on a bonus symbol of those that have won free spins
        symbol == SlotMachine.SYMBOL_WILD && SlotMachine.Current.freespinsGained > 0 ? SlotMachine.SYMBOL_FREESPIN : symbol;

    /// <summary>Cells that win by another number, too, but count with those that win as this kind.</summary>
    public virtual IEnumerable<SymbolCoordinates> AlsoWinAs(string kind) => [];

    /// <summary>All reels stand; the symbols that win by their number aren't shown yet.</summary>
    public virtual IEnumerator PostspinAnimsBeforTallySymbols() => OneFrame();

    /// <summary>The symbols that have brought a feature are seen alone for a moment before the spin's wins are told.</summary>
    public virtual bool ShowsTriggerAlone => SlotMachine.Current.bonusHit;

    /// <summary>The last moment before the spin is paid out.</summary>
    public virtual IEnumerator PostspinAnimsAfterTallySymbols() => OneFrame();

    public virtual IEnumerator OnSpinEndedBeforeWinLine() => OneFrame();

    /// <summary>The winning lines are lit, and no symbol is held yet for the respins that follow.</summary>
    public virtual IEnumerator? OnWinLinesLit() => null;

    /// <summary>Whether the symbols that the next spin holds light up beside the winning ones, and not only as it begins.</summary>
    public virtual bool ShowsHeldSymbolsWithWin => true;

    /// <summary>Says what the lit symbols have won, before the money is celebrated.</summary>
    public virtual IEnumerator? AnnounceWin() => null;

    /// <summary>The last moment before the next spin may begin.</summary>
    public virtual IEnumerator OnSpinEndedAfterWinLine() => OneFrame();

    /// <summary>Whether the word of a special symbol moves.</summary>
    public virtual bool ShowsWordOf(string symbol) => true;

    /// <summary>A symbol has come up in its box because it wins or is newly held.</summary>
    public virtual void AnimateTopSymbol(WinBoxHighlighter box, string symbol) { }

    /// <summary>Seconds by which the amount on a symbol comes after its win has got its turn.</summary>
    public virtual float WinLabelDelay => 0;

    public virtual void PlayMiniGame() => MiniGameManager.Instance?.OpenMiniGame();

    /// <summary>True when the machine celebrates the win its own way, such as with a <see cref="WinShow"/>, and wants no common sound or window.</summary>
    public virtual bool PlayOwnWinEffects() => false;

    /// <summary>The winning lines begin to show.</summary>
    public virtual void DoStandardLineWinEffects() { }

    /// <summary>The win field names what the spin has won, after any celebration; a sign of the machine may do so, too.</summary>
    public virtual void OnWinNamed(decimal won) { }

    /// <summary>How the win field explains what symbols have paid that stand on no line.</summary>
    public virtual string WordsOfPay(int symbols, decimal pays) => Localization.Format(symbols == 1 ? "one_symbol_pays" : "x_symbols_pay", symbols, pays.InFull());

    /// <summary>The win has been shown, and its coins fly: to the balance, or to the total of a round, for as long as that shows.</summary>
    public virtual void WinPost() => WinCoins.FlyHome();

    /// <summary>A reel has stopped.</summary>
    public virtual void CheckExpandingRow(int column) { }

    /// <summary>How often a symbol stands on the first reels.</summary>
    /// <param name="reelNumber">Number of those reels.</param>
    public int GetNumberOfSymbolInReels(int reelNumber, string symbolName)
    {
        var count = 0;
        for (var reel = 1; reel <= reelNumber; reel++) count += GetNumberOfSymbolInStoppedReel(reel, symbolName);
        return count;
    }

    /// <summary>How often a symbol stands on one reel.</summary>
    /// <param name="reelNumber">The reel, from 1.</param>
    public int GetNumberOfSymbolInStoppedReel(int reelNumber, string symbolName)
    {
        var machine = SlotMachine.Current;
        var count = 0;
        var rows = Math.Min(machine.currentReelsHeight, machine.ReelHeight(reelNumber - 1));
        for (var row = 0; row < rows; row++) count += machine.GetSymbol(reelNumber - 1, row) == symbolName ? 1 : 0;
        return count;
    }

    /// <summary>Plays the machine's sound for a symbol that lands, as loud beside a win as those that all machines have.</summary>
    protected void PlayLanding(string sound) => SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound(sound), volume: reelsManager.Sound.LandingVolume);

    /// <summary>Plays the machine's sound for reels that are waited for, in place of the one before.</summary>
    protected void BeginTension(string sound)
    {
        EndTension();
        tension = SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound(sound));
    }

    /// <summary>Plays the machine's sound for what was waited for and has come.</summary>
    protected void EndTension(string sound)
    {
        EndTension();
        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound(sound));
    }

    /// <summary>Comes by itself once all reels stand: the player may have stopped them.</summary>
    public void EndTension()
    {
        tension?.Stop();
        tension = null;
    }

    static IEnumerator OneFrame()
    {
        yield return null;
    }
}
