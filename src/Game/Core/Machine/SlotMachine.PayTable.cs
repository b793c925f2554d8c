namespace Brightwin;

/// <summary>What the pay-table pages say of the machine.</summary>
public abstract partial class SlotMachine
{
    public List<FocusInfo> paytableFocusPageInfo { get; set; } = [];

    public List<LineInfo> paytableLineInfo { get; set; } = [];

    protected virtual void InitFocusPageInfo()
    {
        AddJackpotPageInfo();

        paytableFocusPageInfo.Add(new FocusInfo(
            SYMBOL_WILD,
            Localization.Localize("wild_symbol_definition_except_jackpot", "[66ff22]Wild[-] symbol counts as any symbol along a winning line, except for Jackpot"),
            Localization.Localize("WILD", "WILD")));
    }

    protected virtual void InitLinePageInfo() =>
        paytableLineInfo.Add(new LineInfo(0, numberOfLines, "", numberOfLines + " LINES"));

    protected void AddJackpotPageInfo() => paytableFocusPageInfo.Add(new FocusInfo(
        SYMBOL_JACKPOT_STD,
        LocalizeNumber("reel_symbol_jp_info_v2", "{0} [2BE915]Jackpot[-] Symbols on a winning line wins a Jackpot", numberOfReels),
        Localization.Localize("jackpot", "JACKPOT")));

    /// <summary>A text with a number for its {0}. It is no format string: a translation may hold any brace.</summary>
    protected static string LocalizeNumber(string key, string defaultText, int number) =>
        Localization.Localize(key, defaultText).Replace("{0}", number.ToString());
}
