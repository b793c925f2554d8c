namespace Brightwin;

/// <summary>Pay table and families by symbol number, as the tally reads them.</summary>
public abstract partial class SlotMachine
{
    enum SymbolKind : byte { Other, Line, Wild }

    /// <summary>Pays of a run, at key number * (numberOfReels + 1) + wilds in the run.</summary>
    int[]?[] runPays = [];

    byte[] familyOf = [];
    SymbolKind[] kinds = [];
    int numberedKinds;

    /// <summary>A run of wilds pays as "wi", whichever wild begins it.</summary>
    protected byte wildNumber { get; private set; }

    /// <summary>Machines that judge symbols themselves may do it differently from spin to spin.</summary>
    bool judgesSymbols;

    HashSet<string>? reportedPays;

    void NumberPays()
    {
        wildNumber = symbols.NumberOf(SYMBOL_WILD);
        foreach (var family in symbolFamilies) symbols.NumberOf(family.Key);
        foreach (var family in symbolFamilies) symbols.NumberOf(family.Value);

        runPays = new int[]?[(byte.MaxValue + 1) * (numberOfReels + 1)];
        familyOf = new byte[byte.MaxValue + 1];
        kinds = new SymbolKind[byte.MaxValue + 1];
        numberedKinds = 0;
        judgesSymbols = Overrides(nameof(IsWild)) || Overrides(nameof(IsLineSymbol));

        // a symbol without a family mixes with nothing but itself
        for (var number = 0; number < symbols.Count; number++)
            familyOf[number] = symbolFamilies.TryGetValue(symbols[number], out var family) ? symbols.NumberOf(family) : (byte)number;
    }

    bool Overrides(string method) => GetType().GetMethod(method, [typeof(string)])!.DeclaringType != typeof(SlotMachine);

    void JudgeSymbols()
    {
        if (!judgesSymbols && numberedKinds == symbols.Count) return;

        for (var number = 1; number < symbols.Count; number++)
        {
            var code = symbols[number];
            kinds[number] = IsWild(code) ? SymbolKind.Wild : IsLineSymbol(code) ? SymbolKind.Line : SymbolKind.Other;
            if (familyOf[number] == 0) familyOf[number] = (byte)number;
        }

        numberedKinds = symbols.Count;
    }

    /// <summary>What a run of one key pays in bets per line; a key with its wilds appended goes before the plain key.</summary>
    protected int PayOfRun(byte key, int wilds, int length)
    {
        ref var pays = ref runPays[key * (numberOfReels + 1) + wilds];
        pays ??= FindPays(symbols[key], wilds);
        return length - 2 < pays.Length ? pays[length - 2] : MissingPay(symbols[key], length);
    }

    int[] FindPays(string key, int wilds)
    {
        var withWilds = key + string.Concat(Enumerable.Repeat(SYMBOL_WILD, wilds));
        return payoutData.GetValueOrDefault(withWilds) ?? payoutData.GetValueOrDefault(key) ?? [];
    }

    /// <summary>What so many equal symbols pay, from the pay table; what the table leaves out pays 0 and is reported once.</summary>
    protected int PayFor(string symbol, int count)
    {
        var index = count - 2;
        if (payoutData.TryGetValue(symbol, out var pays) && index >= 0 && index < pays.Length) return pays[index];
        return MissingPay(symbol, count);
    }

    int MissingPay(string symbol, int count)
    {
        if ((reportedPays ??= []).Add(symbol + " x " + count))
            Log.Error($"The pay table of {type} has no entry for {count} of \"{symbol}\": it pays 0.");

        return 0;
    }
}
