using System.Reflection;

namespace Brightwin;

/// <summary>A machine's pay table and symbol families by number: which symbols make up a run, and what it pays in bets per line.</summary>
public sealed class SymbolPays
{
    readonly SlotMachine machine;
    readonly SymbolTable symbols;
    readonly byte[] familyOf = new byte[byte.MaxValue + 1];
    readonly Kind[] kinds = new Kind[byte.MaxValue + 1];

    /// <summary>
    /// A bit for the family of each symbol that pays on lines, all bits for a wild. Two families may share a bit, so only
    /// <see cref="FollowLine"/> knows whether symbols make a run.
    /// </summary>
    readonly ulong[] partners = new ulong[byte.MaxValue + 1];

    /// <summary>The bits of the families that pay for a run of two.</summary>
    ulong payForTwo;

    /// <summary>Pays of a run, by the number of its key and the wilds in it.</summary>
    readonly int[]?[]?[] runPays = new int[]?[]?[byte.MaxValue + 1];

    readonly bool[] paysOnLines = new bool[byte.MaxValue + 1];

    /// <summary>Machines that judge symbols themselves may do it differently from spin to spin.</summary>
    readonly bool judgesWilds, judgesLineSymbols;

    readonly Dictionary<int[][], PromisingLines> promising = [];
    PromisingLines? latest;

    int judged;
    HashSet<string>? reported;

    enum Kind : byte { Other, Line, Wild }

    internal SymbolPays(SlotMachine machine, SymbolTable symbols)
    {
        (this.machine, this.symbols) = (machine, symbols);
        Wild = symbols.NumberOf(SlotMachine.SYMBOL_WILD);
        foreach (var family in machine.symbolFamilies) symbols.NumberOf(family.Key);
        foreach (var family in machine.symbolFamilies) symbols.NumberOf(family.Value);
        // a symbol without a family mixes with nothing but itself
        for (var number = 0; number < symbols.Count; number++)
            familyOf[number] = machine.symbolFamilies.TryGetValue(symbols[number], out var family) ? symbols.NumberOf(family) : (byte)number;

        judgesWilds = Overrides(nameof(SlotMachine.IsWild), typeof(string));
        judgesLineSymbols = Overrides(nameof(SlotMachine.IsLineSymbol), typeof(string));
        JudgesLines = Overrides("GetLineValue", typeof(int[]), typeof(int[]));
    }

    /// <summary>A run of wilds pays as this one, whichever wild begins it.</summary>
    public byte Wild { get; }

    /// <summary>Whether the machine has a rule of its own for what a line pays.</summary>
    public bool JudgesLines { get; }

    public bool IsWild(byte symbol) => kinds[symbol] == Kind.Wild;

    public bool IsLineSymbol(byte symbol) => kinds[symbol] == Kind.Line;

    /// <summary>Learns which symbols are wild and which pay on lines; to be called before a board is read.</summary>
    public void JudgeSymbols()
    {
        if (!judgesWilds && !judgesLineSymbols && judged == symbols.Count) return;

        for (var number = 1; number < symbols.Count; number++)
        {
            var code = symbols[number];
            if (judgesLineSymbols || number >= judged) paysOnLines[number] = machine.IsLineSymbol(code);
            kinds[number] = machine.IsWild(code) ? Kind.Wild : paysOnLines[number] ? Kind.Line : Kind.Other;
            if (familyOf[number] == 0) familyOf[number] = (byte)number;
            if (number >= judged && (FindPays(code, 0) is [> 0, ..] || FindPays(code, 1) is [> 0, ..])) payForTwo |= 1UL << familyOf[number];
            partners[number] = kinds[number] switch { Kind.Wild => ulong.MaxValue, Kind.Line => 1UL << familyOf[number], _ => 0 };
        }

        judged = symbols.Count;
    }

    /// <summary>False when two symbols can't begin a run, which is so on most lines.</summary>
    public bool MayRun(byte first, byte second) => (partners[first] & partners[second]) != 0;

    /// <summary>Whether a strip has a symbol with which a run of this key goes on.</summary>
    public bool GoesOn(byte key, ReadOnlySpan<byte> strip)
    {
        foreach (var symbol in strip)
            if (IsWild(symbol) || (IsLineSymbol(symbol) && (key == Wild || familyOf[symbol] == familyOf[key])))
                return true;

        return false;
    }

    /// <summary>The places of those lines on which this board may pay; the others needn't be followed.</summary>
    public ReadOnlySpan<int> PromisingOf(int[][] lines, byte[] cells)
    {
        if (latest?.Lines != lines && !promising.TryGetValue(lines, out latest)) promising[lines] = latest = new(lines, machine.numberOfRows);
        return latest.On(cells, partners, payForTwo);
    }

    /// <summary>
    /// Length of the run that starts on the first reel, over at most so many reels. Wilds take the first symbol that
    /// follows, and different symbols of one family go on as the family.
    /// </summary>
    public int FollowLine(byte[] cells, int[] line, int reels, out byte key, out int wilds)
    {
        var rows = machine.numberOfRows;

        key = cells[line[0]];
        wilds = 0;
        var keyKind = kinds[key];
        if (keyKind == Kind.Other) return 0;
        if (keyKind == Kind.Wild) (key, wilds) = (Wild, 1);

        var run = 1;

        for (; run < reels; run++)
        {
            var symbol = cells[run * rows + line[run]];
            var kind = kinds[symbol];

            if (kind == Kind.Other) break;

            if (kind == Kind.Wild)
            {
                wilds++;
            }
            else if (symbol == key || keyKind == Kind.Wild)
            {
                key = symbol;
                keyKind = kind;
            }
            else if (familyOf[symbol] == familyOf[key])
            {
                key = familyOf[key];
            }
            else
            {
                break;
            }
        }

        return run;
    }

    /// <summary>What a run of one key pays; a key with its wilds appended goes before the plain key.</summary>
    public int OfRun(byte key, int wilds, int length)
    {
        var byWilds = runPays[key] ??= new int[]?[machine.numberOfReels + 1];
        var pays = byWilds[wilds] ??= FindPays(symbols[key], wilds);
        return length - 2 < pays.Length ? pays[length - 2] : Missing(symbols[key], length);
    }

    /// <summary>What so many equal symbols pay; what the table leaves out pays 0 and is reported once.</summary>
    public int Of(string symbol, int count)
    {
        var index = count - 2;
        if (machine.payoutData.TryGetValue(symbol, out var pays) && index >= 0 && index < pays.Length) return pays[index];
        return Missing(symbol, count);
    }

    bool Overrides(string method, params Type[] parameters) =>
        machine.GetType().GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, parameters)!.DeclaringType != typeof(SlotMachine);

    int[] FindPays(string key, int wilds)
    {
        var withWilds = key + string.Concat(Enumerable.Repeat(SlotMachine.SYMBOL_WILD, wilds));
        return machine.payoutData.GetValueOrDefault(withWilds) ?? machine.payoutData.GetValueOrDefault(key) ?? [];
    }

    int Missing(string symbol, int count)
    {
        if ((reported ??= []).Add(symbol + " x " + count))
            Log.Error($"The pay table of {machine.type} has no entry for {count} of \"{symbol}\": it pays 0.");

        return 0;
    }
}
