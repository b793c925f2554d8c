namespace Brightwin;

/// <summary>Knows the pictures of pay lines that machines share, and has those of the present machine painted early.</summary>
public sealed class PaytableLineAssetsManager : MonoSingleton<PaytableLineAssetsManager>
{
    public enum PaytableLineType
    {
        t3x3_1Line = 0,
        t3x3_5Lines = 1,
        t5x3_1 = 2,
        t5x3_2 = 3,
        t5x3_3 = 4,
        t5x3_10Lines = 5,
        t5x3_25Lines = 6,
        t5x3_30Lines = 7,
        t5x3_50Lines = 8,
        t5x4_50Lines = 9,
        t144Ways = 10,
        t144WaysPlus = 11,
        t243Ways = 12,
        t5x4_4Lines = 13,
        t5x4_40Lines = 14,
        t5x3_40Lines = 15,
        t1024Ways = 16,
        t5x4_50Lines_NonStandard = 17,
        t27Ways = 18,
        t5x3_25Lines_NonStandard = 19,
        t5x4_50Lines_Alt2 = 20,
    }

    static readonly IReadOnlyList<string> headers =
    [
        "1 LINE", "5 LINES", "5 LINES", "FREE SPINS with 4 REELS - 10 LINES", "FREE SPINS with 5 Reels - 20 LINES", "10 LINES", "25 LINES",
        "30 LINES", "50 LINES", "50 LINES", "144 WAYS PAY", "144 WAYS PAY", "243 WAYS PAY", "4 LINES", "40 LINES", "40 LINES", "1024 WAYS PAY",
        "50 LINES", "27 WAYS PAY", "25 LINES", "50 LINES",
    ];

    protected override void InitMonoSingleton() => LoadPaytableLineAssets();

    public static void LoadPaytableLineAssets()
    {
        foreach (var kind in PaytableDefinition.Current?.paytableLines ?? [])
            if (Find(kind) is { } picture) LateAssets.Begin(picture);
    }

    public static string GetPaytableLineTypeHeader(PaytableLineType kind) => headers.ElementAtOrDefault((int)kind) ?? "";

    /// <summary>Name of the picture of a kind.</summary>
    public static string GetPaytableLineTypeName(PaytableLineType kind) => kind.ToString()[1..].ToLowerInvariant();

    /// <summary>The picture of a kind; only while a machine is on screen.</summary>
    public static Picture? GetPaytableLineTexture(PaytableLineType kind)
    {
        if (!GameLevelLoadLogic.InGame && !GameLevelLoadLogic.InAdventureMap) return null;
        if (Find(kind) is { } picture) return picture;
        Log.Error($"There is no picture {GetPaytableLineTypeName(kind)} of pay lines.");
        return null;
    }

    static Picture? Find(PaytableLineType kind) => SlotsResources.Load<Picture>(GetPaytableLineTypeName(kind));
}
