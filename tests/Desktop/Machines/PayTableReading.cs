/*
 * Opens a machine's pay table through scripted clicks, turns its pages and compares its contents
 * with the running machine. ReadPayTable needs a run that has already entered the machine, and
 * checks the rules while the book is still open, because CheckRules reads the book's items from
 * the scene. It closes the book afterwards and requires that no window is left.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>What a pay table says must be true of the machine that is played.</summary>
static class PayTableReading
{
    const int LettersInTwoLines = 145, FewestPages = 3, MostSpinsOfStreak = 10;

    /// <summary>Opens it as a player does, and turns all its pages.</summary>
    public static void ReadPayTable(this DriveRun run, string machine)
    {
        run.Play(["rest"]);
        // a streak takes the place of the upper bar until it is over
        for (var spins = 0; spins < MostSpinsOfStreak && Taps.Find("paytableButton") is null; spins++) run.Play(["play-on"]);
        run.Play(["click paytableButton", "sleep 1"]);
        run.AssertPassed();
        var pages = Find.One<HelpDisplayBook>()!.BookPagesCount;
        Assert.True(pages >= FewestPages, $"{machine} has only {pages} pages in its pay table");

        for (var page = 0; page < pages; page++)
        {
            // The book opens on its first page, so five pages take four clicks.
            if (page > 0) run.Play(["click arrowRight"]);
            run.Play(["sleep 0.3"]);
            if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is { Length: > 0 } folder) run.Play([$"shot {folder}/paytable-{machine}-{page}.png"]);
        }
        run.AssertPassed();
        CheckRules(machine);

        run.Play(["click CloseButton", "sleep 0.5"]);
        run.AssertPassed();
        Assert.Equal(0, OtherWindowsManager.Instance!.GetActiveWindowsCount());
    }

    static void CheckRules(string machine)
    {
        var rules = MachineRules.All();
        var special = MachineRules.SpecialSymbols();
        var shown = Find.One<HelpDisplayBook>()!.Object.GetAllBelow<PaytableFocusedItem>(withInactive: true);
        // Compares texts in order, so a missing, doubled or misplaced rule fails too. Inactive
        // items count because the book has been turned to its last page.
        Assert.Equal(rules.Select(rule => rule.Text), shown.Select(item => item.detailLabel.text));

        foreach (var symbol in special)
            Assert.True(rules.Exists(rule => rule.Symbol == symbol), $"Nothing explains \"{symbol}\": write the text rule_{machine}_{symbol}.");
        // An empty key means that a rule has to explain the symbol; any other key needs a text of
        // its own.
        foreach (var (symbol, key) in SlotMachine.Current.symbolHints.Union(SlotMachine.Current.symbolsInShort))
            Assert.True(key == "" ? rules.Exists(rule => rule.Symbol == symbol) : Localization.TextOrNone(key) is not null, $"{machine} has no text \"{key}\" for {symbol}.");
        // A row of additional info belongs to no symbol and therefore needs no picture.
        Assert.All(SymbolTransitionInfo.GetSymbolInfoPairs(), row => Assert.True(
            row.symbolName == SymbolTransitionInfo.AdditionalInfo || BoardSpace.HasSymbol(row.symbolName), $"{machine} explains {row.symbolName}, which it has no picture of."));
        Assert.Distinct(SymbolTransitionInfo.GetSymbolInfoPairs().Select(row => row.localizationText));
        Assert.All(rules, rule => Assert.True(rule.Header != "", $"This has no heading: {rule.Text}"));
        foreach (var rule in rules) Assert.True(rule.Text.Length <= LettersInTwoLines, $"This doesn't fit its box: {rule.Text}");
        if (!SlotMachine.Current.explainsLines) Assert.DoesNotContain(rules, rule => rule.Text.Contains("winning line"));
        if (!special.Contains(SlotMachine.SYMBOL_JACKPOT_STD))
            Assert.DoesNotContain(rules, rule => rule.Text.Contains("except for Jackpot"));
    }
}
