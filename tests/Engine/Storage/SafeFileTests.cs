/*
 * Checks that SafeFile.Read gives null when the parser can't use the text, and keeps that text
 * beside it under the ending .damaged.
 */
namespace Brightwin.Tests;

public sealed class SafeFileTests
{
    [Theory]
    [InlineData("10 20 1280")]
    [InlineData("10 20 1280 99999999999 Normal")]
    public void A_file_with_a_damaged_value_is_set_aside(string damaged)
    {
        using var folder = new TemporaryFolder();
        var path = folder.File("window.txt");
        File.WriteAllText(path, damaged);
        Assert.Null(SafeFile.Read(path, _ => WindowPlace.Parse(damaged)));
        Assert.Equal(damaged, File.ReadAllText(path + ".damaged"));
    }
}
