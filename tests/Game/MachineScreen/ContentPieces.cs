namespace Brightwin.Tests;

static class ContentPieces
{
    /// <summary>Puts into the running scene what a content file would describe so.</summary>
    public static SceneObject Make(string xml) => TreeBuilder.Build(ContentNode.Read(new StringReader(xml), "test"), "test").Copy();
}
