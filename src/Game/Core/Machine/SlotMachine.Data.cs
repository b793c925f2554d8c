using System.Collections.Immutable;
using System.Runtime.CompilerServices;

namespace Brightwin;

/// <summary>
/// Board, strips, lines and pays. Draw and tally read numbered copies, so none of it can be edited in place: strips, pays
/// and families are replaced as a whole, and a board of another size comes by <see cref="RebuildMachine"/>.
/// </summary>
public abstract partial class SlotMachine
{
    bool isBuilt;
    IReadOnlyDictionary<string, string> families = new Dictionary<string, string>();

    public int numberOfReels
    {
        get;
        set => field = KeepingSize(field, value);
    }

    public int numberOfRows
    {
        get;
        set => field = KeepingSize(field, value);
    }

    /// <summary>Pay lines: one row, from 0 at the top, for each reel.</summary>
    public int[][] lineStrings
    {
        get;
        set
        {
            KeepingSize(field.Length, value.Length);
            field = value;
        }
    } = [];

    /// <summary>Reel strips: strip set k of reel r stands at r + k * numberOfReels.</summary>
    public ImmutableArray<ImmutableArray<string>> reelsData
    {
        get;
        set
        {
            field = value;
            if (isBuilt) NumberSymbols();
        }
    } = [];

    /// <summary>Pays for 2, 3, ... of a symbol or family; "05wi" replaces the pays of "05" for runs with one wild.</summary>
    public IReadOnlyDictionary<string, int[]> payoutData
    {
        get;
        set
        {
            field = value;
            if (isBuilt) NumberSymbols();
        }
    } = new Dictionary<string, int[]>();

    /// <summary>Family of each symbol: mixed symbols of one family form a run and pay as the family.</summary>
    public IReadOnlyDictionary<string, string> symbolFamilies
    {
        get => families;
        set
        {
            families = value;
            if (isBuilt) NumberSymbols();
        }
    }

    /// <summary>Makes another game of a built machine: all that follows from its data is made anew after the change.</summary>
    protected void RebuildMachine(Action changeData)
    {
        isBuilt = false;
        allSymbols.Clear();
        lineSymbols.Clear();
        (focusPages, linePages) = (null, null);
        changeData();
        InitStructuresFromMachineData();
    }

    int KeepingSize(int size, int wanted, [CallerMemberName] string what = "") => !isBuilt || wanted == size
        ? wanted
        : throw new InvalidOperationException($"{type} is built for {size} in {what}, not {wanted}: change that within {nameof(RebuildMachine)}.");

    /// <summary>Builds what the draw and the tally look up by number.</summary>
    void NumberSymbols()
    {
        string[] addedByGame = [SYMBOL_XP, SYMBOL_JACKPOT_STD, SYMBOL_JACKPOT_MEGA, SYMBOL_JACKPOT_EPIC];
        if (isBuilt) allSymbols.RemoveAll(addedByGame.Contains);
        InitSymbols();
        allSymbols.AddRange(addedByGame);

        var ofEveryPay = new Dictionary<string, string>(families);
        foreach (var key in payoutData.Keys) ofEveryPay.TryAdd(key, key);
        families = ofEveryPay;

        strips = [.. reelsData.Select(strip => strip.Select(symbols.NumberOf).ToArray())];
        NumberCounters();
        pays = new(this, symbols);
    }
}
