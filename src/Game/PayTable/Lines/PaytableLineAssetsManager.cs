namespace Brightwin;

/// <summary>Asks for the pictures of the present machine's pay lines, and has them painted early.</summary>
public sealed class PaytableLineAssetsManager : MonoSingleton<PaytableLineAssetsManager>
{
    protected override void OnStart()
    {
        foreach (var section in SlotMachine.Current.paytableLineInfo)
            if (GetPaytableLineTexture(section) is { } picture) LateAssets.Rehearse(picture);
    }

    /// <summary>The picture of a section. Its name says what it shows: "lines_" with the height of each reel, then the lines; none for ways.</summary>
    public static Picture? GetPaytableLineTexture(LineInfo section)
    {
        if (section.picture is { } own) return SlotsResources.Load<Picture>(own);
        var machine = SlotMachine.Current;
        var reels = section.lines?.FirstOrDefault()?.Length ?? machine.numberOfReels;
        var heights = string.Concat(Enumerable.Range(0, reels).Select(reel => section.rows ?? machine.TallestForm(reel)));
        var lines = (section.lines ?? machine.lineStrings).Skip(section.startLine).Take(section.maxLineCount)
            .Select(line => string.Concat(line.Select(row => row == LineInfo.NoRow ? "-" : $"{row}")));
        return SlotsResources.Load<Picture>(string.Join('_', ["lines", heights, .. lines]));
    }
}
