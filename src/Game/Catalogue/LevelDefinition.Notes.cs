namespace Brightwin;

/// <summary>What a machine's file notes for those who make and run it. The game doesn't act on it; the staff's texts show it.</summary>
public sealed partial class LevelDefinition
{
    /// <summary>Pictures that once were the machine's own, and where they lie.</summary>
    public string loadScreen = "", backgroundTexture = "";
    public string symbolsAtlasPath = "", loadScreenPath = "", backgroundTexturePath = "";

    public bool hasPowerSpins, mustSendNotification;
    public bool highRollerEnabled = true;
    public int jackpotSeed = 1234567;

    /// <summary>The font of amounts on symbols.</summary>
    public bool overrideFontColors;
    public string textFont = "";

    public float highlightBurstScale = 1.22f, winBoxHeightScale = 1;
    public float spinLongerTime = 1.66f, spinLongerIncrement = 0.75f;

    /// <summary>Events run on machines; none is a machine.</summary>
    public static bool IsGameEvent => false;
}
