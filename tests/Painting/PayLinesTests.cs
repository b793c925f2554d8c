using Brightwin.Painting;

namespace Brightwin.Tests;

public class PayLinesTests
{
    [Theory]
    [InlineData("3x3_1line")]
    [InlineData("5x3_25lines")]
    [InlineData("5x3_30lines")]
    [InlineData("243ways")]
    public void ThePictureHasTheSizeThatIsAnnounced(string name)
    {
        using var world = new World();
        var art = Resources.Load<PayLinesArt>("paylines/" + name)!;
        using var picture = PayLinesPainter.Paint(art);
        Preview.Save(name, picture);
        Assert.Equal((PayLinesPainter.Width, PayLinesPainter.HeightOf(art)), (picture.Width, picture.Height));
        Assert.InRange(picture.Height, 200, 640);
    }
}
