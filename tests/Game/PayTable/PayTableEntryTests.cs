/*
 * Checks what the pay table shows against the machine's payout data. Show adds known rows to that
 * data, copies an entry from its template and initialises it with a combination string and a
 * multiplier; Symbols then reads back the visible cells. Further tests cover the list of symbols
 * on a page, the agreement of listed prizes with a board that is really paid, and the sections
 * that introduce special symbols.
 */
namespace Brightwin.Tests;

public class PayTableEntryTests
{
    const string Template = "prefabs/Paytable/ClassicEntry";

    static PaytableSpriteCluster Show(ReelsDesk desk, string combination, float multiplier = 1)
    {
        var machine = SlotMachine.Current;
        // Each row starts at two of a kind, so "05" pays 2, 3 and 5 for two, three and four, and
        // "ab" pays 40 for three. The copy leaves the machine's former dictionary as it was.
        machine.payoutData = new Dictionary<string, int[]>(machine.payoutData) { ["05"] = [2, 3, 5, 0], ["ab"] = [0, 40, 0, 0] };
        var entry = Resources.Load<Template<PaytableSpriteCluster>>(Template)!.Copy(desk.Root);
        entry.count = new SceneObject("count", entry.Object).Add<Label>();
        entry.Init(combination, multiplier);
        desk.World.Step();
        return entry;
    }

    static string Symbols(PaytableSprite entry) =>
        string.Join(' ', entry.Object.GetAllBelow<ReelSymbol>(withInactive: true).Select(cell => cell.Object.ActiveSelf ? cell.sprite.sprite : "-"));

    [Theory]
    [InlineData("05", 1, "05 05 05", "4×\n3×\n2×", "[2BE915]5[-]\n[2BE915]3[-]\n[2BE915]2[-]", null)]
    [InlineData("08:07:06:ab:ANY", 1, "08 07 06", "3×", "[2BE915]40[-]", "any mix")]
    [InlineData("10:10:an:4:ANY", 1, "10 10 an", "", "[2BE915]4[-]", "in any order")]
    [InlineData("05:05:05:05:ANY2", 1, "05 05 05", "", "[2BE915]5[-]", "")]
    [InlineData("-1:05:-1:05:ANY0", 1.5f, "- 05 -", "", "[fffc00]3[-]", "anywhere on the line")]
    [InlineData("highest", 2, "10 10 10", "3×", "[fffc00]600[-]", null)]
    [InlineData("06:06:06:2000", 1, "06 06 06", "", "[2BE915]2K[-]", null)]
    [InlineData("06:jp", 1, "06 06 06", "", "", null)]
    [InlineData("06:nothing", 1, "06 06 06", "", "", null)]
    public void A_combination_shows_its_symbols_and_pays(string combination, float multiplier, string symbols, string counts, string prizes, string? manner)
    {
        using var desk = new ReelsDesk(MachineType.ZidazirSevens);
        // The cases trace the forms of the string. "05" lists its paying counts from the highest
        // down and leaves out the zero for five. "-1:05:-1:05:ANY0" holds two 05, which pay 2 ×
        // 1.5 = 3. A number at the end is the prize itself, so 2000 reads 2K, and an unknown name
        // gives no prize. A multiplier other than 1 changes the colour.
        var entry = Show(desk, combination, multiplier);
        Assert.Equal((symbols, counts, prizes, manner), (Symbols(entry), entry.count!.text, entry.prize!.text, entry.anyText!.Object.ActiveSelf ? entry.anyText.text : null));
    }

    [Fact]
    public void An_entry_that_is_shown_again_keeps_its_combination_and_its_multiplier_and_follows_the_bet()
    {
        using var desk = new ReelsDesk(MachineType.ZidazirSevens);
        var entry = Show(desk, "08:07:06:ab:ANY", 2);
        desk.Run(0.1f);
        SlotsEngine.Instance.AdjustBetLevel(3);
        entry.Object.SetActive(false);
        entry.Object.SetActive(true);
        desk.World.Step();
        // Three of "ab" pay 40, times the multiplier 2 and the bet 3 makes 240. The entry is not
        // initialised again, so it must have kept both combination and multiplier.
        Assert.Equal(("08 07 06", "[fffc00]240[-]", true), (Symbols(entry), entry.prize!.text, entry.anyText!.Object.ActiveSelf));

        // the bet may change behind an open pay table
        SlotsEngine.Instance.SetBetLevel(1, true);
        // This time the entry stays active, so the step alone has to bring the new price: 40 × 2 ×
        // 1 = 80.
        desk.World.Step();
        Assert.Equal("[fffc00]80[-]", entry.prize.text);
    }

