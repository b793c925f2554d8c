/*
 * Checks that a setting such as de_AT.UTF-8 loses its suffix and becomes de-AT, whose country is
 * AT, while C, POSIX and an empty setting give neither.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class MachineLocaleTests
{
    [Theory]
    [InlineData("de_AT.UTF-8", "de-AT", "AT")]
    [InlineData("ca_ES@valencia", "ca-ES", "ES")]
    [InlineData("eo", "eo", "")]
    [InlineData("C.UTF-8", "", "")]
    [InlineData("POSIX", "", "")]
    [InlineData("", "", "")]
    public void The_systems_setting_tells_language_and_country(string setting, string name, string country) =>
        Assert.Equal((name, country), (MachineLocale.NameIn(setting), MachineLocale.CountryIn(name)));
}
