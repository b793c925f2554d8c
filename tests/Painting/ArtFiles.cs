using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>The machines' art as it lies in the content folder.</summary>
static class ArtFiles
{
    public static readonly string[] Machines = ["ZidazirSevens", "ReelsOne", "Age1", "WaysOne", "Knight"];

    public static MachineArt Read(string machine)
    {
        using var world = new World();
        return Resources.Load<MachineArt>("art/" + machine) ?? throw new FileNotFoundException($"{machine} has no art file.");
    }
}