    [Fact]
    public void A_page_lists_all_that_pays_and_nothing_else()
    {
        using var desk = new ReelsDesk(MachineType.ReelsOne);
        var page = Resources.Load<Template<PaytableDisplayPage>>("prefabs/Paytable/Symbols")!.Copy(desk.Root);
        desk.World.Step();
        // Makes sure that the machine's order does contain 02; its absence from the page then
        // means that the page left it out.
        Assert.Contains("02", SlotMachine.Current.paytableOrder);
        Assert.Equal(["wi", "10", "09", "08", "07", "06", "05", "04", "03", "bo", "sc"], page.symbolCombo);
    }

    [Theory]
    [InlineData("04", "04 04 04 07 08", "05 06 07 08 09")]
    [InlineData("sc", "03 sc sc 07 08", "05 06 07 08 sc")]
    public void A_listed_prize_is_what_the_board_pays(string symbol, string top, string middle)
    {
        using var desk = new ReelsDesk();
        SlotsEngine.Instance.AdjustBetLevel(2);
        var machine = new TestMachine();
        // The listed pay for three of a kind is turned into credits and must equal the payout of a
        // whole board. The "sc" case spreads its three symbols over two rows, so that symbol is
        // counted off the line as well.
        var listed = machine.PayRowsOf(symbol).Single(row => row.Count == 3).Pay * machine.CreditsPerPay(symbol);
        Assert.Equal(machine.Show(SpinType.NORMAL, top, middle, "06 07 08 09 10").Payout(), listed);
    }

    [Fact]
    public void A_section_without_explanation_shows_what_the_symbol_pays()
    {
        using var desk = new ReelsDesk(MachineType.ReelsOne);
        var template = Resources.Load<Template<PaytableFocusedItem>>("prefabs/Paytable/FocusedItem")!;
        var (told, paid) = (template.Copy(desk.Root), template.Copy(desk.Root));
        told.SetInfo(new("wi", "WILD", "Counts as any symbol", []));
        // The empty explanation is the one difference between the two sections: it swaps the text
        // for the group of payouts.
        paid.SetInfo(new("wi", "WILD", "", []));
        desk.World.Step();

        Assert.Equal((false, true, "Counts as any symbol"), (told.payoutGroup!.ActiveSelf, told.detailLabel.Object.ActiveSelf, told.detailLabel.text));
        Assert.Equal((true, false), (paid.payoutGroup!.ActiveSelf, paid.detailLabel.Object.ActiveSelf));
        var group = (PaytableSpriteGroup)paid.paytableSprite;
        // Labels without text are filtered out; the rest run from five of a kind down to two, with
        // large prizes shortened.
        Assert.Equal(["[ffffff]5×[-] [2BE915]5K[-]", "[ffffff]4×[-] [2BE915]500[-]", "[ffffff]3×[-] [2BE915]100[-]", "[ffffff]2×[-] [2BE915]5[-]"], group.data.Select(label => label.text).Where(text => text != ""));
        Assert.Equal(2, group.grid.maxPerLine);
    }

    [Theory]
    [InlineData(MachineType.Knight, "bo wi")]
    [InlineData(MachineType.VolatilitySlider, "bo ms")]
    public void A_machine_is_introduced_by_what_is_special_in_it_rather_than_by_its_jackpot_symbol(MachineType type, string symbols)
    {
        using var desk = new ReelsDesk(type);
        // The jackpot symbol is among the special ones, so its absence below comes from the choice
        // of what to introduce and not from a machine that lacks it.
        Assert.Contains(SlotMachine.SYMBOL_JACKPOT_STD, MachineRules.SpecialSymbols());
        var introduced = SymbolTransitionInfo.GetSymbolInfoPairs().Select(row => row.symbolName);
        // The row for additional information is not a symbol and is dropped before the comparison.
        Assert.Equal(symbols, string.Join(' ', introduced.Where(name => name != SymbolTransitionInfo.AdditionalInfo)));
    }
}
