using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>What is heard in the store.</summary>
static class StoreSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["storeBell"] = () => Run([88, 84], 0.16, 0.5f),
        ["storeReceipt"] = () => Fanfare(65, 1),
        ["storeScratch"] = () => Swoosh(0.5),
    };
}
