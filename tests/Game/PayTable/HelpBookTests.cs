/*
 * Checks the help book, the page of line sections and the button that opens and closes the help.
 * MakeBook builds a book by hand with stored page templates, and State reduces it to the page
 * index and the visibility of both arrows. The last test goes through the real help instead, which
 * loads its content while the desk runs. All objects hang below the desk's root or a holder there.
 */
namespace Brightwin.Tests;

public sealed class HelpBookTests : IDisposable
{
    readonly ReelsDesk desk = new();

    public void Dispose() => desk.Dispose();

    HelpDisplayBook MakeBook(int pages)
    {
        var holder = new SceneObject("Book", desk.Root);
        // Activation fills the book because refreshOnEnable is set, so templates, root, grid and
        // arrows must be assigned before it.
        holder.SetActive(false);
        var book = holder.Add<HelpDisplayBook>();
        book.pageDotTemplate = Resources.Load<Template<UIToggleState>>("prefabs/Paytable/PageDot");
        book.bookRoot = new("Root", holder);
        book.dotGrid = new SceneObject("Dots", holder).Add<UIGrid>();
        (book.arrowLeft, book.arrowRight) = (new("Left", holder), new("Right", holder));
        book.refreshOnEnable = true;
        for (var i = 0; i < pages; i++) book.pageTemplates.Add(new(SceneObject.Store("Page" + i)));
        holder.SetActive(true);
        desk.World.Step();
        return book;
    }

    static (int, bool, bool) State(HelpDisplayBook book) => (book.currentPageIndex, book.arrowLeft.ActiveSelf, book.arrowRight.ActiveSelf);

    [Fact]
    public void A_book_shows_one_page_its_dot_and_the_arrows_that_lead_on()
    {
        var book = MakeBook(3);
        Assert.Equal((0, false, true), State(book));
        // A click goes through the listener on the arrow, which shows that the book has connected
        // it.
        book.arrowRight.Get<ClickListener>()!.OnClick.Raise();
        Assert.Equal((1, true, true), State(book));
        Assert.Equal([false, true, false], book.bookPages.Select(page => page.m_page.ActiveSelf));
        Assert.Equal([false, true, false], book.bookPages.Select(page => page.m_pageDot.GetStatus()));
        // Indices beyond the ends are held to the book: with three pages 5 becomes 2 and -3
        // becomes 0, and the arrow that would lead out is hidden.
        book.SetPage(5, false);
        Assert.Equal((2, true, false), State(book));
        book.SetPage(-3, false);
        Assert.Equal((0, false, true), State(book));

        // Leaving from the last page makes the return to page 0 visible when the book is shown
        // again.
        book.SetPage(2, false);
        book.Object.SetActive(false);
        book.Object.SetActive(true);
        Assert.Equal(0, book.currentPageIndex);
    }

    [Fact]
    public void New_pages_replace_the_old_ones()
    {
        var book = MakeBook(3);

        book.PopulatePages(book.pageTemplates[..2]);

        // No step lies between filling and counting, so the three old pages and dots must be gone
        // at once and not merely at the end of the frame.
        Assert.Equal((2, 2, 2), (book.BookPagesCount, book.bookRoot.Children.Count, book.dotGrid.Object.Children.Count));
    }

    /// <summary>
    /// With no page the index is -1 rather than 0, and neither arrow has anywhere to lead.
    /// </summary>
    [Fact]
    public void An_empty_book_has_no_page_and_no_arrows() => Assert.Equal((-1, false, false), State(MakeBook(0)));

    [Fact]
    public void Sections_of_lines_stand_below_each_other_in_the_middle_of_the_page()
    {
        var page = new SceneObject("Lines", desk.Root).Add<LinesPageInfo>();
        page.itemsTransforrm = new("Column", page.Object);
        SceneObject[] sections = [new("A"), new("B"), new("C")];
        page.AddItemsHight(sections[0], 100);
        page.AddItemsHight(sections[1], 150);
        page.AddItemsHight(sections[2], 200);
        // Each section starts where the heights before it end: 0, then 100, then 100 + 150 = 250
        // down. The column is raised by half of the total, 450 / 2 = 225, which centres it.
        Assert.Equal([0, -100, -250], sections.Select(section => section.LocalPosition.Y));
        Assert.Equal(225, page.itemsTransforrm.LocalPosition.Y);
    }

    [Fact]
    public void A_tap_on_the_help_ends_auto_spin_and_only_the_next_one_opens_it()
    {
        var autoSpin = new SceneObject("Spin", desk.Root).Add<ButtonAutoSpin>();
        var button = new SceneObject("Help", desk.Root).Add<ButtonFullScreenHelpToggle>();
        button.action = ButtonFullScreenHelpToggle.Mode.forceON;
        desk.World.Step();

        NotificationCenter.Post("OnAutoSpinStart");
        button.Object.Send("OnClick");
        // Half a second passes so that a help that was opened by mistake would have time to
        // appear.
        desk.Run(0.5f);
        Assert.Equal((false, false), (autoSpin.autoSpinActive, FullScreenHelpInstantiator.Exists));

        button.Object.Send("OnClick");
        desk.RunUntil(() =>
        {
            // Each try waits for resources to arrive before it looks, because frames alone may
            // pass faster than the loading.
            Resources.Arrived.Wait();
            return Find.One<HelpDisplayBook>() is { BookPagesCount: >= 3 };
        });
        button.action = ButtonFullScreenHelpToggle.Mode.forceOFF;
        button.Object.Send("OnClick");
        // Closing hides the help but keeps its instance, so the object can still be asked.
        Assert.False(FullScreenHelpInstantiator.Instance!.Object.Active);
    }
}
