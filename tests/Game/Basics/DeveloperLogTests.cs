/*
 * Checks which developer log calls reach the engine's log and how their lines read. Written
 * repeats the same six calls under whatever categories typeList holds at that moment, and Lines
 * cuts out what an action has added.
 */
using static Brightwin.D;
using static Brightwin.DFilters;

namespace Brightwin.Tests;

public class DeveloperLogTests
{
    [Fact]
    public void Only_enabled_categories_write_and_only_they_make_their_texts()
    {
        using var world = new World();
        var made = 0;
        Assert.Empty(Written());
        typeList.Add(DEFAULT);
        Assert.Equal(["Information default : NA : 5 coins"], Written());
        // The two LogC calls were filtered out, so Make never ran: a silent category costs no
        // text.
        Assert.Equal(0, made);

        typeList.Add(ALL);
        // Five of the six calls write, as show: false silences LogB even under ALL. An undeclared
        // category passes too, and a null among the parts of a text adds nothing.
        Assert.Equal(
        [
            "Warning PURCHASE : AB : Player 5",
            "Information Unheard of : NA : 0.5 of 1",
            "Error Scene Management : NA : made",
            "Information Scene Management : NA : <made>",
            "Information default : NA : 5 coins",
        ], Written());

        IEnumerable<string> Written() => Lines(() =>
        {
            Log("AB", s.PURCHASE, vWarn, null, "Player ", null, 5);
            LogB(dev.NA, DEFAULT, vLog, show: false, null, "hidden");
            LogF(dev.NA, "Unheard of", "", "{0} of {1}", null, 0.5, 1);
            LogC(Make, dev.NA, g.SCENE, vError);
            LogC("<{0}>", Make, dev.NA, g.SCENE, vLog);
            LogS(5, " coins");
        });

        string Make()
        {
            made++;
            return "made";
        }
    }

    [Fact]
    public void Client_errors_are_always_written()
    {
        using var world = new World();
        // No category is enabled here, yet both lines appear.
        Assert.Equal(["Error fd : Nobody is there : ", "Error default : NA : Lost"], Lines(() =>
        {
            LogClientError("Nobody is there", "fd", null);
            LogClientError("Lost");
        }));
    }

    static List<string> Lines(Action write)
    {
        // The log keeps growing during a test, so earlier lines are skipped by count.
        var before = Engine.Log.Lines.Count;
        write();
        return [.. Engine.Log.Lines.Skip(before).Select(line => $"{line.Kind} {line.Text}")];
    }
}
