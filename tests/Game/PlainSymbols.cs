namespace Brightwin.Tests;

/// <summary>Gives every machine symbols that look like nothing, for games without a painter.</summary>
sealed class PlainSymbols : AssetSource
{
    const string Ending = "_symbols";

    public override object? Load(Type type, string path) =>
        type == typeof(Atlas) && path.EndsWith(Ending, StringComparison.Ordinal) && Enum.TryParse<MachineType>(path[..^Ending.Length], out var machine)
            ? new Atlas(path, SlotMachine.CreateMachine(machine).allSymbols.SelectMany(code => new[] { code, code + " BLUR" }).Select(Symbol))
            : null;

    static Picture Symbol(string name) => Picture.FromPixels(2, 2, new byte[16], name);
}
