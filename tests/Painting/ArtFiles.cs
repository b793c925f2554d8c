using System.Globalization;
using System.Reflection;
using System.Xml.Linq;
using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>Reads the machines' art as it lies in the content folder: attributes and elements are public fields.</summary>
static class ArtFiles
{
    public static readonly string[] Machines = ["ZidazirSevens", "ReelsOne", "Age1", "WaysOne", "Knight"];

    public static MachineArt Read(string machine)
    {
        var root = XDocument.Load(Path.Combine(Folder(), machine + ".xml")).Root!;
        Assert.Equal(nameof(MachineArt), root.Name.LocalName);
        var art = new MachineArt();
        foreach (var (name, value) in root.Attributes().Select(each => (each.Name.LocalName, each.Value)).Concat(root.Elements().Select(each => (each.Name.LocalName, each.Value.Trim()))))
        {
            var field = typeof(MachineArt).GetField(name, BindingFlags.Public | BindingFlags.Instance);
            Assert.True(field is not null, $"{machine}: MachineArt has no field '{name}'");
            field.SetValue(art, field.FieldType.IsEnum ? Enum.Parse(field.FieldType, value) : Convert.ChangeType(value, field.FieldType, CultureInfo.InvariantCulture));
        }
        return art;
    }

    static string Folder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Brightwin.slnx"))) folder = folder.Parent;
        return Path.Combine(folder!.FullName, "content", "art");
    }
}
