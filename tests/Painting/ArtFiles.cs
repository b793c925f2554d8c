/*
 * Finds the machines by their paths below "art/" and loads the art of one by name.
 */
using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>The machines' art as it lies in the content folder.</summary>
static class ArtFiles
{
    public static readonly string[] Machines =
        [.. ContentFolder.Own.Paths.Where(path => path.StartsWith("art/") && path != "art/Brightwin").Select(path => path["art/".Length..])];

    public static MachineArt Read(string machine)
    {
        // Loading is done inside a world of its own, which is gone once the art is returned.
        using var world = new World();
        return Resources.Load<MachineArt>("art/" + machine) ?? throw new FileNotFoundException($"{machine} has no art file.");
    }
}
