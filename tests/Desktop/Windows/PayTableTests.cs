/*
 * Opens a machine's pay table through its button, as a player would, and compares what the pages
 * show with the bet set in the engine and with the machine's own list of line sections.
 */
namespace Brightwin.Tests;

public sealed class PayTableTests : RealScenes
{
    [Fact]
    public void Prizes_follow_the_bet()
    {
        Enter("Knight");
        foreach (var bet in new[] { 1, 2 })
        {
            SlotsEngine.Instance.SetBetLevel(bet, autoadjust: false);
            Tap("paytableButton");
            var best = Find.Object("00_symbol_10")!.Get<PaytableSpriteCluster>()!;
            // At bet 2 the total is 25 * 2 = 50 and the best prize 80 * 2 = 160.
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
            // The line sections fill the last pages: in a book of 6 pages with 2 sections they are
            // pages 4 and 5.
            book.SetPage(book.BookPagesCount - sections.Count + i, force: false);
            Wait(0.3f);
            Assert.Equal(sections[i].header, Assert.Single(Find.All<LinesFocusedItem>()).header.text);
        }
    }
}
