using System.Collections;
using System.Diagnostics;
using System.Globalization;
using System.Numerics;

namespace Brightwin;

/// <summary>Writes pictures of the screen into the data folder.</summary>
public static class ScreenShot
{
    /// <param name="superSize">How many times as large as the screen the picture gets.</param>
    /// <returns>The file, or nothing for a game without a display.</returns>
    public static string? Save(int superSize)
    {
        if (Screen.Display is not { } display) return null;
        var time = DateTimeCheat.Now.ToString("yyyy-MM-dd_hh-mm-ss-tt", CultureInfo.InvariantCulture);
        var name = $"Screenshot--{App.GamePathName}-{time}.png";
        Screen.Draw();
        display.SavePng(Path.Combine(World.Current.DataFolder, name), superSize);
        Log.Warn("Captured screenshot " + name);
        return name;
    }
}

/// <summary>Holds a picture of the game fast and shows it small, with the time that it took.</summary>
public sealed class CaptureScreen : Component
{
    const float SecondsAStep = 1;

    static readonly IReadOnlyList<string> countdown = ["3...", "2..", "1"];

    public SceneObject panel, countdownPanel;
    public Label timerLabel, countdownLabel;
    public Texture texture;

    /// <summary>What the panel has for a picture of any shape.</summary>
    Vector2 room;

    /// <summary>Has the next frame captured.</summary>
    public bool captureNow;

    public void Capture() => captureNow = true;

    /// <summary>Has a frame captured after a countdown of three seconds, in which the tester can make his move.</summary>
    public void CaptureLater() => Begin(CountDown());

    public void DisableSelf()
    {
        panel.SetActive(false);
        countdownPanel.SetActive(false);
    }

    protected override void OnCreate() => room = texture.Size;

    protected override void OnUpdate()
    {
        if (!captureNow) return;
        captureNow = false;
        Begin(CaptureAtFrameEnd());
    }

    /// <summary>The picture before would cover the countdown and stand in the next picture, and so would a countdown that still runs.</summary>
    void Begin(IEnumerator work)
    {
        StopAllRoutines();
        DisableSelf();
        StartRoutine(work);
    }

    IEnumerator CountDown()
    {
        countdownPanel.SetActive(true);
        foreach (var step in countdown)
        {
            countdownLabel.text = step;
            yield return Wait.Seconds(SecondsAStep);
        }
        captureNow = true;
    }

    IEnumerator CaptureAtFrameEnd()
    {
        yield return Wait.FrameEnd;
        if (Screen.Display is not { } display) yield break;
        var start = Stopwatch.GetTimestamp();
        Screen.Draw();
        texture.mainTexture = display.Capture();
        texture.FitInto(room);
        timerLabel.text = string.Create(CultureInfo.InvariantCulture, $"({Stopwatch.GetElapsedTime(start).TotalMilliseconds:F2} ms)");
        panel.SetActive(true);
    }
}
