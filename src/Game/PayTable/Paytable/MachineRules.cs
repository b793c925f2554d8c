namespace Brightwin;

/// <summary>A paragraph of the pay table. Without a symbol it has a neutral picture; without a text it lists the symbol's pays.</summary>
/// <param name="Pictures">Symbols that are shown after the text.</param>
public sealed record MachineRule(string Symbol, string Header, string Text, IReadOnlyList<string> Pictures);

/// <summary>
/// The rules of the present machine. Wild, scatter, experience and the way in which wins count are told from its data.
/// Its features are texts of its own, "HEADER | text": rule_NAME_bo for a symbol, rule_NAME_1 and so on for others, and
/// rule_NAME_wins where wins count differently. NAME is that of the level or of the machine type.
/// </summary>
public static class MachineRules
{
    const string Wins = "wins";

    static bool HasJackpots => ProgressiveJackpot.IsInitialized() && SlotMachine.Current.supportsJackpot && !LevelManager.IsChallengeRunning;

    /// <summary>What can land beside the ordinary symbols.</summary>
    public static List<string> SpecialSymbols()
    {
        var machine = SlotMachine.Current;
        var onStrips = machine.reelsData.SelectMany(strip => strip).ToHashSet();
        var special = machine.explainedFirst.Union(onStrips.Order(StringComparer.Ordinal)).Where(IsSpecial).ToList();
        if (HasJackpots && !special.Contains(SlotMachine.SYMBOL_JACKPOT_STD)) special.Add(SlotMachine.SYMBOL_JACKPOT_STD);
        if (Economy.rubySymbolsPerSpinPercent > 0 && !special.Contains(SlotMachine.SYMBOL_XP)) special.Add(SlotMachine.SYMBOL_XP);
        return special;

        // a machine may explain what stands on none of its strips
        bool IsSpecial(string symbol)
        {
            if (symbol == SlotMachine.SYMBOL_JACKPOT_STD) return HasJackpots;
            return onStrips.Contains(symbol) ? !machine.IsLineSymbol(symbol) && !ReelSymbol.IsBlank(symbol) : Own(symbol, symbol) is not null;
        }
    }

    public static List<MachineRule> All()
    {
        var told = SlotMachine.Current.paytableFocusPageInfo
            .Where(entry => entry != SlotMachine.WildPageInfo && (HasJackpots || !SlotMachine.IsJackpotSymbol(entry.symbolName)))
            .Select(RuleOf)
            .ToList();
        var hints = SymbolTransitionInfo.Hints();
        var symbols = SpecialSymbols().Union(told.Select(rule => rule.Symbol)).Union(SlotMachine.Current.lineSymbols.AsEnumerable().Reverse()).Union(hints.Select(rule => rule.Symbol));

        List<MachineRule> rules = [.. symbols.SelectMany(RulesOf), .. Notes()];
        if ((Own(Wins, "") ?? HowWinsCount()) is { } wins) rules.Add(wins);
        return rules;

        // only the first source that knows the symbol speaks, so that nothing is said twice
        List<MachineRule> RulesOf(string symbol)
        {
            if (Own(symbol, symbol) is { } own) return [own];
            if (told.FindAll(rule => rule.Symbol == symbol) is [_, ..] entries) return entries;
            // "10:a10" shows the pays of that symbol
            if (told.Exists(rule => rule.Symbol.StartsWith(symbol + ':'))) return [];
            if (hints.FindAll(rule => rule.Symbol == symbol) is [_, ..] hinted) return hinted;
            return FromData(symbol) is { } common ? [common] : [];
        }
    }

    /// <summary>What is to be said of no single symbol.</summary>
    public static IEnumerable<MachineRule> Notes()
    {
        for (var number = 1; Own(number.ToString(), "") is { } note; number++) yield return note;
    }

    static MachineRule? Own(string subject, string symbol) =>
        Written($"rule_{LevelManager.CurrentLevel.levelName}_{subject}", symbol) ?? Written($"rule_{SlotMachine.Current.type}_{subject}", symbol);

    static MachineRule? FromData(string symbol)
    {
        var machine = SlotMachine.Current;
        if (symbol == SlotMachine.SYMBOL_JACKPOT_STD) return RuleOf(machine.JackpotPageInfo);
        if (symbol == SlotMachine.SYMBOL_XP) return Written(Economy.rubySymbolsPerSpinPercent == 0 ? "rule_experience" : "rule_experience_each", symbol);
        if (symbol == SlotMachine.SYMBOL_SCATTER && machine.PayRowsOf(symbol).Any())
            return Written("rule_scatter", symbol, machine.PayRowsOf(symbol).Min(row => row.Count));
        if (!machine.IsWild(symbol)) return null;
        if (machine.PayRowsOf(symbol).Any(row => row.Count < machine.numberOfReels) && Written(machine.leadingWildsPay ? "rule_wild_leads" : "rule_wild_alone", symbol) is { } paid) return paid;

        var exceptions = SpecialSymbols().FindAll(other => !machine.IsWild(other));
        if (exceptions is [SlotMachine.SYMBOL_JACKPOT_STD] && machine.explainsLines) return RuleOf(SlotMachine.WildPageInfo);
        return Written(exceptions.Count == 0 ? "rule_wild" : "rule_wild_except", symbol) is { } wild ? wild with { Pictures = exceptions } : null;
    }

    static MachineRule? HowWinsCount()
    {
        var machine = SlotMachine.Current;
        if (machine.waysPay) return Written("rule_ways", "", machine.numberOfWays);
        return Written(machine.numberOfLines == 1 ? "rule_one_line" : "rule_lines", "", machine.numberOfLines);
    }

    static MachineRule RuleOf(FocusInfo entry) => new(entry.symbolName, entry.header, TextOf(entry), []);

    static string TextOf(FocusInfo entry) => SlotMachine.IsJackpotSymbol(entry.symbolName) && ProgressiveJackpot.HighestBetWithout is > 0 and var bet
        ? Localization.Localize("rule_jackpot_bet").Replace("{0}", entry.localizationText).Replace("{1}", bet.InFull())
        : entry.localizationText;

    static MachineRule? Written(string key, string symbol, long number = 0)
    {
        if (Localization.TextOrNone(key) is not { } text) return null;
        var parts = text.Replace("{0}", number.ToString()).Split('|', 2, StringSplitOptions.TrimEntries);
        return new(symbol, parts.Length == 2 ? parts[0] : "", parts[^1], []);
    }
}
