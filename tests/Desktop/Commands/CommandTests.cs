/*
 * Runs command lines through CommandTable.Run in the test's own process and compares the exit
 * codes, and looks up the files behind a tile's name with WhereCommand.FilesOf.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

public class CommandTests
{
    /// <summary>
    /// The words are split at blanks, so no argument here can hold one. 0 means that the command
    /// worked and 2 that it was refused: five stops pass for Knight, while 3,17 gives only two.
    /// </summary>
    [Theory]
    [InlineData("board Knight --stops 3,17,2,4,5", 0)]
    [InlineData("board knight --stops 3,17,2,4,5 --type FREESPIN --strips 1 --bet 0.5", 0)]
    [InlineData("sample ReelsOne --spins 1000 --seed 3 --natural", 0)]
    [InlineData("sample all --spins 1000", 2)]
    [InlineData("sample ZidazirSevens --spins 700 --player losing", 0)]
    [InlineData("sample Knight --natural --player losing", 2)]
    [InlineData("board Knight --stops 3,17", 2)]
    [InlineData("board Knight --stops 3,17,2,4,500", 2)]
    [InlineData("board Knight --stops 3,17,2,4,5 --strips 9", 2)]
    [InlineData("sample Knight --spins many", 2)]
    [InlineData("sample Knight --unknown", 2)]
    [InlineData("sample TumbleDeleted", 2)]
    [InlineData("sample Nowhere", 2)]
    [InlineData("--help", 0)]
    [InlineData("dance", 2)]
    [InlineData("shot gallery", 2)]
    [InlineData("shot gallery none.png --size big", 2)]
    [InlineData("drive nowhere.txt", 2)]
    [InlineData("reshape Nowhere", 2)]
    public void A_command_says_whether_it_worked(string words, int exitCode) =>
        Assert.Equal(exitCode, CommandTable.Run(words.Split(' ', StringSplitOptions.RemoveEmptyEntries)));

    [Theory]
    [InlineData("Dragon Keep", "KnightSlotMachine.cs KnightReelsHandler.cs ReelSoundSet_Knight.xml Knight.txt CastlePictures.cs")]
    [InlineData("silver howl", "VividUvozurMachine.cs PoolsSlotMachine.cs OwnJackpotsReelsHandler.cs MoonWolf.xml SilverHowlPictures.cs")]
    public void The_name_on_a_tile_leads_to_the_machines_files(string name, string expected)
    {
        var files = WhereCommand.FilesOf(name);
        // Except leaves the expected names that none of the three lists holds, so a missing file
        // fails the test and an extra one doesn't.
        Assert.Empty(expected.Split(' ').Except(files.code.Concat(files.content).Concat(files.pictures).Select(Path.GetFileName)));
    }
}
