using System.Numerics;

namespace Brightwin;

/// <summary>The colours and plates of this game, from which widgets take theirs by the name of a setting.</summary>
public sealed partial class GameColorTheme
{
    static readonly PerGame<GameColorTheme?> current = new((GameColorTheme?)null);

    public Color buttonDefault = new(0.04f, 1, 0.58f);
    public TextColorSetting buttonDefaultText = new();
    public Color buttonSecondary = new(0, 1, 1);
    public TextColorSetting buttonSecondaryText = new();
    public Color buttonImportant = new(0, 1, 1);
    public TextColorSetting buttonImportantText = new();
    public bool useButtonBevelOverlay = true;
    public Color buttonBevelOverlay = Color.White;
    public string buttonSpriteName = "sliced_btn_fill_bg";
    public BorderSettings buttonFillAdjust = new();
    public string buttonBevelOverlaySprite = "sliced_btn_overlay";
    public BorderSettings buttonOverlayBorder = new();
    public Color leaguesButtonDefault = new(0.04f, 1, 0.58f);
    public TextColorSetting leaguesButtonDefaultText = new();
    public Color leaguesButtonSecondary = new(0, 1, 1);
    public TextColorSetting leaguesButtonSecondaryText = new();

    public TextColorSetting titleText = new();
    public TextColorSetting descriptionText = new();
    public TextColorSetting subtext = new();
    public TextColorSetting alternativeText = new();

    public Color trough = Color.White;
    public string troughSpriteName = "box_trough";
    public Color windowTop = new(0.05f, 0.23f, 0.29f);
    public Color windowBottom = new(0.2f, 0.43f, 0.49f);
    public string windowSpriteName = "sliced_window_fill_bg";
    public bool useBevelOverlayOnWindow = true;
    public Color windowBevelOverlay = Color.White;
    public string windowBevelOverlaySprite = "button_white03_overlay";
    public BorderSettings windowOverlayBorder = new();
    public Color windowSolid = new(0, 0.13f, 0.16f);
    public Color windowBackground = new(0, 0, 0, 0.5f);
    public Color VIP = new(0.46f, 0.149f, 0.717f);
    public Color VIPBackground = new(0.46f, 0.149f, 0.717f);
    public Color VIPWindow = new(0.46f, 0.149f, 0.717f);
    public Color VIPLight = new(0.46f, 0.149f, 0.717f);
    public Color playerXPFill = new(0, 1, 0.56f);

    /// <summary>Ending of the names of sprites that exist for several games; "Default" = none.</summary>
    public string spriteSuffix = "Default";

    /// <summary>A scratch card, and what is scratched off it.</summary>
    public Picture? ScratchCardTexture, ScratchLayerTexture;

    /// <summary>The titles of the machines, and the pictures of the players.</summary>
    public Atlas? gameLogos, avatarsAtlas;

    public enum GameColorThemeSettings
    {
        None,
        ButtonDefault,
        ButtonImportant,
        Trough,
        Window,
        WindowBackground,
        VIP,
        VIPBackground,
        VIPWindow,
        VIPLight,
        ButtonBevelOverlay,
        WindowBevelOverlay,
        SpecialOverlay,
        PlayerExprienceBar,
        SpinButton,
        ButtonSecondary,
        TitleText,
        DescriptionText,
        Subtext,
        WindowGradientTop,
        WindowGradientBottom,
        AlternativeText,
        LeaguesButtonDefault,
        LeaguesButtonSecondary,
    }

    /// <summary>How a text looks.</summary>
    public sealed class TextColorSetting
    {
        public Color color = Color.White;
        public TextEffect effect = TextEffect.None;
        public Color effectColor = new(0.25f, 0.25f, 0.25f, 0.25f);
        public Vector2 effectDistance = Vector2.One;
        public int maxFontScale;
    }

    /// <summary>How far an overlay stands over the edges of its plate.</summary>
    public sealed class BorderSettings
    {
        public int left = 2;
        public int right = 2;
        public int top = 2;
        public int bottom = 2;
        public Vector3 positionOffset;
    }

    /// <summary>The theme of this game, or null when its file is missing.</summary>
    public static GameColorTheme? currentGameColorTheme => current.Value ??= LoadGameColorTheme(App.GamePathName);

    public static GameColorTheme? LoadGameColorTheme(string gameName)
    {
        if (gameName == nameof(GlobalGameNames.GameNames.Tessera)) gameName = App.GamePathName;
        current.Value = SlotsResources.Load<GameColorTheme>("ColorTheme_" + gameName);
        if (current.Value is null) Log.Warn($"Color theme not found: game/{gameName}/ColorTheme_{gameName}");
        return current.Value;
    }

    /// <summary>Forgets the theme; whoever asks next loads it anew.</summary>
    public static void FlushStatics() => current.Value = null;

    public string GetSpriteSuffix() => spriteSuffix == "Default" ? "" : spriteSuffix;
}
