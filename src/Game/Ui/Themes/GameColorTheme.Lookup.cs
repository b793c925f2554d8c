/*
 * Translates a theme setting into what is drawn for it: a colour, the look of a text, or a plate.
 * Each lookup is a plain mapping onto fields of the theme and keeps nothing, so it answers with
 * what the fields hold at the time of the call. The lookups are independent, and a new setting
 * needs a case in each one that may be asked for it. A colour without a case is logged and comes
 * out white, whereas PlateOf gives an empty name and logs nothing.
 */
using Setting = Brightwin.GameColorTheme.GameColorThemeSettings;

namespace Brightwin;

public sealed partial class GameColorTheme
{
    /// <summary>
    /// Settings that are only for texts, such as TitleText or Subtext, have no case here and end in
    /// Missing, and so does None; callers test for None first.
    /// </summary>
    public Color GetColor(Setting setting) => setting switch
    {
        Setting.ButtonDefault => buttonDefault,
        Setting.ButtonImportant => buttonImportant,
        Setting.Trough => trough,
        Setting.Window => windowSolid,
        Setting.WindowBackground => windowBackground,
        Setting.VIP => VIP,
        Setting.VIPBackground => VIPBackground,
        Setting.VIPWindow => VIPWindow,
        Setting.VIPLight => VIPLight,
        Setting.ButtonBevelOverlay => buttonBevelOverlay,
        Setting.WindowBevelOverlay => windowBevelOverlay,
        Setting.PlayerExprienceBar => playerXPFill,
        Setting.ButtonSecondary => buttonSecondary,
        Setting.WindowGradientTop => windowTop,
        Setting.WindowGradientBottom => windowBottom,
        Setting.LeaguesButtonDefault => leaguesButtonDefault,
        Setting.LeaguesButtonSecondary => leaguesButtonSecondary,
        _ => Missing("Color not implemented? GameColorThemeSettings.", setting),
    };

    /// <summary>How texts of a setting look; where it names none, like titles.</summary>
    public TextColorSetting GetTextColorSetting(Setting setting)
    {
        // Several settings share one look: Trough and VIP, for example, both read as
        // descriptionText. The result is the theme's own field, not one made for the call.
        switch (setting)
        {
            case Setting.ButtonDefault: return buttonDefaultText;
            case Setting.ButtonImportant: return buttonImportantText;
            case Setting.ButtonSecondary: return buttonSecondaryText;
            case Setting.Trough or Setting.VIP or Setting.VIPBackground or Setting.DescriptionText: return descriptionText;
            case Setting.WindowBackground or Setting.Subtext: return subtext;
            case Setting.AlternativeText: return alternativeText;
            case Setting.Window or Setting.TitleText: return titleText;
            default:
                Log.Info($"Warning: Text setting not implemented for GameColorThemeSettings.{setting}");
                return titleText;
        }
    }

    /// <summary>The second colour that a setting gives to texts: that of the effect, or of the text itself.</summary>
    public Color GetTextEffectColor(Setting setting, bool effect)
    {
        // The groups differ from those of GetTextColorSetting: WindowBackground gives titleText
        // here but subtext there, so a change to one switch doesn't carry over to the other.
        var text = setting switch
        {
            Setting.ButtonDefault => buttonDefaultText,
            Setting.ButtonImportant => buttonImportantText,
            Setting.ButtonSecondary => buttonSecondaryText,
            Setting.Trough or Setting.DescriptionText => descriptionText,
            Setting.Window or Setting.WindowBackground or Setting.VIP or Setting.VIPBackground or Setting.TitleText => titleText,
            Setting.Subtext => subtext,
            Setting.AlternativeText => alternativeText,
            Setting.LeaguesButtonDefault => leaguesButtonDefaultText,
            Setting.LeaguesButtonSecondary => leaguesButtonSecondaryText,
            _ => null,
        };
        // Reached by a setting without a case, and also when the field of a known one is null.
        if (text is null) return Missing("Text Effect Color not implemented? GameColorThemeSettings.", setting);
        return effect ? text.effectColor : text.color;
    }

    /// <summary>Name of the plate that belongs to a setting; empty = none. Overlays also have a border, and may be switched off.</summary>
    internal (string Sprite, BorderSettings? Border, bool Shown) PlateOf(Setting setting) => setting switch
    {
        Setting.ButtonDefault or Setting.ButtonImportant or Setting.ButtonSecondary or Setting.VIP => (buttonSpriteName, null, true),
        Setting.Trough or Setting.Window or Setting.WindowBackground or Setting.VIPBackground or Setting.WindowGradientTop or Setting.WindowGradientBottom => (windowSpriteName, null, true),
        Setting.ButtonBevelOverlay => (buttonBevelOverlaySprite, buttonOverlayBorder, useButtonBevelOverlay),
        Setting.WindowBevelOverlay => (windowBevelOverlaySprite, windowOverlayBorder, useBevelOverlayOnWindow),
        _ => ("", null, true),
    };

    /// <summary>
    /// The message has to end with the enum's name and a dot, as the setting is appended directly:
    /// "GameColorThemeSettings." and None give "GameColorThemeSettings.None".
    /// </summary>
    static Color Missing(string message, Setting setting)
    {
        Log.Warn(message + setting);
        return Color.White;
    }
}
