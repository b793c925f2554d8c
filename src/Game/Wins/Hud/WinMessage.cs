using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>A short message that fades in, stays for a moment and goes again.</summary>
public sealed class WinMessage : Component
{
    const float SecondsToTryAgain = 0.2f;

    /// <summary>Fades the whole message; without it the label and the sprite fade.</summary>
    public Panel? panel;
    public Label messageLabel;
    public Sprite? messageSprite;

    /// <summary>Goes off with every text.</summary>
    public ParticleSystem? startParticle;

    /// <summary>Looks for a panel on its object or above.</summary>
    public bool usePanelForFading = true;

    public bool destroyWhenFinished;
    public float fadeInSpeed = 0.25f;
    public float fadeOutSpeed = 0.25f;
    public float messageShowDelay;

    /// <summary>Seconds from the start of the fade-in to that of the fade-out.</summary>
    public float messageShowTime = 2;

    /// <summary>The table in which the message stands.</summary>
    public UITable? parentTable;

    Vector3? originalPos;
    string messageQueued = "";

    protected override void OnStart()
    {
        FindPanel();
        if (parentTable == null) parentTable = Object.Parent?.Get<UITable>();
        originalPos ??= Object.LocalPosition;
        if (panel != null) panel.alpha = 0;
        SetVisible(false);
    }

    void FindPanel()
    {
        if (panel != null || !usePanelForFading) return;
        panel = Object.GetAbove<Panel>();
        if (panel == null) Log.Error("No panel found for " + Object.Name);
    }

    /// <summary>Shows a text. While something above is hidden it waits; only the latest one is kept.</summary>
    public void ShowMessage(string text)
    {
        messageQueued = "";
        Object.SetActive(true);
        Enabled = true;
        if (originalPos is { } place) Object.LocalPosition = place;
        startParticle?.Play();

        if (Object.Active)
        {
            StartRoutine(Show(text));
            return;
        }
        messageQueued = text;
        CallLater(nameof(checkMessageQueued), SecondsToTryAgain);
    }

    void checkMessageQueued()
    {
        if (messageQueued != "") ShowMessage(messageQueued);
    }

    IEnumerator Show(string text)
    {
        yield return Wait.Seconds(messageShowDelay);
        SetVisible(true);
        messageLabel.text = text;
        if (panel == null && messageSprite != null) messageSprite.alpha = 0;
        FadeTo(1, fadeInSpeed);
        yield return Wait.Seconds(messageShowTime);
        HideMessage();
    }

    public void HideMessage()
    {
        var fade = FadeTo(0, fadeOutSpeed);
        (fade.callWhenFinished, fade.eventReceiver) = (nameof(DisableLabel), Object);
    }

    TweenAlpha FadeTo(float alpha, float seconds)
    {
        if (panel != null) return TweenAlpha.Begin(panel.Object, seconds, alpha);
        if (messageSprite != null) TweenAlpha.Begin(messageSprite.Object, seconds, alpha);
        return TweenAlpha.Begin(messageLabel.Object, seconds, alpha);
    }

    /// <summary>Ends the message.</summary>
    public void DisableLabel()
    {
        SetVisible(false);
        if (!destroyWhenFinished)
        {
            Object.SetActive(false);
            return;
        }
        Object.Destroy();
        if (parentTable != null) parentTable.Reposition();
    }

    void SetVisible(bool visible)
    {
        messageLabel.Enabled = visible;
        if (messageSprite != null) messageSprite.Enabled = visible;
    }
}
