namespace Brightwin.Tests;

/// <summary>Has a sound of two seconds under each of the given names.</summary>
sealed class Tones(params string[] names) : AssetSource
{
    readonly HashSet<string> paths = [.. names.Select(name => "sounds/" + name)];

    public override object? Load(Type type, string path) =>
        type == typeof(Waveform) && paths.Contains(path) ? new Waveform(new short[2000], rate: 1000, name: path["sounds/".Length..]) : null;
}
