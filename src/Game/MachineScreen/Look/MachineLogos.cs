namespace Brightwin;

/// <summary>The small logos of all machines in one atlas: each under its machine's name, and its letters alone under that with "_title". A game can bring its own.</summary>
static class MachineLogos
{
    public const string TitleSuffix = "_title";

    public static Atlas? Atlas => GameColorTheme.currentGameColorTheme?.gameLogos ?? Resources.Load<Atlas>("logos");
}

/// <summary>Gives its sprite a machine's logo.</summary>
public sealed class SetUISpriteToMachineLogo : Component
{
    public bool setToCurrentMachineOnAwake, setToCurrentMachineOnEnable;

    /// <summary>Shows the letters alone. Only one of the sibling games has such titles; in the others the object goes.</summary>
    public bool isTitle;
    public string titlePath = MachineLogos.TitleSuffix;

    /// <summary>Empty = the one on its object.</summary>
    public Sprite? sprite;

    Sprite Shown => sprite == null ? sprite = Get<Sprite>()! : sprite;

    public void SetLogoToMachine(string machineName)
    {
        if (Shown.atlas?.Has(machineName) != true) Shown.Enabled = false;
        Shown.sprite = machineName;
    }

    public void EnableSprite(bool on) => Shown.Enabled = on;

    protected override void OnCreate()
    {
        if (isTitle && App.tesseraGame != TesseraGames.GameNames.Other)
        {
            Object.Destroy();
            return;
        }
        Shown.atlas ??= MachineLogos.Atlas;
        if (setToCurrentMachineOnAwake) SetLogoToMachine(LevelManager.currentLevelName);
    }

    protected override void OnEnable()
    {
        EnableSprite(true);
        if (setToCurrentMachineOnEnable) SetLogoToMachine(LevelManager.currentLevelName + (isTitle ? titlePath : ""));
    }
}
