/*
 * Installs the painted skin and assets in a fresh world, runs ContentCheck and fails with the
 * faults it returns, one a line.
 */
using Brightwin.Painting;

namespace Brightwin.Tests;

public sealed class ContentFilesTests
{
    [Fact]
    public async Task Every_file_builds()
    {
        var skin = (await Paintings.Painter.Skin()).ToPictures();
        using var world = new World();
        PaintedAssets.Install(Paintings.Painter, skin);

        var faults = ContentCheck.Run();

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
