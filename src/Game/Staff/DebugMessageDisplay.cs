using System.Collections;

namespace Brightwin;

/// <summary>The short message with which a tool says what it did. A new one replaces the one on show, and a tap ends it.</summary>
public sealed class DebugMessageDisplay : Component
{
    const float FadeSeconds = 0.25f;

    public Label textMessage;
    public Panel canvasGroup;

    public static void DisplayMessage(string msgTxt, float displayTime = 3) =>
        DebugPanelInstantiator.Instance?.Tool<DebugMessageDisplay>().ShowMessage(msgTxt, displayTime);

    void ShowMessage(string msgTxt, float displayTime)
    {
        textMessage.text = msgTxt;
        canvasGroup.Object.SetActive(true);
        FadeCanvas(0, 1);
        StartRoutine(WaitAndHide(displayTime));
    }

    void HideMessage() => FadeCanvas(1, 0);

    void FadeCanvas(float from, float to)
    {
        StopAllRoutines();
        StartRoutine(Fade(from, to));
    }

    // in real time, or a paused game would show nothing
    IEnumerator WaitAndHide(float displayTime)
    {
        yield return Wait.RealSeconds(displayTime);
        HideMessage();
    }

    IEnumerator Fade(float from, float to)
    {
        for (var t = Time.RealDelta / FadeSeconds; t < 1; t += Time.RealDelta / FadeSeconds)
        {
            canvasGroup.alpha = float.Lerp(from, to, t);
            yield return null;
        }
        canvasGroup.alpha = to;
        canvasGroup.Object.SetActive(to > 0);
    }
}
