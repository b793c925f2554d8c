/*
 * Tests the words that WinFieldShow puts beside the amount won, and the payouts of lines and
 * scatters. Field makes the show with its three labels; a test then sets the payouts on
 * SlotMachine.Current, adds wins, posts the notifications of a spin and sets the amount text
 * itself. After a short run the caption is read. A special caption needs an amount that agrees
 * with the payout it speaks of; otherwise the plain "WIN" is shown.
 */
namespace Brightwin.Tests;

public class WinFieldTests
{
    [Fact]
    public void The_field_tells_what_the_line_pays_that_has_its_turn()
    {
        using var desk = new WinsDesk();
        var show = Field(desk);

        // Each line is worth 10 credits, so it pays 10 × 200 = 2,000, and both make the 4,000 that
        // the amount shows. Once that text says 8,000 it no longer matches, and the caption falls
        // back to "WIN".
        SlotMachine.Current.creditWinningsMult = 200;
        SlotMachine.Current.finalCreditPayout = 4000;
        show.amount.text = "4,000";
        desk.Win(1, 2);
        desk.Run(3.2f);
        Assert.Equal("LINE 2 PAYS 2,000", show.caption.text);
        desk.Run(2);
        Assert.Equal("LINE 1 PAYS 2,000", show.caption.text);
        // a card has doubled it since
        show.amount.text = "8,000";
        desk.Run(0.1f);
        Assert.Equal("WIN", show.caption.text);

        NotificationCenter.Post("OnSlotsEngine_SpinStarted");
        // The old amount is still fading, so the invitation has to wait until its alpha is 0.
        show.amount.alpha = 0.2f;
        desk.Run(0.5f);
        Assert.Equal(0, show.invitation.alpha);
        show.amount.alpha = 0;
        desk.Run(0.5f);
        Assert.Equal(("GOOD LUCK!", 1f, 0f), (show.invitation.text, show.invitation.alpha, show.caption.alpha));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_sum_of_a_round_is_named_also_when_no_line_of_its_last_spin_has_a_turn(bool winsTogether)
    {
        using var desk = new WinsDesk();
        var show = Field(desk);
        (SlotMachine.Current.spinType, SlotMachine.Current.totalFreespinPayout) = (SpinType.FREESPIN, 9000);
        // In one case the lines stay lit together, in the other the sole win has no cells. Either
        // way no line has a turn that could be named instead.
        SlotMachine.Current.alwaysShowAllWins = winsTogether;
        if (winsTogether) desk.Win(1, 2);
        else desk.Cycler.AddWinProperty([], Color.White, true, "", 0, true);
        NotificationCenter.Post("OnSpinEnded");
        show.amount.text = "9,000";
        desk.Run(0.1f);
        Assert.Equal("ALL FREE SPINS WON", show.caption.text);

        // it fades away with these words
        NotificationCenter.Post("OnSpinStarted");
        desk.Run(0.1f);
        Assert.Equal("ALL FREE SPINS WON", show.caption.text);
        // The old words last as long as the amount can be seen, even though a new spin has
        // started. They change once it is gone.
        show.amount.alpha = 0;
        desk.Run(0.1f);
        Assert.Equal("WIN", show.caption.text);
    }

    /// <summary>
    /// With 4,000 paid before and 9,000 in total, the respins have brought 5,000 and are named. If
    /// 9,000 was paid before, they have added nothing, and with one left the sum isn't final.
    /// </summary>
    [Theory]
    [InlineData(0, 4000, "WON WITH RESPINS")]
    [InlineData(0, 9000, "WIN")]
    [InlineData(1, 4000, "WIN")]
    public void The_sum_of_respins_is_named_when_none_is_left_and_one_has_paid(int left, int paidBefore, string words)
    {
        using var desk = new WinsDesk();
        var show = Field(desk);
        SlotMachine.Current.finalCreditPayout = paidBefore;
        NotificationCenter.Post("OnSpinEnded");
        // The last respin pays nothing itself, so the words must come from the total and not from
        // this spin.
        SlotMachine.Current.finalCreditPayout = 0;
        (SlotMachine.Current.spinType, SlotMachine.Current.totalRespinPayout) = (SpinType.RESPIN, 9000);
        SlotMachine.Current.InsertToken(SpinType.RESPIN, 1, left);
        NotificationCenter.Post("OnSpinEnded");
        show.amount.text = "9,000";
        desk.Run(0.1f);
        Assert.Equal(words, show.caption.text);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Bonus_symbols_that_pay_are_named_before_the_spins_that_they_have_won(bool winsStayTogether)
    {
        using var desk = new WinsDesk();
        var (show, machine) = (Field(desk), SlotMachine.Current);
        machine.alwaysShowAllWins = winsStayTogether;
        machine.finalCreditPayout = 2000;
        machine.InsertToken(SpinType.FREESPIN, 1, 7);
        // a star that is lit and pays later
        desk.Cycler.AddWinProperty([new(4, 0)], Color.White, true, "", 0, true);
        // Of the three wins this one alone has cells and pays, so its three cells and 2,000 make
        // the caption. The lit star isn't counted.
        desk.Cycler.AddWinProperty([new(0, 0), new(1, 0), new(2, 0)], Color.White, true, "", 0, true, pays: 2000);
        // a way on which nothing has won
        desk.Cycler.AddWinProperty([], Color.White, true, "", 0, true);
        // Raised by hand, so the test needn't run the whole show to get to this point.
        desk.Cycler.onAllWinsHighlighted.Raise();
        show.amount.text = "2,000";
        desk.Run(0.1f);
        Assert.Equal("3 SYMBOLS PAY 2,000", show.caption.text);
    }

    [Theory]
    [InlineData(10, "LINE 1 PAYS 10")]
    [InlineData(4000, "WIN")]
    public void Where_wins_stay_together_a_line_is_named_only_when_it_is_all_that_pays(int sum, string words)
    {
        using var desk = new WinsDesk();
        var show = Field(desk);
        (SlotMachine.Current.alwaysShowAllWins, SlotMachine.Current.finalCreditPayout) = (true, sum);
        desk.Win(1);
        NotificationCenter.Post("OnSpinEnded");
        show.amount.text = ((decimal)sum).InFull();
        desk.Run(0.1f);
        Assert.Equal(words, show.caption.text);
    }

    static WinFieldShow Field(WinsDesk desk)
    {
        // The captions are compared as English text, so the language must not depend on the
        // surroundings.
        Localization.instance!.currentLanguage = "en";
        var field = new SceneObject("field");
        Label Text(string name) => new SceneObject(name, field).Add<Label>();
        var show = field.Add<WinFieldShow>();
        (show.amount, show.caption, show.invitation) = (Text("amount"), Text("caption"), Text("invitation"));
        desk.Run(0.1f);
        return show;
    }

    [Fact]
    public void Lines_and_scatters_pay_together_what_the_spin_does()
    {
        using var desk = new ReelsDesk();
        var machine = new TestMachine().Show(SpinType.NORMAL, "04 04 04 04 05", "03 03 03 sc sc", "sc 06 07 08 09");
        machine.creditWinningsMult = 3;
        Assert.Equal((30m, 90m, 0m), (machine.PayOfLine(0), machine.PayOfLine(1), machine.PayOfLine(2)));
        // The lines pay 30 + 90 = 120, so the rest of the payout must be that of the three "sc"
        // symbols. "bo" isn't on the reels and pays nothing.
        Assert.Equal((machine.Payout() - 120, 0m), (machine.PayOfScatter("sc"), machine.PayOfScatter("bo")));
        // Without this, the comparison above would also hold if scatters paid nothing at all.
        Assert.True(machine.PayOfScatter("sc") > 0);
    }
}
