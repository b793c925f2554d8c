using Brightwin.Painting;

namespace Brightwin.Tests;

public sealed class ContentFilesTests
{
    [Fact]
    public void EveryFileBuilds()
    {
        using var world = new World();
        KnownNames.Register("sprite", Skin.Has, () => Skin.Names);
        Resources.Sources.Add(new PaintedAssets(new Painter(Paintings.Folder)));

        var faults = ContentCheck.Run();

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
