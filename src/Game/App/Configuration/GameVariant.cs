namespace Brightwin;

/// <summary>
/// What sets one game of the maker's apart from the others that share this code: its ids, the size of its amounts and
/// the features that it carries. Code asks a field here, never the ids. The files lie in content/variants.
/// </summary>
public sealed class GameVariant
{
    public const string Shipped = "shipped";

    /// <summary>The game of small figures: 600 credits, and bets from 1.</summary>
    public const string Plain = "plain";

    const string Folder = "variants/";

    static readonly PerGame<GameVariant> current = new(() => new());

    /// <summary>With <see cref="memberId"/> it chooses the economy.</summary>
    public int appId = (int)GlobalGameNames.GameNames.Tessera;

    /// <summary>Which member of the game family this is; 0 = none.</summary>
    public int memberId;

    /// <summary>Goes up when the economy is scaled anew; balances of earlier versions are then multiplied once.</summary>
    public int economyVersion = 102;
    public decimal economyScale = 1;

    /// <summary>Credits for one credit in the definitions of the store's packs.</summary>
    public decimal packScale = 1_000_000;

    /// <summary>Stands before the sku of every package, for a game with products of its own.</summary>
    public string skuPrefix = "";

    /// <summary>Share of each purchase that an idol adds to it; 0 = the game has none.</summary>
    public decimal idolPurchaseBonus;

    /// <summary>What a credit of the first collections of big wins is worth today.</summary>
    public int oldBigWinFactor = 1;

    /// <summary>Path of a JSON file whose values are laid over the built-in knobs; empty = none.</summary>
    public string knobs = "";

    public bool firstTimeMissions;
    public bool dailyGoals;

    /// <summary>A window celebrates each machine that a level opens.</summary>
    public bool machineUnlockedWindow;

    /// <summary>A video doubles the coins of a level.</summary>
    public bool doubleCoinsVideo;

    /// <summary>The jackpot's bets are offered unasked only to a player who could pay them for a while.</summary>
    public bool jackpotBetsSuitBalance;

    /// <summary>The house prize asks for this part of its goals; what it pays stays the same.</summary>
    public decimal housePrizeGoals = 1;

    /// <summary>The helping hand gives no sure wins worth more than this part of a new player's credits: they would pay whoever stakes all he has. 0 = at any price.</summary>
    public decimal dearestHelped;

    /// <summary>New players win oftener on the three-reel machines with a bonus wheel.</summary>
    public bool wheelMachinesHelpNewPlayers = true;

    /// <summary>New players win oftener on the machines whose reels turn wild in a streak.</summary>
    public bool wildStreaksHelpNewPlayers = true;

    /// <summary>New players win oftener on the machine whose wilds grow over their reels and give respins.</summary>
    public bool growingWildsHelpNewPlayers = true;

    /// <summary>New players win oftener on every machine, by way of a second draw for a spin that wins nothing.</summary>
    public bool newPlayersWinMore = true;

    /// <summary>A new player's free spins are led towards ten times the bet, and so is a replayed round.</summary>
    public bool steersFreeSpins = true;

    /// <summary>What symbols collected in free spins have paid is told in a window of its own, before the results.</summary>
    public bool tellsRoundBonus;

    /// <summary>After hours away the first spins may earn boosted ones, in place of lifting a player who is broke.</summary>
    public bool sessionsEarnBoosts;

    /// <summary>The player's engagement counts from day to day.</summary>
    public bool ratesEngagement = true;

    /// <summary>Keys belong to what a player owns.</summary>
    public bool hasKeys;

    /// <summary>Paid spins may bring symbols that are worth experience.</summary>
    public bool experienceSymbols;

    /// <summary>The bets are shares of the player's balance.</summary>
    public bool percentageBets;

    /// <summary>Version of the bonus wheel; 0 = the knob "bc_v" decides.</summary>
    public int wheelVersion;

    /// <summary>Free spins at the lowest bet that a visit to the game begins with.</summary>
    public int bonusSpinsOnEntry;

    /// <summary>Bets and goals read 1.5 M rather than 1,500,000.</summary>
    public bool useMetricDisplay = true;

    /// <summary>The lobby fetches machines without being asked.</summary>
    public bool autoDownload;

    /// <summary>Banners and backgrounds that have an older look show that one.</summary>
    public bool classicLook;

    public int vaultVersion = 9;
    public int donationVersion = 2;

    /// <summary>The player can sign in with the platform's account.</summary>
    public bool platformSignIn;

    /// <summary>The name of the variant's file.</summary>
    public string Name { get; private set; } = Shipped;

    /// <summary>The variant of this game. A world in which none was chosen has small figures and carries nothing extra.</summary>
    public static GameVariant Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    /// <summary>The names of the variants in a content folder.</summary>
    public static IEnumerable<string> NamesIn(ContentFolder content) =>
        content.Paths.Where(path => path.StartsWith(Folder, StringComparison.Ordinal)).Select(path => path[Folder.Length..]);

    /// <summary>Makes this game the variant of that name; before anything has asked for the player or the economy.</summary>
    public static void Choose(string name)
    {
        Current = Resources.Load<GameVariant>(Folder + name) ?? throw new InvalidDataException($"There is no file {Folder}{name}.xml.");
        Current.Name = name;
    }

    /// <summary>Changes the knobs that all variants share into those of this one.</summary>
    public Dictionary<string, object?> LayKnobsOver(Dictionary<string, object?>? shared)
    {
        shared ??= [];
        if (knobs == "") return shared;
        if (Json.Deserialize(Resources.Load<string>(knobs)) is not Dictionary<string, object?> own)
            throw new InvalidDataException($"{knobs}.json is missing or holds no JSON object.");
        Lay(own, shared);
        return shared;
    }

    static void Lay(Dictionary<string, object?> upper, Dictionary<string, object?> lower)
    {
        foreach (var (key, value) in upper)
        {
            if (value is Dictionary<string, object?> part && lower.GetValueOrDefault(key) is Dictionary<string, object?> below) Lay(part, below);
            else lower[key] = value;
        }
    }
}
