/*
 * Gives the texts that D compares, letter for letter, with its list of enabled categories before
 * it writes a line. A constant in s that is set from one in g holds the same text, so enabling the
 * group lets that component's lines through as well. A component with a text of its own has to be
 * enabled by that text or by ALL.
 */
namespace Brightwin;

/// <summary>The categories of the developer log, and the developers that a line may name.</summary>
public static class DFilters
{
    /// <summary>Stands for every category.</summary>
    public const string ALL = "all";

    /// <summary>
    /// D writes under this when its caller names no category. It is missing from projectFilters, so
    /// whoever builds a choice from that list has to add it.
    /// </summary>
    public const string DEFAULT = "default";

    /// <summary>What the whole project shares; most components write under one of these.</summary>
    public static readonly IReadOnlyList<string> projectFilters = [g.UI, g.APP, g.DATA, g.LOCALIZATION, g.SCENE, g.COMMUNICATION, s.WIDGETS];

    /// <summary>The groups.</summary>
    public static class @g
    {
        public const string UI = "UI & User Control";
        public const string APP = "General APP";
        public const string DATA = "Data / Save & Load";
        public const string LOCALIZATION = "Localization & Language";
        public const string SCENE = "Scene Management";
        public const string COMMUNICATION = "External Communication";
    }

    /// <summary>What single components write under.</summary>
    public static class @s
    {
        /// <summary>
        /// The log can't tell this from any other name set to g.UI: a line shows "UI &amp; User
        /// Control", not the component.
        /// </summary>
        public const string BET_POPUP = g.UI;
        public const string CAM_MANAGER = g.SCENE;
        public const string MACHINE_STATE_MANAGER = g.DATA;
        public const string APP_COMPONENT = g.APP;
        public const string MONOLITH = g.SCENE;
        public const string MONO_SINGLETON_SELFG = g.SCENE;
        public const string SLOT_ENGINE = g.DATA;
        public const string LEVEL_DEFINITION = g.DATA;
        public const string DEEPLINK = g.DATA;
        public const string GOALS = g.UI;
        public const string LEVEL_MANAGER = g.SCENE;
        public const string VIRAL_POPUPS = g.UI;
        public const string TOURNAMENT = g.UI;
        public const string NOTIFICATION_CENTER = g.SCENE;
        public const string GAME_CONTROL_UI = g.UI;
        /// <summary>
        /// Belongs to no group and isn't in projectFilters, so enabling every entry of that list
        /// still leaves these lines out.
        /// </summary>
        public const string AD_WRAPPER = "AD_WRAPPER";
        public const string PURCHASE_COMPONENT = g.UI;
        public const string LAYOUT = g.SCENE;
        public const string FEATURE_LOCKER = "FEATURE_LOCKER";
        public const string BONUS_SPINS = "BONUS_SPINS";
        public const string WIDGETS = "Widgets";
        public const string PURCHASE = "PURCHASE";
    }

    public static class @dev
    {
        /// <summary>Nobody in particular.</summary>
        public const string NA = "NA";
    }
}
