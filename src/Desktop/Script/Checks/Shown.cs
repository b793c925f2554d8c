/*
 * Looks at the given parts again and again while the game runs, and gathers for each place the set
 * of different things it showed. A look turns each visible part into a path and a short text. A
 * place with more than one entry in its set has changed.
 */
using System.Text.RegularExpressions;

namespace Brightwin.Desktop;

/// <summary>All that parts of the screen show within some seconds, by its place.</summary>
sealed partial class Shown
{
    const float BetweenLooks = 0.2f;
    const int NamesTold = 5;

    static readonly HashSet<string> nothing = ["nothing"];

    readonly Dictionary<string, HashSet<string>> seen;

    /// <summary>
    /// A place missing from a look counts as "nothing" there, so one that comes or goes is restless
    /// too.
    /// </summary>
    Shown(List<Dictionary<string, string>> looks) =>
        seen = looks.SelectMany(look => look.Keys).Distinct().ToDictionary(place => place, place => looks.Select(look => look.GetValueOrDefault(place, "nothing")).ToHashSet());

    public IEnumerable<string> Places => seen.Keys;

    /// <summary>The places that have changed meanwhile.</summary>
    public IEnumerable<string> Restless => Places.Where(place => seen[place].Count > 1);

    /// <summary>
    /// An unknown place answers with one shared set, which callers must not change.
    /// </summary>
    public HashSet<string> this[string place] => seen.GetValueOrDefault(place) ?? nothing;

    public static Shown Within(DriveRun run, float seconds, Func<IEnumerable<Component>> parts)
    {
        var looks = new List<Dictionary<string, string>> { Look(parts()) };
        // The first look comes before any time passes: 0.5 s gives four looks, 0 s just one.
        for (var left = seconds; left > 0; left -= BetweenLooks)
        {
            run.Host.Run(BetweenLooks);
            looks.Add(Look(parts()));
        }
        return new(looks);
    }

    static Dictionary<string, string> Look(IEnumerable<Component> parts)
    {
        var found = new Dictionary<string, string>();
        foreach (var part in parts)
        {
            // The first arm that fits wins, so hidden parts must be sorted out before their kind
            // is asked. A running clock such as "1:02:45" becomes "0:00" and doesn't count as a
            // change.
            var shown = part switch
            {
                { Running: false } or Widget { alpha: < 0.1f } => "",
                // three pots take turns under it
                Sprite title when title.Object.GetAbove<UIJackpotTierDisplay>()?.headerSprite == title => "",
                Label label => Clock().Replace(label.text, "0:00"),
                Sprite sprite => sprite.Picture?.Name ?? "",
                Control control => control.interactable ? "on" : "off",
                _ => "",
            };
            if (shown == "" || IsPassing(part.Object)) continue;
            var path = string.Join('/', part.Object.Path.Split('/').Where(name => name != "").TakeLast(NamesTold)) + (part is Control ? " button" : "");
            var place = path;
            // Parts with the same path are told apart by number, the second as "path 2". The
            // numbers follow the order of the parts, so when an earlier twin hides, the later ones
            // move up.
            for (var twin = 2; !found.TryAdd(place, shown); twin++) place = $"{path} {twin}";
        }
        return found;
    }

    /// <summary>Lights, the latest spin with its wins, what is told in passing and what has faded away are no state of the screen.</summary>
    static bool IsPassing(SceneObject? place)
    {
        // Starts at the part's own object and climbs to the root, so one such component hides all
        // below it.
        for (; place != null; place = place.Parent)
            if (place.Components.Any(part => part is BaseLightEffects or ReelSymbol or ReelsDarkenerPanel or SymbolFXRenderManager or WinBoxes or WinValueDisplay or UIJackpotWinner or ToastNotificationManager or Panel { alpha: < 0.1f })) return true;
        return false;
    }

    [GeneratedRegex(@"\d+(:\d\d)+")]
    private static partial Regex Clock();
}
