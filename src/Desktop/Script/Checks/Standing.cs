/*
 * Records where renderers stand on the screen while a script plays, and compares such records
 * between runs. Look takes the samples: it files area and opacity under the path of the object,
 * along with the step, the number of looks into it and the state of the game. PlaceOf works out
 * one entry with the help of SettingOf, which gathers camera, opacity and clip from the objects
 * above. Strays pairs looks of the same moment in two runs and gives what stood still in one, but
 * not at that place in the other.
 */
using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>Where everything that can be seen stands while a script plays, in pixels, looked at three times a second.</summary>
sealed class Standing
{
    const float BetweenLooks = 0.3f, Faintest = 0.1f, UntilSettled = 0.6f;
    const float SamePlace = 4, SameOpacity = 0.25f;

    /// <summary>An animation may be that many looks ahead or behind.</summary>
    const int Leeway = 1;

    readonly DriveRun run;
    readonly Dictionary<SceneObject, string> paths = [];
    readonly List<Sight> looks = [];
    Dictionary<SceneObject, Setting> settings = [];
    Vector2 shape;
    DriveStep? step;
    double due, settled;
    int count;

    public Standing(DriveRun run)
    {
        this.run = run;
        run.Host.Stepped += Look;
    }

    /// <summary>What cameras and panels above an object make of it.</summary>
    readonly record struct Setting(Camera? Camera, float Opacity, Extent Clip);

    readonly record struct Place(Extent Area, float Opacity)
    {
        public bool IsAlso(Place other, float tolerance = SamePlace) => AwayFrom(other) <= tolerance && Math.Abs(Opacity - other.Opacity) <= SameOpacity;

        /// <summary>
        /// The largest shift of an edge counts: an area that is 3 pixels off on one side and 5 on
        /// another is 5 away, more than SamePlace allows.
        /// </summary>
        public float AwayFrom(Place other) => Math.Max(
            Math.Max(Math.Abs(Area.Left - other.Area.Left), Math.Abs(Area.Right - other.Area.Right)),
            Math.Max(Math.Abs(Area.Bottom - other.Area.Bottom), Math.Abs(Area.Top - other.Area.Top)));

        public override string ToString() => FormattableString.Invariant($"{Area.Left:0},{Area.Bottom:0} {Area.Width:0}x{Area.Height:0} {Opacity:0.0}");
    }

    /// <param name="Moment">The line of the script, and how many looks ago its step began.</param>
    /// <param name="Progress">As long as that is the same, so is what the game shows.</param>
    sealed record Sight((int Line, int) Moment, (decimal, decimal, bool) Progress, double At, Vector2 Shape, bool IsSettled, Dictionary<string, List<Place>> Places)
    {
        public List<Place> this[string path] => Places.GetValueOrDefault(path) ?? [];
    }

    void Look()
    {
        var now = run.Host.Played;
        var size = new Vector2(Screen.Width, Screen.Height);
        if (size != shape) (shape, settled) = (size, now + UntilSettled);
        // A new step is looked at on its first frame as look 0, so that runs can be paired by line
        // and count even if their clocks differ.
        if (run.Present != step) (step, count, due) = (run.Present, 0, now);
        if (now < due) return;
        // Added to the due time and not to now, so that a late frame doesn't push back the looks
        // after it: from 10.0 s they fall due at 10.3 and 10.6.
        due += BetweenLooks;

        // Emptied at each look, because panels may have faded or moved since; within a look it
        // spares walking up the same parents again.
        settings = [];
        var seen = new Dictionary<string, List<Place>>();
        foreach (var one in Find.All<Renderer>())
        {
            if (!one.Running || PlaceOf(one) is not { } place) continue;
            if (!paths.TryGetValue(one.Object, out var path)) paths[one.Object] = path = one.Object.Path;
            if (!seen.TryGetValue(path, out var there)) seen[path] = there = [];
            there.Add(place);
        }
        looks.Add(new((step?.Line ?? 0, count++), (App.Player.LifetimePlays, App.Player.credits, Situation.ReelsTurn), now, shape, now >= settled, seen));
    }

    /// <summary>What can be seen of it, or nothing.</summary>
    Place? PlaceOf(Renderer one)
    {
        if (one is ParticleSystem { Count: 0 } or Widget { alpha: < Faintest }) return null;
        var setting = SettingOf(one.Object);
        var opacity = setting.Opacity * (one is Widget widget ? widget.alpha : 1);
        if (opacity < Faintest || (setting.Camera ?? Camera.Of(one.Object.Layer)) is not { } camera) return null;

        // a text is as wide as what it says
        var area = Seen(camera, one.Object, one is Widget and not Label ? ((Widget)one).Area : default).Intersect(camera.PixelRect).Intersect(setting.Clip);
        // Zero size is kept, since a label or a renderer that is no widget is measured as a point;
        // only less than zero means that nothing is left to see.
        return area.Width < 0 || area.Height < 0 ? null : new(area, opacity);
    }

