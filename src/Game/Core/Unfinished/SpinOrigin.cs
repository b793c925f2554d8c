namespace Brightwin;

/// <summary>
/// All that a spin's result came from, beside what its machine stores. The spin that comes back after the program was
/// killed has the same, and so the result that the player may have seen.
/// </summary>
/// <param name="Machine">Where the generator stood as the machine was made: some shuffle their strips.</param>
/// <param name="Numbers">Where it stood as the spin was drawn.</param>
/// <param name="Draws">How often the board was drawn until it met what was wished of it.</param>
/// <param name="Control">What was wished, for machines that heed it as they draw.</param>
/// <param name="WantsFeature">See <see cref="SpinWish.wantsFeature"/>.</param>
/// <param name="Memory">What the machine knew of the spins before.</param>
public sealed record SpinOrigin(ulong Machine, ulong Numbers, int Draws, SpinControl Control, bool WantsFeature, Dictionary<string, string> Memory)
{
    const int MostDraws = 1_000_000;

    /// <summary>Null for a spin that was never drawn, or whose text is damaged: it has no result yet.</summary>
    public static SpinOrigin? Read(string text)
    {
        if (text == "") return null;
        try
        {
            return RecordJson.Read<SpinOrigin>(text) is { Draws: > 0 and <= MostDraws, Memory: not null } origin ? origin : throw new FormatException("It is incomplete.");
        }
        catch (FormatException e)
        {
            Log.Warn($"A paid spin is drawn anew, for what it came from can't be read: {e.Message}");
            return null;
        }
    }
}
