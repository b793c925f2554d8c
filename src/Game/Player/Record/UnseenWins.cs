namespace Brightwin;

/// <summary>What spins have won that were played out, or not yet told, as the game was closed. It is paid; the next start only tells of it.</summary>
public sealed class UnseenWins : StoredRecord<UnseenWins>
{
    [Stored("wins_unseen")] public decimal credits;
}
