namespace Brightwin.Painting;

/// <summary>Every sound that the game can name, out of all theme files.</summary>
public static class SoundBook
{
    static readonly Themes<Func<PaintedSound>> common = new("sound");
    static readonly Themes<Func<Tune, PaintedSound>> ofMachines = new("machine sound");

    /// <summary>Those that sound the same everywhere: "sounds/NAME".</summary>
    public static IEnumerable<string> Common => common.Names;

    /// <summary>Those that each machine has in the key of its music: "sounds/MACHINE/NAME".</summary>
    public static IEnumerable<string> OfMachines => ofMachines.Names;

    public static PaintedSound Make(string name) => common[name]();

    public static PaintedSound Make(string music, string name) => ofMachines[name](new(music));

    internal static Type CommonThemeOf(string name) => common.ThemeOf(name);

    internal static Type MachineThemeOf(string name) => ofMachines.ThemeOf(name);
}
