using System.Text.RegularExpressions;

namespace Brightwin.Tests;

public class LayerTests
{
    [Fact]
    public void The_basics_name_nothing_above_them()
    {
        var folder = Path.Combine(ContentFolder.Own.Path, "..", "src", "Game", "Basics");
        var files = Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).ToDictionary(file => Path.GetFileName(file), CodeOf);
        var basics = files.Values.SelectMany(code => Words(code, @"(?<=\b(class|struct|record|enum|interface) )\w+"));
        var above = typeof(NotificationCenter).Assembly.GetTypes()
            .Where(type => !type.IsNested)
            .Select(type => type.Name.Split('`')[0])
            .Except(basics)
            .ToHashSet();

        Assert.Contains(nameof(App), above);
        Assert.Empty(files.SelectMany(file => Words(file.Value, @"(?<![.\w])\w+").Where(above.Contains).Select(name => $"{file.Key} names {name}")));
    }

    /// <summary>The file without its comments and plain texts.</summary>
    static string CodeOf(string file) => Regex.Replace(File.ReadAllText(file), """(\$"(?:\\.|[^"\n])*")|"(?:\\.|[^"\n])*"|//.*""", "$1");

    static IEnumerable<string> Words(string code, string pattern) => Regex.Matches(code, pattern).Select(match => match.Value).Distinct();
}
