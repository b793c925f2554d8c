namespace Brightwin.Tests;

public sealed class PayTableTests : RealScenes
{
    const int LettersInTwoLines = 145;

    [Fact]
    public void Every_machine_opens_its_own_pay_table()
    {
        foreach (var machine in LevelManager.Instance!.AllMachines.Select(level => level.levelName))
        {
            Enter(machine);
            Find.One<Machines.RacetrackPopup>()?.ClosePopup();
            Tap("paytableButton");
            var book = Find.One<HelpDisplayBook>();
            Assert.True(book is not null, machine + " has opened no pay table");
            Assert.True(book.BookPagesCount >= 3, machine + " has too few pages");
            for (var page = 0; page < book.BookPagesCount; page++)
            {
                Save($"paytable-{machine}-{page}");
                book.PageRight();
                Wait(0.3f);
            }
            CheckRules(machine);

            Tap("CloseButton");
            Assert.Equal(0, OtherWindowsManager.Instance!.GetActiveWindowsCount());
        }
        Assert.DoesNotContain(Log.Lines, l => l.Kind > LogKind.Warning);
    }

    [Fact]
    public void Prizes_follow_the_bet()
    {
        Enter("Knight");
        foreach (var bet in new[] { 1, 2 })
        {
            SlotsEngine.Instance.SetBetLevel(bet, autoadjust: false);
            Tap("paytableButton");
            var best = Find.Object("00_symbol_10")!.Get<PaytableSpriteCluster>()!;
            Assert.Equal($"Prizes for a total bet of {25 * bet}", Find.One<PaytableDisplayPage>()!.betLabel!.text);
            Assert.StartsWith($"[2BE915]{80 * bet}[-]", best.prize!.text);
            Tap("CloseButton");
        }
    }

    [Fact]
    public void Each_section_of_lines_has_its_own_page()
    {
        Enter("Catapult");
        Tap("paytableButton");
        var book = Find.One<HelpDisplayBook>()!;
        var sections = SlotMachine.Current.paytableLineInfo;

        for (var i = 0; i < sections.Count; i++)
        {
            book.SetPage(book.BookPagesCount - sections.Count + i, force: false);
            Wait(0.3f);
            Assert.Equal(sections[i].header, Assert.Single(Find.All<LinesFocusedItem>()).header.text);
        }
    }

    static void CheckRules(string machine)
    {
        var rules = MachineRules.All();
        var special = MachineRules.SpecialSymbols();
        var shown = Find.One<HelpDisplayBook>()!.Object.GetAllBelow<PaytableFocusedItem>(withInactive: true);
        Assert.Equal(rules.Select(rule => rule.Text), shown.Select(item => item.detailLabel.text));

        foreach (var symbol in special)
            Assert.True(rules.Exists(rule => rule.Symbol == symbol), $"Nothing explains \"{symbol}\": write the text rule_{machine}_{symbol}.");
        foreach (var (_, key) in SlotMachine.Current.symbolHints.Union(SlotMachine.Current.symbolsInShort))
            Assert.True(Localization.TextOrNone(key) is not null, $"{machine} names the text {key}, which doesn't exist.");
        Assert.All(SymbolTransitionInfo.GetSymbolInfoPairs(), row => Assert.True(
            row.symbolName == SymbolTransitionInfo.AdditionalInfo || BoardSpace.HasSymbol(row.symbolName), $"{machine} explains {row.symbolName}, which it has no picture of."));
        foreach (var rule in rules) Assert.True(rule.Text.Length <= LettersInTwoLines, $"This doesn't fit its box: {rule.Text}");
        if (!special.Contains(SlotMachine.SYMBOL_JACKPOT_STD))
            Assert.DoesNotContain(rules, rule => rule.Text.Contains("except for Jackpot"));
    }
}
