using System.Text.RegularExpressions;

namespace Brightwin.Tests;

/// <summary>The folders of the game stand in five storeys, and no file names a class that lives above it.</summary>
public class LayerTests
{
    /// <summary>From the ground up; folders of one storey may know each other.</summary>
    static readonly string[][] storeys =
    [
        ["Basics"],
        ["App", "Core", "Economy", "Player"],
        ["Catalogue", "Effects", "Levels", "Lobby", "MachineScreen", "PayTable", "Reels", "Scenes", "Services", "Store", "Ui", "Windows", "Wins"],
        ["Features"],
        ["Staff", "Start"],
    ];

    /// <summary>Members that are called like a class above them.</summary>
    static readonly string[] members = ["MachineTotals", "Message", "NotificationType", "Profile", "SpinWheel", "Tracker", "VipLevel", "WallPost", "WindowBackground"];

    const string Declaration = @"(?m)^(?:(?:public|internal|abstract|sealed|static|partial|readonly) )*(?:record struct|class|struct|record|enum|interface) (\w+)";

    [Fact]
    public void Nothing_names_what_lies_above_it()
    {
        var game = Path.Combine(ContentFolder.Own.Path, "..", "src", "Game");
        var files = Directory.GetDirectories(game).Where(folder => Path.GetFileName(folder) is not ("bin" or "obj")).SelectMany(FilesIn).ToList();
        var homes = files.SelectMany(file => Regex.Matches(file.Code, Declaration).Select(match => (Class: match.Groups[1].Value, file.Storey)))
            .GroupBy(one => one.Class).ToDictionary(pieces => pieces.Key, pieces => pieces.Max(piece => piece.Storey));
        var wrong = files.SelectMany(file => Regex.Matches(file.Code, @"(?<![.\w])\w+").Select(match => match.Value).Distinct()
            .Where(word => homes.GetValueOrDefault(word) > file.Storey && !members.Contains(word))
            .Select(word => $"{file.Name} names {word}, which lies above it: src/Game/README.md has the storeys and the way up"));

        HouseRule.HasNo(wrong);
    }

    static IEnumerable<(string Name, int Storey, string Code)> FilesIn(string folder)
    {
        var storey = Array.FindIndex(storeys, folders => folders.Contains(Path.GetFileName(folder)));
        Assert.True(storey >= 0, $"{Path.GetFileName(folder)} needs a storey");
        return Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Select(file => (Path.GetFileNameWithoutExtension(file), storey, CodeOf(file)));
    }

    /// <summary>The file without its comments, plain texts and the entries of its enumerations.</summary>
    static string CodeOf(string file)
    {
        var code = Regex.Replace(File.ReadAllText(file), """(\$"(?:\\.|[^"\n])*")|"(?:\\.|[^"\n])*"|//.*""", "$1");
        return Regex.Replace(code, @"(\benum \w+)[^{;]*\{[^}]*\}", "$1");
    }
}