    /// <summary>
    /// Asks the parent first, so opacities multiply on the way down: a panel of 0.5 within one of
    /// 0.5 leaves 0.25. Above the root nothing fades or clips.
    /// </summary>
    Setting SettingOf(SceneObject? it)
    {
        if (it is null) return new(null, 1, new(float.MinValue, float.MinValue, float.MaxValue, float.MaxValue));
        if (settings.TryGetValue(it, out var known)) return known;
        var setting = SettingOf(it.Parent);
        // The object's own camera has to be set before its panel is looked at, as the clip is
        // turned into pixels with it.
        if (it.Get<Camera>() is { } own) setting = setting with { Camera = own };
        if (it.Get<Panel>() is { Enabled: true } panel)
        {
            setting = setting with { Opacity = setting.Opacity * panel.alpha };
            var camera = panel.Clips ? setting.Camera ?? Camera.Of(it.Layer) : null;
            if (camera is not null) setting = setting with { Clip = setting.Clip.Intersect(Seen(camera, it, Extent.Around(new(panel.clip.X, panel.clip.Y), new(panel.clip.Z, panel.clip.W)))) };
        }
        return settings[it] = setting;
    }

    static Extent Seen(Camera camera, SceneObject it, Extent area)
    {
        var a = camera.WorldToScreen(it.ToWorld(new(area.Left, area.Bottom, 0)));
        var b = camera.WorldToScreen(it.ToWorld(new(area.Right, area.Top, 0)));
        return new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
    }

    /// <summary>What stood still here, but elsewhere at the same moment in the run that had this shape from the start; and what stood only there.</summary>
    public IEnumerable<string> Strays(IEnumerable<Standing> others)
    {
        const int fewest = 2;
        var strays = new Dictionary<(Vector2, string, string), (int Count, string Text)>();
        foreach (var other in others)
        {
            var moments = other.looks.Index().ToDictionary(look => look.Item.Moment, look => look.Index);
            var (apart, line) = (0, -1);
            for (var i = 0; i < looks.Count; i++)
            {
                if (looks[i].Moment.Line != line) (apart, line) = (0, looks[i].Moment.Line);
                // One look with other progress is passed over, and an equal one after it sets the
                // count back to 0. A second in a row makes 2, which is above Leeway and drops the
                // rest of the line.
                if (apart > Leeway || !moments.TryGetValue(looks[i].Moment, out var same)) continue;
                // from there on each goes its own way until the next step: an answer may have come later
                apart = looks[i].Progress == other.looks[same].Progress ? 0 : apart + 1;
                if (apart > 0 || !looks[i].IsSettled || looks[i].Shape != other.looks[same].Shape) continue;
                Compare(looks, i, other.looks, same, "here");
                Compare(other.looks, same, looks, i, "missing");
            }
        }
        return strays.Values.Where(stray => stray.Count >= fewest).Select(stray => $"{stray.Count}\t{stray.Text}");

        void Compare(List<Sight> these, int i, List<Sight> those, int j, string kind)
        {
            foreach (var (path, places) in these[i].Places)
                foreach (var place in places)
                {
                    if (those[j][path].Exists(same => same.IsAlso(place))) continue;
                    // what moves may be anywhere
                    if (!Around(these, i, path).All(there => there.Exists(same => same.IsAlso(place, 1)))) continue;
                    // The neighbouring looks of the other run count too, so a place that it
                    // reaches one look earlier or later is no stray.
                    var known = Around(those, j, path).SelectMany(there => there).ToList();
                    if (known.Exists(same => same.IsAlso(place))) continue;
                    // The place goes into the key rounded to whole pixels, so finds add up only
                    // where that text is the same again; the line reported keeps the time of the
                    // first.
                    var key = (these[i].Shape, kind + path, place.ToString());
                    var nearest = known.Count == 0 ? "nowhere" : known.MinBy(same => same.AwayFrom(place)).ToString();
                    var found = strays.GetValueOrDefault(key, (0, FormattableString.Invariant($"{these[i].Shape.X}x{these[i].Shape.Y}\t{these[i].At:0.0}\t{kind}\t{path}\t{place}\t{nearest}")));
                    strays[key] = (found.Item1 + 1, found.Item2);
                }
        }

        // Gives up to three looks, and fewer at the edge of a step or next to a change of shape.
        static IEnumerable<List<Place>> Around(List<Sight> sights, int i, string path) =>
            from at in Enumerable.Range(i - Leeway, 2 * Leeway + 1)
            where at >= 0 && at < sights.Count && sights[at].Moment.Line == sights[i].Moment.Line && sights[at].Shape == sights[i].Shape && sights[at].IsSettled
            select sights[at][path];
    }
}
