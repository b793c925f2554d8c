namespace Brightwin;

/// <summary>What the catalogue knows about one machine: its name, its mathematics, its price and its look.</summary>
public sealed partial class LevelDefinition
{
    /// <summary>Names the machine everywhere: in settings and texts, and as the beginning of its pictures' names.</summary>
    public string levelName = "";

    /// <summary>The name for log and staff.</summary>
    public string displayName = "";

    /// <summary>The name in the player's language; null in English, which the pictures speak, and where there is no other.</summary>
    public string? TranslatedName =>
        Localization.instance?.currentLanguage != "en" && Localization.Localize(levelName, levelName) is var name && name != levelName ? name : null;

    [Names("picture")]
    public string gameLogo = "";

    public MachineType machineType = MachineType.ReelsOne;

    /// <summary>Which of its machines the factory machine is.</summary>
    public FactoryMode factoryMode;

    /// <summary>All bets are multiples of it.</summary>
    public float price = 1;

    public LevelManager.MiniGame miniGame;

    /// <summary>The machine has to be fetched before it is played: its look comes from its pack.</summary>
    public bool downloadOnly;

    /// <summary>A higher one lets players fetch the pack anew.</summary>
    public int bundleVersion = 1;

    /// <summary>The machine stays closed until the adventure reaches the challenge that introduces it.</summary>
    public bool adventureLock;

    /// <summary>Whether the machine's page tells of a jackpot that grows.</summary>
    public bool progressiveJackPot = true;

    public MachineKind Kind => new(machineType, factoryMode);

    /// <summary>Name of the machine's background picture.</summary>
    public string backgroundSetName => levelName + "_BG";
}
