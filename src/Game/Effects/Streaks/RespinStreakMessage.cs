/*
 * Trades the bet controls for a banner and back through notifications; which text it bears is set
 * apart from showing it, in either order.
 */
namespace Brightwin;

/// <summary>A streak's banner in the place of the bet controls, with one of three texts.</summary>
[StartsInactive]
public sealed class RespinStreakMessage : Component
{
    public SceneObject casinoMessage, pitsMessage, fruitMessage;

    public void SetCasinoMessage() => ShowOnly(casinoMessage);

    public void SetPitsMessage() => ShowOnly(pitsMessage);

    public void SetFruitMessage() => ShowOnly(fruitMessage);

    public void Show()
    {
        NotificationCenter.Post(News.OnHideBetControls, this);
        Object.SetActive(true);
    }

    public void Hide()
    {
        // Goes out even when a free spin is next, unlike in WildStreakMessage.
        NotificationCenter.Post(News.OnShowBetControls, this);
        Object.SetActive(false);
    }

    public void PlayIntialLockedParticle() => HotStreakMessage.BurstOnLastReel();

    void ShowOnly(SceneObject wanted)
    {
        // Switches the other two off, so all three fields must be set.
        foreach (var message in new[] { casinoMessage, pitsMessage, fruitMessage }) message.SetActive(message == wanted);
    }
}
