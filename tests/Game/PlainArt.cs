/*
 * Answers requests for pictures and atlases with blank 2 by 2 pictures, and with null where the
 * path names no machine.
 */
namespace Brightwin.Tests;

/// <summary>Gives the lobby and every machine pictures that look like nothing, for games without a painter.</summary>
sealed class PlainArt : AssetSource
{
    public override object? Load(Type type, string path)
    {
        if (type == typeof(Picture) && (path.StartsWith("Brightwin_") || path.StartsWith("Adventure_") || path.StartsWith("headline/"))) return Blank(path);
        // The machine stands before the last underscore, so "Knight_symbols" asks for "Knight".
        var end = path.LastIndexOf('_');
        if (end < 0 || TypeOf(path[..end]) is not { } machine) return null;
        if (type == typeof(Picture)) return Blank(path);
        return type == typeof(Atlas) ? new Atlas(path, SlotMachine.CreateMachine(machine).allSymbols.SelectMany(code => new[] { code, code + " BLUR" }).Select(Blank)) : null;
    }

    /// <summary>
    /// A name that is no MachineType is looked up among the level names, and without a LevelManager
    /// it stays unknown.
    /// </summary>
    static MachineType? TypeOf(string name) =>
        Enum.TryParse<MachineType>(name, out var type) ? type : LevelManager.Instance?.AllMachines.Find(level => level.levelName == name)?.machineType;

    static Picture Blank(string name) => Picture.FromPixels(2, 2, new byte[16], name);
}
