/*
 * Keeps running totals for each machine in Prefs and shows them as a table. MachineTotalsCounter
 * adds to them when a spin ends, and DebugStats reads them again every second until its window is
 * disabled. The two share no object: both make a MachineTotals from a level name, and the keys
 * built from that name are all that joins them.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>What each machine has taken and given on this device, as a table.</summary>
public sealed class DebugStats : StaffWindow
{
    const float SecondsBetweenReads = 1;

    public ScrollPanel scroll;

    /// <summary>Level, spins, spent, won, and the return of spins, free spins, mini games and all.</summary>
    public List<Label> column;

    protected override void OnEnable()
    {
        base.OnEnable();
        Fill();
        scroll.ResetPosition();
        CallLater(nameof(Fill), SecondsBetweenReads, SecondsBetweenReads);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CancelCalls();
    }

    void Fill()
    {
        string[][] rows = LevelManager.Instance is { } catalogue ? [.. catalogue.levels.Select(level => RowOf(level.levelName))] : [["No levelmanager found"]];
        // One label holds a whole column, so rows line up only while no cell contains a line
        // break. The message row has a single cell; for the other columns ElementAtOrDefault gives
        // null, which Join writes as nothing.
        foreach (var (place, label) in column.Index()) label.text = string.Join('\n', rows.Select(row => row.ElementAtOrDefault(place)));
        scroll.UpdateScrollBars(recalculate: true);
    }

    static string[] RowOf(string machine)
    {
        var totals = new MachineTotals(machine);
        return
        [
            machine, $"{totals.Spins:n0}", totals.Spent.InFull(), totals.AllWon.InFull(), Share(totals.Won), Share(totals.WonInFreeSpins),
            $"({totals.MiniGames:n0}) {Share(totals.WonInMiniGames)}", Share(totals.AllWon),
        ];

        // Each share is measured against the cost of paid spins, also for free spins and mini
        // games. With 200 spent and 150, 20 and 10 won, the row shows 75%, 10%, 5% and 90%.
        // Nothing spent gives 0%.
        string Share(float won) => string.Create(CultureInfo.InvariantCulture, $"{(totals.Spent > 0 ? won / totals.Spent * 100 : 0):##0.#}%");
    }
}

/// <summary>The stored totals of one machine.</summary>
public readonly struct MachineTotals(string machine)
{
    /// <summary>
    /// Nothing is cached: += reads the stored number and writes the sum back. A changed key or
    /// level name loses sight of the totals already stored.
    /// </summary>
    public int Spins { get => Prefs.GetInt("totalSpins_" + machine); set => Prefs.SetInt("totalSpins_" + machine, value); }
    public float Spent { get => Prefs.GetFloat("totalSpent_" + machine); set => Prefs.SetFloat("totalSpent_" + machine, value); }

    /// <summary>On paid spins.</summary>
    public float Won { get => Prefs.GetFloat("totalWon_" + machine); set => Prefs.SetFloat("totalWon_" + machine, value); }

    public float WonInFreeSpins { get => Prefs.GetFloat("totalWonFreeSpins_" + machine); set => Prefs.SetFloat("totalWonFreeSpins_" + machine, value); }
    public float WonInMiniGames { get => Prefs.GetFloat("totalWonMiniGame_" + machine); set => Prefs.SetFloat("totalWonMiniGame_" + machine, value); }
    public int MiniGames { get => Prefs.GetInt("totalPlaysMiniGame_" + machine); set => Prefs.SetInt("totalPlaysMiniGame_" + machine, value); }

    public float AllWon => Won + WonInFreeSpins + WonInMiniGames;
}

/// <summary>Adds every spin to the totals of its machine, on the maker's devices alone.</summary>
public sealed class MachineTotalsCounter : Component
{
    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSlotsEngine_SpinEnded), nameof(OnSlotsEngine_SpinEndedUnseen));

    internal static void CountPrize(SlotMachine machine, decimal prize)
    {
        if (!CompanyDevices.CompanyDevice) return;
        var totals = new MachineTotals(machine.levelName);
        totals.MiniGames++;
        totals.WonInMiniGames += (float)prize;
    }

    internal static void TakeBackWin(SlotMachine machine, decimal winnings)
    {
        if (!CompanyDevices.CompanyDevice) return;
        var totals = new MachineTotals(machine.levelName);
        totals.WonInFreeSpins -= (float)winnings;
    }

    void OnSlotsEngine_SpinEndedUnseen() => OnSlotsEngine_SpinEnded();

    void OnSlotsEngine_SpinEnded()
    {
        var machine = SlotMachine.Current;
        if (machine.spinType == SpinType.TOURNAMENT) return;
        var totals = new MachineTotals(machine.levelName);
        // The cap at the whole payout keeps onReels from falling below zero. Credits of 30 and 20
        // at a multiplier of 2 make 100: a payout of 140 leaves 40 for the reels, a payout of 80
        // leaves none.
        var inMiniGame = Math.Min((machine.minigameHitCreditValue + machine.minigameCreditValue) * machine.creditWinningsMult, machine.finalCreditPayout);
        var onReels = (float)(machine.finalCreditPayout - inMiniGame);
        // some pay without a feature that begins; respins belong to the one that has brought them
        if ((machine.minigameFeatureTriggered || inMiniGame > 0) && machine.spinType != SpinType.RESPIN) totals.MiniGames++;
        totals.WonInMiniGames += (float)inMiniGame;
        // Other spins that get this far, respins among them, add neither a spin nor a cost, and
        // their reel winnings count as free spins.
        if (machine.spinType == SpinType.NORMAL)
        {
            totals.Spins++;
            totals.Spent += (float)SlotsEngine.Instance.creditsSpentThisSpin;
            totals.Won += onReels;
        }
        else totals.WonInFreeSpins += onReels;
    }
}
