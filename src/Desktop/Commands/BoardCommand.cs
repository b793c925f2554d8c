/*
 * Turns the words of the command into a machine kind, stops, spin type, strips and bet, and lets
 * MachineBoard.Show work out the board from them.
 */
using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>Shows a board, its wins and its payout.</summary>
public static class BoardCommand
{
    [Command("board MACHINE --stops 3,17,… [--type NORMAL] [--strips K] [--bet 1]", "the board at these stops, its wins and payout")]
    public static CommandResult Run(Arguments arguments)
    {
        // Without --stops the empty text goes to ParseStops, which refuses it, so the option is
        // needed in effect.
        var stops = arguments.Option("stops", "");
        var type = arguments.Choice("type", SpinType.NORMAL);
        var strips = arguments.Option("strips", -1);
        var bet = arguments.Option("bet", 1m);
        var machine = arguments.Word("The machine");
        arguments.End();

        return new CommandResult(MachineBoard.Show(MachineNames.Kind(machine), ParseStops(stops), type, strips, bet));
    }

    /// <summary>
    /// NumberStyles.None allows digits alone: "3,17,0" gives 3, 17 and 0, but "3, 17", "-1" and
    /// "3,,0" are refused.
    /// </summary>
    static int[] ParseStops(string text) =>
    [
        .. text.Split(',').Select(stop => int.TryParse(stop, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new ArgumentException("--stops takes one whole number for each reel, such as 3,17,0.")),
    ];
}
