namespace Brightwin.Tests;

public class WinFieldTests
{
    [Fact]
    public void The_field_tells_what_the_line_pays_that_has_its_turn()
    {
        using var desk = new WinsDesk();
        Localization.instance!.currentLanguage = "en";
        var field = new SceneObject("field");
        Label Text(string name) => new SceneObject(name, field).Add<Label>();
        var show = field.Add<WinFieldShow>();
        (show.amount, show.caption, show.invitation) = (Text("amount"), Text("caption"), Text("invitation"));
        desk.Run(0.1f);

        ReelsDesk.Machine.creditWinningsMult = 200;
        desk.Win(1, 2);
        desk.Run(3.2f);
        Assert.Equal("LINE 2 PAYS 2,000", show.caption.text);
        desk.Run(2);
        Assert.Equal("LINE 1 PAYS 2,000", show.caption.text);

        NotificationCenter.Post("OnSpinStarted");
        show.amount.alpha = 0;
        desk.Run(0.1f);
        Assert.Equal(("GOOD LUCK!", 1f, 0f), (show.invitation.text, show.invitation.alpha, show.caption.alpha));
    }
}
