namespace Brightwin.Tests;

/// <summary>Stands in for the sounds that the painter makes: each is there, and silent.</summary>
sealed class SilentSounds : AssetSource
{
    public static void Install() => Resources.Sources.Add(new SilentSounds());

    public override object? Load(Type type, string path) =>
        type == typeof(Waveform) && path.StartsWith("sounds/") ? new Waveform([], name: path) : null;
}
