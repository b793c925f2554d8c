using System.Globalization;

namespace Brightwin.Platform;

/// <summary>
/// The language and country that the machine's user has set. The program for Linux brings no tables of cultures, and then reads the
/// settings of the system itself.
/// </summary>
public static class MachineLocale
{
    static readonly string[] settings = ["LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>Such as "de-AT"; empty when nothing is set.</summary>
    public static string Name => CultureInfo.InstalledUICulture.Name is { Length: > 0 } known
        ? known
        : NameIn(settings.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value)) ?? "");

    public static string Country => CountryIn(Name);

    /// <summary>Reads "de_AT.UTF-8@euro"; "C" and "POSIX" name no language.</summary>
    public static string NameIn(string setting) =>
        setting.Split('.', '@')[0] is var name and not ("C" or "POSIX") ? name.Replace('_', '-') : "";

    public static string CountryIn(string name) =>
        name.Split('-').Skip(1).FirstOrDefault(static part => part.Length == 2) ?? "";
}
