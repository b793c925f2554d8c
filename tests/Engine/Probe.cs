/*
 * A component for tests that turns engine callbacks and messages into entries of a list. Probes
 * that share one list show the order of events across several objects, and the label in front of
 * each entry tells them apart.
 */
using System.Collections;

namespace Brightwin.Tests;

/// <summary>Writes down every callback that reaches it.</summary>
public class Probe : Component
{
    public string label = "";
    public List<SceneObject> friends = [];
    public Probe? mate;
    public Event OnTouched = new();

    public List<string> Seen { get; set; } = [];

    public Action? OnCreated { get; set; }

    void Note(string what) => Seen.Add(label + what);

    protected override void OnCreate()
    {
        Note("create");
        // Runs after the note, so whatever the action causes is listed behind "create".
        OnCreated?.Invoke();
    }

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnUpdate() => Note("update");

    protected override void OnLateUpdate() => Note("late");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    protected override void OnPause(bool paused) => Note(paused ? "pause" : "resume");

    protected override void OnQuit() => Note("quit");

    void Ping() => Note("ping");

    void Hit(int points) => Note("hit" + points);

    void Fail() => throw new InvalidOperationException("on purpose");

    /// <summary>
    /// Shows both halves of a routine: "now" on the first run, "later" when it is resumed after the
    /// yield.
    /// </summary>
    IEnumerator Later()
    {
        Note("now");
        yield return null;
        Note("later");
    }

    public void Touch() => Note("touch");

    public static Probe Make(string name, List<string> seen, SceneObject? parent = null, bool active = true)
    {
        var o = new SceneObject(name, parent);
        // Switched off before the probe is added, so that the probe joins an object that is
        // already inactive.
        if (!active) o.SetActive(false);
        return (Probe)o.Add(new Probe { label = name + ".", Seen = seen });
    }
}
