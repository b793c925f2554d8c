namespace Brightwin.Painting;

/// <summary>Wins and rewards where no machine is played, in the key of the lobby's music.</summary>
static class WinSounds
{
    static readonly Tune lobby = new(GameSounds.LobbyMusic);

    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All =
        MachineWinSounds.All.ToDictionary(sound => sound.Key, sound => (Func<PaintedSound>)(() => sound.Value(lobby)));
}
