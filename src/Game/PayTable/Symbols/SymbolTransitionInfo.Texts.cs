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
            SlotMachine.SYMBOL_JACKPOT_STD => GetJackpotInfo(type),
            SlotMachine.SYMBOL_SCATTER => Text("reel_symbol_sc_info"),
            SlotMachine.SYMBOL_MINIGAME => GetMinigameInfo(type),
            AdditionalInfo => GetAdditionalInfo(type),
            TopSymbol => GetTopSymbolInfo(type),
            BadSymbol => type == Pits ? Text("reel_pits_bad_info") : "",
            Multiplier => type == Pits ? Text("reel_pits_5x_info") : "",
            _ => "",
        };
    }

    public static string GetBonusInfo(MachineType type) => type switch
    {
        Agora => Text("reel_agora_bo_info"),
        Derezoda or Derezoda2 => Text("reel_derezoda_bo_info"),
        Casino or CasinoDeluxe => Text("reel_casino_bo_info"),
        WaysOne => Text("reel_waysone_bo_info"),
        Pits => Text("reel_pits_bo_info"),
        ZizAdozi => Text("reel_zizAdozi_bo_info", "Flips to become another symbol!"),
        Catapult => Text("reel_catapult_bo_info", "3 earns Free Spins"),
        Zeradezuv => Text("reel_zeradezuv_bo_info", "5 earns Free Spins with Stacked Wilds"),
        _ => "",
    };

    public static string GetWildInfo(MachineType type) => type switch
    {
        ZidazirSevens => Text("reel_2x_wild_info"),
        Casino or CasinoDeluxe => Text("reel_casino_respin_wi_info"),
        Catapult or Zeradezuv => Text("reel_catapult_wi_info", "Counts as any symbol"),
        _ => Text("all_wilds_info"),
    };

    /// <summary>What there is to know beside the symbols, after a bullet.</summary>
    public static string GetAdditionalInfo(MachineType type)
    {
        var text = type switch
        {
            ZidazirSevens => Text("reel_zidazir7_addinfo"),
            Agora => Text("reel_agora_addinfo"),
            WaysOne => Text("reel_ways_addinfo"),
            ZizAdozi => Text("reel_zizAdozi_addInfo", "Get 2 or more wilds for a Hot Streak!"),
            Catapult => Text("reel_catapult_addinfo", "Unlock additional Reels during Free Spins"),
            BeatTheDealer => Text("reel_beatTheDealer_02_info", "Hands of 4 or 5 are worth 2x"),
            _ => "",
        };
        return text == "" ? "" : Bullet + text;
    }

    static string GetJackpotInfo(MachineType type) => type switch
    {
        Zeradezuv => "",
        _ => JackpotText(SlotsEngine.Instance.machine.jackpotRowLength.ToString()),
    };

    static string JackpotText(string symbols) =>
        Text("reel_symbol_jp_info_v2", "{0} Jackpot Symbols on a winning line wins a Jackpot!").Replace("{0}", symbols);

    static string GetMinigameInfo(MachineType type) => type switch
    {
        ReelsOne or Stacked when LevelManager.CurrentLevel.miniGame == LevelManager.MiniGame.Wheel => Text("get3_minigame_wheel_info"),
        _ => "",
    };

    static string GetTopSymbolInfo(MachineType type) => type switch
    {
        ZizAdozi => Text("reel_zizAdozi_topsymbol", "Get 2+ for Scatter Payouts!"),
        CasinoDeluxe => Text("reel_casinoDeluxe_topsymbol", "High reel stacks!"),
        Zeradezuv => Text("reel_zeradezuv_topsymbol", "Stack in Reel 5 triggers Stack Streak"),
        _ => Text("reel_topsymbol"),
    };

    /// <summary>The rows of machines that are told about in an order of their own, or null.</summary>
    static List<SymbolInfoPair>? OwnRows(LevelDefinition level) => level.machineType switch
    {
        // each of its games has all its rules in its own texts
        ZidazirFactory => [],
        Durodiriru =>
        [
            Row("mg", "reel_durodiriru_sc_info1", "Flips to reveal any symbol which then pays as scatter"),
            new("bo", Text("reel_durodiriru_sc_info2", "{0} earns {1} Free Spins with locked Scatters!").Replace("{0}", "3").Replace("{1}", "7")),
            new("js", JackpotText("5")),
        ],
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
