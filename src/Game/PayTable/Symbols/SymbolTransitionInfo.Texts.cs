using static Brightwin.MachineType;

namespace Brightwin;

/// <summary>The texts about special symbols. Most machines have words of their own; where a text is missing, the symbol needs none.</summary>
public static partial class SymbolTransitionInfo
{
    const string Bullet = "• ";

    /// <summary>What the present machine says of one kind of symbol; "" = nothing.</summary>
    public static string GetInfoBasedOnString(string kind)
    {
        var type = LevelManager.CurrentLevel.machineType;
        return kind switch
        {
            SlotMachine.SYMBOL_FREESPIN => GetBonusInfo(type),
            SlotMachine.SYMBOL_WILD => GetWildInfo(type),
            SlotMachine.SYMBOL_JACKPOT_STD => JackpotText(SlotsEngine.Instance.machine.jackpotRowLength.ToString()),
            SlotMachine.SYMBOL_SCATTER => Text("reel_symbol_sc_info"),
            SlotMachine.SYMBOL_MINIGAME => GetMinigameInfo(type),
            AdditionalInfo => GetAdditionalInfo(type),
            TopSymbol => Text("reel_topsymbol"),
            _ => "",
        };
    }

    public static string GetBonusInfo(MachineType type) => type switch
    {
        WaysOne => Text("reel_waysone_bo_info"),
        Catapult => Text("reel_catapult_bo_info", "3 earns Free Spins"),
        _ => "",
    };

    public static string GetWildInfo(MachineType type) => type switch
    {
        ZidazirSevens => Text("reel_2x_wild_info"),
        Catapult => Text("reel_catapult_wi_info", "Counts as any symbol"),
        _ => Text("all_wilds_info"),
    };

    /// <summary>What there is to know beside the symbols, after a bullet.</summary>
    public static string GetAdditionalInfo(MachineType type)
    {
        var text = type switch
        {
            ZidazirSevens => Text("reel_zidazir7_addinfo"),
            WaysOne => Text("reel_ways_addinfo"),
            Catapult => Text("reel_catapult_addinfo", "Unlock additional Reels during Free Spins"),
            BeatTheDealer => Text("reel_beatTheDealer_02_info", "Hands of 4 or 5 are worth 2x"),
            _ => "",
        };
        return text == "" ? "" : Bullet + text;
    }

    static string JackpotText(string symbols) =>
        Text("reel_symbol_jp_info_v2", "{0} Jackpot Symbols on a winning line wins a Jackpot!").Replace("{0}", symbols);

    static string GetMinigameInfo(MachineType type) => type switch
    {
        ReelsOne or Stacked when LevelManager.CurrentLevel.miniGame == LevelManager.MiniGame.Wheel => Text("get3_minigame_wheel_info"),
        _ => "",
    };

    /// <summary>The rows of machines that are told about in an order of their own, or null.</summary>
    static List<SymbolInfoPair>? OwnRows(LevelDefinition level) => level.machineType switch
    {
        // each of its games has all its rules in its own texts
        ZidazirFactory => [],
        BeatTheDealer =>
        [
            Row("01", "reel_beatTheDealer_01_info", "Get a Blackjack on a line to trigger Free Spins"),
            new(AdditionalInfo, GetAdditionalInfo(BeatTheDealer)),
        ],
        _ => null,
    };

    static SymbolInfoPair Row(string symbol, string key, string defaultText) => new(symbol, (symbol == AdditionalInfo ? Bullet : "") + Text(key, defaultText));

    /// <summary>A text that stands nowhere is empty, not the name of its key.</summary>
    static string Text(string key, string defaultText = "") =>
        defaultText == "" ? Localization.TextOrNone(key) ?? "" : Localization.Localize(key, defaultText);
}
