using System.Text.RegularExpressions;

namespace Brightwin.Desktop;

/// <summary>Finds, without drawing, what a player would see as broken: placeholder sprites and texts with an unfilled place.</summary>
sealed partial class ScreenCheck
{
    const int FramesBetweenLooks = 12;

    readonly HashSet<Label> reported = [];
    HashSet<Label> unfilled = [];
    int frames;

    public void LookNowAndThen()
    {
        if (++frames % FramesBetweenLooks != 0) return;

        var before = unfilled;
        unfilled = [];
        foreach (var component in World.Current.Objects().SelectMany(place => place.Components))
        {
            if (component is not Widget { Running: true, alpha: > 0 } widget) continue;
            // looking a picture up is what logs that it is missing
            if (widget is Sprite sprite) _ = sprite.Picture;
            else if (widget is Texture texture) _ = texture.mainTexture;
            else if (widget is Label label && OpenPlace().IsMatch(label.text)) unfilled.Add(label);
        }

        // a label may be filled in the frame after it came
        foreach (var label in unfilled.Where(before.Contains).Where(reported.Add))
            Log.Error($"{label.Object.Path} shows \"{label.text}\": a value is missing.");
    }

    [GeneratedRegex(@"\{\d[^}]*\}")]
    private static partial Regex OpenPlace();
}
